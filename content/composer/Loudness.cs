namespace Content.Composer;

/// <summary>Measures and sets the perceived loudness.</summary>
public static class Loudness
{
    /// <summary>Returns the loudness of a whole piece in LUFS. Passages that are much quieter than the rest are ignored.</summary>
    public static double OfMusic(Track track)
    {
        var blocks = Blocks(track, 0.4).Where(power => Decibels(power) > -70).ToList();
        if (blocks.Count == 0) return double.NegativeInfinity;
        double gate = Decibels(blocks.Average()) - 10;
        return Decibels(blocks.Where(power => Decibels(power) > gate).Average());
    }

    /// <summary>Returns the loudness of the loudest fifth of a second, which is what matters for a short effect.</summary>
    public static double OfEffect(Track track) => Decibels(Blocks(track, 0.2).Max());

    /// <summary>Compresses everything above a medium level. The track is treated as a loop, so the last second affects the beginning.</summary>
    public static void Press(Track track)
    {
        const double Threshold = -17, Ratio = 1.6, Attack = 0.015, Release = 0.16, Window = 0.01;
        double power = 0, held = 0, attack = Keep(Attack), release = Keep(Release), window = Keep(Window);
        for (int i = -Math.Min(track.Rate, track.Length); i < track.Length; i++)
        {
            int at = i < 0 ? i + track.Length : i;
            double now = track.Left[at] * track.Left[at] + track.Right[at] * track.Right[at];
            power = now + (power - now) * window;
            double wanted = Math.Max(0, 10 * Math.Log10(power + 1e-12) - Threshold) * (1 - 1 / Ratio);
            held = wanted + (held - wanted) * (wanted > held ? attack : release);
            if (i < 0) continue;
            float gain = (float)Math.Pow(10, -held / 20);
            track.Left[i] *= gain;
            track.Right[i] *= gain;
        }

        double Keep(double seconds) => Math.Exp(-1 / (seconds * track.Rate));
    }

    /// <summary>Keeps all peaks below the ceiling. The track is treated as a loop, so that it repeats without a gap.</summary>
    public static void Limit(Track track, float ceiling)
    {
        int length = track.Length, reach = Math.Min(track.IndexAt(0.004), length / 4);
        var gain = new float[length];
        bool isQuiet = true;
        for (int i = 0; i < length; i++)
        {
            float peak = Math.Max(Math.Abs(track.Left[i]), Math.Abs(track.Right[i]));
            gain[i] = peak > ceiling ? ceiling / peak : 1;
            isQuiet &= peak <= ceiling;
        }
        if (isQuiet) return;

        // The second round lets the slow recovery continue from the end of the loop to its beginning.
        float recover = (float)Math.Exp(-1 / (0.08 * track.Rate)), held = 1;
        var lowest = Lowest(gain, reach);
        for (int round = 0; round < 2; round++)
            for (int i = 0; i < length; i++) gain[i] = held = Math.Min(lowest[i], 1 - (1 - held) * recover);
        double sum = 0;
        for (int i = -reach; i <= reach; i++) sum += gain[(i + length) % length];
        var smooth = new float[length];
        for (int i = 0; i < length; i++)
        {
            smooth[i] = (float)(sum / (2 * reach + 1));
            sum += gain[(i + reach + 1) % length] - gain[(i - reach + length) % length];
        }
        for (int i = 0; i < length; i++)
        {
            track.Left[i] *= smooth[i];
            track.Right[i] *= smooth[i];
        }
    }

    /// <summary>Returns for each index the lowest value within the reach before and after it, continuing around the loop.</summary>
    private static float[] Lowest(float[] values, int reach)
    {
        int length = values.Length;
        var lowest = new float[length];
        // The indices whose values still matter, with the lowest value first.
        var window = new int[2 * reach + 2];
        int first = 0, count = 0;
        for (int i = -reach; i < length + reach; i++)
        {
            float value = At(i);
            while (count > 0 && At(window[(first + count - 1) % window.Length]) >= value) count--;
            window[(first + count++) % window.Length] = i;
            if (window[first] < i - 2 * reach)
            {
                first = (first + 1) % window.Length;
                count--;
            }
            if (i - reach >= 0) lowest[i - reach] = At(window[first]);
        }
        return lowest;

        float At(int place) => values[(place + length) % length];
    }

    private static double Decibels(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    /// <summary>Returns the perceived power of all blocks with a length in seconds. Blocks overlap by three quarters.</summary>
    public static List<double> Blocks(Track track, double seconds)
    {
        int quarter = track.IndexAt(seconds / 4);
        var quarters = new double[(track.Length + quarter - 1) / quarter + 3];
        var (head, bass) = Filter.Hearing(track.Rate);
        for (int i = 0; i < track.Length; i++)
        {
            var heard = bass.Next(head.Next(track[i]));
            quarters[i / quarter] += (double)(heard.X * heard.X) + heard.Y * heard.Y;
        }
        return Enumerable.Range(0, quarters.Length - 3)
            .Select(i => (quarters[i] + quarters[i + 1] + quarters[i + 2] + quarters[i + 3]) / (4 * quarter)).ToList();
    }
}
