namespace Content.Composer;

/// <summary>
/// A struck object with its own partials, such as a bell, wood, a drum or a drop of water.
/// <code>
/// bar pitch=70 ratios=1,1.6,2.1 levels=1,0.5,0.3 decays=0.9,0.4,0.2   // decays: seconds until silence
///   drop=3 over=0.04                      // starts this many semitones higher and falls within this time; a negative value rises
/// </code>
/// Without a pitch, it has that of the note. Soft strokes have less of the upper partials, and these differ a little with every stroke.
/// </summary>
public sealed class StruckBody : SingleNotes
{
    private const int Step = 16;

    /// <summary>How much partials vary from stroke to stroke, in cents and in decibels.</summary>
    private const double Detune = 20, Uneven = 1.5;

    private readonly float[] ratios, levels, decays;
    private readonly float drop, over, attack;

    public StruckBody(Node node) : base(node)
    {
        ratios = node.Numbers("ratios");
        levels = node.Numbers("levels");
        decays = node.Numbers("decays");
        if (levels.Length != ratios.Length || decays.Length != ratios.Length) throw node.Error("the numbers of ratios, levels and decays must be equal");
        drop = node.Number("drop", 0);
        over = node.Number("over", 0.04f);
        attack = node.Number("attack", 0.0008f);
    }

    protected override void Play(Stroke stroke, Track track)
    {
        double frequency = FrequencyOf(stroke);
        var (left, right) = GainOf(stroke);
        int start = StartOf(stroke, track);
        var chance = new Noise(stroke.Seed);
        for (int partial = 0; partial < ratios.Length; partial++)
        {
            double own = frequency * ratios[partial] * (partial == 0 ? 1 : Math.Pow(2, Detune * chance.Next() / 1200));
            if (own > track.Rate * 0.46) continue;
            float level = levels[partial] * stroke.Force * (float)(Math.Pow(stroke.Force, 0.35 * partial) * Math.Pow(10, Uneven * chance.Next() / 20));
            Ring(track, start, own, level, decays[partial] * stroke.Stretch, stroke.Stretch, left, right);
        }
    }

    private void Ring(Track track, int start, double frequency, float level, double decay, double stretch, float left, float right)
    {
        int end = Math.Min(track.Length - start, (int)(decay * track.Rate));
        double keep = Math.Pow(10, -3 / (decay * track.Rate));
        double x = 0, y = level, c = 0, s = 0, rise = 1 / (attack * track.Rate);
        for (int i = 0; i < end; i++)
        {
            if (i % Step == 0 && (i == 0 || drop != 0))
            {
                double bent = frequency * Math.Pow(2, drop * Math.Exp(-i / (over * stretch * track.Rate)) / 12);
                (s, c) = Math.SinCos(2 * Math.PI * Math.Min(bent, track.Rate * 0.48) / track.Rate);
                c *= keep;
                s *= keep;
            }
            (x, y) = (x * c + y * s, y * c - x * s);
            float sample = (float)(x * Math.Min(1, i * rise));
            track.Left[start + i] += sample * left;
            track.Right[start + i] += sample * right;
        }
    }
}
