namespace Content.Composer;

/// <summary>
/// Coloured noise, as of breath, paper, wind, water or sparks.
/// <code>
/// hiss from=800 to=5000 sharp=1.2         // the frequency of the noise at the beginning and the end
///   attack=0.03 hold=0.05 decay=0.2       // seconds to rise, to hold and to fade
///   grains=140 grain=0.004                // crackles per second, and the length of each
///   pass=low                              // keeps the frequencies below: band (the default), low or high
/// </code>
/// </summary>
public sealed class Hiss : SingleNotes
{
    private enum Pass { Band, Low, High }

    private const int Step = 16;

    private readonly float from, to, sharp, attack, hold, decay, grains, grain;
    private readonly Pass pass;

    public Hiss(Node node) : base(node)
    {
        from = node.Number("from");
        to = node.Number("to", from);
        sharp = node.Number("sharp", 0.8f);
        attack = node.Number("attack", 0.001f);
        hold = node.Number("hold", 0);
        decay = node.Number("decay");
        grains = node.Number("grains", 0);
        grain = node.Number("grain", 0.004f);
        pass = node.Has("pass") ? node.Choice<Pass>("pass") : Pass.Band;
    }

    protected override void Play(Stroke stroke, Track track)
    {
        double rate = track.Rate, stretch = stroke.Stretch, shift = Math.Pow(2, stroke.Shift / 12);
        double length = (attack + hold + decay) * stretch;
        int start = StartOf(stroke, track), end = Math.Min(track.Length - start, (int)(length * rate));
        var noise = new Noise(stroke.Seed ^ 0x5bd1e995);
        var filter = new SweepFilter();
        var (left, right) = GainOf(stroke);
        float crackle = 1, fade = (float)Math.Exp(-3 / (grain * rate)), chance = (float)(grains / rate);
        for (int i = 0; i < end; i++)
        {
            double time = i / rate;
            if (i % Step == 0) filter.Tune(from * shift * Math.Pow(to / from, time / length), rate, sharp);
            if (grains > 0)
            {
                crackle *= fade;
                if (Math.Abs(noise.Next()) < chance) crackle = 0.4f + 0.6f * Math.Abs(noise.Next());
            }
            var (band, low, high) = filter.Next(noise.Next());
            float sample = (pass == Pass.Band ? band : pass == Pass.Low ? low : high) * crackle * Shape(time / stretch) * stroke.Force;
            track.Left[start + i] += sample * left;
            track.Right[start + i] += sample * right;
        }
    }

    private float Shape(double time)
    {
        if (time < attack) return (float)(time / attack);
        time -= attack + hold;
        if (time <= 0) return 1;
        float left = Math.Max(0, (float)(1 - time / decay));
        return left * left * left;
    }
}
