namespace Content.Composer;

/// <summary>
/// A plucked string: a wave circulates in a delay line and loses some energy with each cycle.
/// <code>
/// string decay=4 shine=0.6 point=0.12     // seconds until silence, seconds for the treble, position of the pluck (0 to 0.5)
///   grit=0.4 soft=1200 hard=6000          // differences between plucks, and the highest frequency of soft and hard ones
///   snap=12 damp=0.3                      // cents by which a hard pluck starts too high, seconds until silence after the note's end
/// </code>
/// </summary>
public sealed class PluckedString(Node node) : SingleNotes(node)
{
    private const double Treble = 4000;
    private const float Height = 0.25f;

    private readonly float decay = node.Number("decay"), shine = node.Number("shine"), point = node.Number("point", 0.13f);
    private readonly float grit = node.Number("grit", 0.4f), soft = node.Number("soft", 1200), hard = node.Number("hard", 6000);
    private readonly float snap = node.Number("snap", 8), damp = node.Number("damp", 0.4f);

    protected override void Play(Stroke stroke, Track track)
    {
        double frequency = FrequencyOf(stroke);
        double period = track.Rate / frequency;
        var (keep, blur) = Losses(frequency, track.Rate, stroke.Stretch);
        var (left, right) = GainOf(stroke);

        var line = new float[BitSize(period * 1.1 + 8)];
        int mask = line.Length - 1;
        Pluck(stroke, period, track.Rate, line);

        int start = StartOf(stroke, track), held = (int)(stroke.Length * track.Rate), write = (int)Math.Ceiling(period) + 2;
        double release = Math.Pow(10, -3 / (damp * stroke.Stretch * track.Rate));
        int end = Math.Min(track.Length - start, (int)(Math.Min(decay * stroke.Stretch, stroke.Length + damp * stroke.Stretch) * track.Rate));
        double sharp = snap / 1200 * Math.Log(2) * stroke.Force * stroke.Force, relax = Math.Exp(-1 / (0.05 * track.Rate));
        float before = 0, fade = 1, rise = 1 / (0.0006f * track.Rate);
        for (int i = 0; i < end; i++)
        {
            double back = period * (1 - sharp) - blur;
            sharp *= relax;
            float heard = Between(line, mask, write - back);
            float kept = keep * ((1 - blur) * heard + blur * before);
            before = heard;
            line[write++ & mask] = kept;
            if (i > held) fade *= (float)release;
            float sample = kept * fade * Math.Min(1, i * rise);
            track.Left[start + i] += sample * left;
            track.Right[start + i] += sample * right;
        }
    }

    /// <summary>
    /// Calculates the share of energy that remains after each cycle, and the blur between neighbouring samples, so that bass and treble fade in the given
    /// times.
    /// </summary>
    private (float Keep, float Blur) Losses(double frequency, double rate, double stretch)
    {
        double bass = Math.Pow(10, -3 / (frequency * decay * stretch)), treble = Math.Pow(10, -3 / (frequency * shine * stretch));
        double ratio = treble / bass;
        double mix = (1 - ratio * ratio) / (2 * (1 - Math.Cos(2 * Math.PI * Treble / rate)));
        double blur = mix >= 0.25 ? 0.5 : 0.5 - Math.Sqrt(0.25 - mix);
        return ((float)bass, (float)blur);
    }

    /// <summary>
    /// Fills the line with one cycle of the wave, adding partial by partial. The position of the pluck removes some of them, and a soft pluck weakens the high
    /// ones. Their phases differ, so that the first cycle isn't a sharp click.
    /// </summary>
    private void Pluck(Stroke stroke, double period, int rate, float[] line)
    {
        int count = (int)Math.Ceiling(period) + 2, partials = Math.Clamp((int)(period * 0.42), 1, 100);
        double highest = soft + (hard - soft) * stroke.Force * stroke.Force, energy = 0;
        var noise = new Noise(stroke.Seed);
        for (int partial = 1; partial <= partials; partial++)
        {
            double up = partial * rate / period / highest;
            double level = Math.Sin(Math.PI * partial * point) / Math.Sqrt(partial) / (1 + up * up) * (1 + grit * noise.Next());
            energy += level * level / 2;
            var (s, c) = Math.SinCos(2 * Math.PI * partial / period);
            var (x, y) = Math.SinCos(1.1 * partial * partial / partials + grit * noise.Next());
            for (int i = 0; i < count; i++)
            {
                line[i] += (float)(x * level);
                (x, y) = (x * c + y * s, y * c - x * s);
            }
        }
        float scale = Height * stroke.Force / (float)Math.Sqrt(energy);
        for (int i = 0; i < count; i++) line[i] *= scale;
    }

    private static int BitSize(double length) => 1 << (int)Math.Ceiling(Math.Log2(length));

    private static float Between(float[] line, int mask, double at)
    {
        int i = (int)at;
        float t = (float)(at - i);
        float a = line[i - 1 & mask], b = line[i & mask], c = line[i + 1 & mask], d = line[i + 2 & mask];
        float t1 = t + 1, t2 = t - 1, t3 = t - 2;
        return -t * t2 * t3 / 6 * a + t1 * t2 * t3 / 2 * b - t1 * t * t3 / 2 * c + t1 * t * t2 / 6 * d;
    }
}
