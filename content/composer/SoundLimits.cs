namespace Content.Composer;

/// <summary>
/// Limits for finished sounds, so that they fit together and can be heard on every loudspeaker. They are checked once, when a sound is made. A sound outside
/// the limits fails the packing.
/// </summary>
public static class SoundLimits
{
    [Flags]
    public enum Kind { Music = 1, Jingle = 2, Effect = 4, Voice = 8, Noise = 16, Short = Jingle | Effect | Voice }

    private sealed record Limit(Kind Kinds, double Low, double High, string Says, Func<Track, double> Measure);

    private static readonly Limit[] Limits =
    [
        new(Kind.Music, -3.5, 5, "has {0} dB from 90 to 350 Hz, relative to the two octaves above",
            static track => PowerOf(track, 90, 350) - PowerOf(track, 350, 1400)),
        new(Kind.Music, -32, -14, "has {0} dB above 6000 Hz, relative to the whole sound",
            static track => PowerOf(track, 6000, 20000) - PowerOf(track, 20, 20000)),
        new(Kind.Music, -10, -3, "has {0} dB at the sides, relative to the middle", Width),
        new(Kind.Jingle, 1, 8, "is heard for {0} s", Duration),
        new(Kind.Effect, 0.02, 3, "is heard for {0} s", Duration),
        new(Kind.Voice, 0.1, 5, "is heard for {0} s", Duration),
        new(Kind.Short, 0, 0.13, "is heard only after {0} s", Onset),
        new(Kind.Effect | Kind.Noise, 0, 6, "loses {0} dB on a small loudspeaker", static track => Loudness.OfEffect(track) - Loudness.OfEffect(WithoutBass(track))),
        new(Kind.Short, double.NegativeInfinity, 0.05, "clicks: it begins or ends at {0} of its peak", Click),
    ];

    /// <summary>Returns what is wrong with the track. Each text completes a sentence that starts with the sound's name.</summary>
    public static IEnumerable<string> FindFaults(Track track, Kind kind)
    {
        foreach (var limit in Limits)
            if ((limit.Kinds & kind) != 0 && Math.Round(limit.Measure(track), 2) is var value && (value < limit.Low || value > limit.High))
                yield return $"{string.Format(limit.Says, value)}; allowed: {(double.IsFinite(limit.Low) ? $"{limit.Low} to " : "at most ")}{limit.High}";
    }

    private static Track WithoutBass(Track track)
    {
        const double Lowest = 350;
        var cut = track.Cut(track.Length);
        Filter one = Filter.HighPass(Lowest, track.Rate), two = one;
        for (int i = 0; i < cut.Length; i++) cut[i] = two.Next(one.Next(cut[i]));
        return cut;
    }

    private static double PowerOf(Track track, double low, double high)
    {
        double power = 0;
        Filter lower = Filter.HighPass(low, track.Rate), steeper = lower, upper = Filter.LowPass(high, track.Rate), flatter = upper;
        for (int i = 0; i < track.Length; i++) power += flatter.Next(upper.Next(steeper.Next(lower.Next(track[i])))).LengthSquared();
        return Decibels(power);
    }

    private static double Width(Track track)
    {
        var (middle, sides) = (0.0, 0.0);
        for (int i = 0; i < track.Length; i++)
        {
            middle += Square(track.Left[i] + track.Right[i]);
            sides += Square(track.Left[i] - track.Right[i]);
        }
        return Decibels(sides) - Decibels(middle);
    }

    /// <summary>Returns the time until the sound has faded by 30 dB.</summary>
    private static double Duration(Track track)
    {
        const double Window = 0.02;
        var course = Loudness.Blocks(track, Window);
        double least = course.Max() / 1000;
        return course.FindLastIndex(power => power > least) * Window / 4;
    }

    private static double Onset(Track track)
    {
        float least = PeakOf(track) * 0.1f;
        int first = 0;
        while (Math.Abs(track.Left[first]) < least && Math.Abs(track.Right[first]) < least) first++;
        return (double)first / track.Rate;
    }

    private static double Click(Track track) =>
        new[] { track.Left[0], track.Right[0], track.Left[^1], track.Right[^1] }.Max(Math.Abs) / PeakOf(track);

    private static float PeakOf(Track track) => Math.Max(track.Left.Max(Math.Abs), track.Right.Max(Math.Abs));

    private static double Square(float value) => (double)value * value;

    private static double Decibels(double power) => 10 * Math.Log10(power + 1e-12);
}
