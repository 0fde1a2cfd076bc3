namespace Content.Composer;

/// <summary>
/// A human call without words: a buzzing sound from the throat, shaped by a mouth that changes its form.
/// <code>
/// call pitch=330 size=1.2                  // a size above 1 means a smaller head
///   times=0,0.08,0.5 mouths=i,a,o          // the shape of the mouth at each time: a e i o u
///   steps=0,4,2 breaths=0.6,0.1,0.2        // semitones above the pitch, and the share of breath noise
///   levels=0,1,0
/// </code>
/// </summary>
public sealed class Call : SingleNotes
{
    private const int Step = 16;
    private static readonly Wave Throat = new(Enumerable.Range(1, 48).Select(partial => (float)Math.Pow(partial, -0.35)).ToArray());
    private static readonly float[] Widths = [90, 110, 170, 250, 320];

    private static readonly Dictionary<string, float[]> Shapes = new()
    {
        ["a"] = [850, 1350, 2800, 3800, 4900],
        ["e"] = [560, 2150, 2900, 3900, 4900],
        ["i"] = [330, 2600, 3300, 4000, 5000],
        ["o"] = [540, 950, 2700, 3700, 4700],
        ["u"] = [380, 1100, 2600, 3700, 4700],
    };

    private readonly float size;
    private readonly float[] times, steps, breaths, levels;
    private readonly float[][] mouths;

    public Call(Node node) : base(node)
    {
        size = node.Number("size", 1);
        times = node.Numbers("times");
        steps = node.Numbers("steps");
        breaths = node.Numbers("breaths");
        levels = node.Numbers("levels");
        mouths = node.Text("mouths").Split(',')
            .Select(name => Shapes.TryGetValue(name, out float[] shape) ? shape : throw node.Error("mouths", $"no mouth makes {name}: a, e, i, o or u"))
            .ToArray();
        if (new[] { steps.Length, breaths.Length, levels.Length, mouths.Length }.Any(length => length != times.Length))
            throw node.Error("the numbers of times, mouths, steps, breaths and levels must be equal");
    }

    protected override void Play(Stroke stroke, Track track)
    {
        double rate = track.Rate, frequency = FrequencyOf(stroke), phase = 0, turn = 0, drift = 0;
        int start = StartOf(stroke, track), end = Math.Min(track.Length - start, (int)(times[^1] * stroke.Stretch * rate));
        var (left, right) = GainOf(stroke);
        var noise = new Noise(stroke.Seed);
        var mouth = new Resonance[Widths.Length];
        double head = size * Math.Pow(2, stroke.Shift * 0.27 / 12); // a higher voice has a smaller head
        var ring = Filter.Peak(3000 * head, rate, 0.7, 10); // the frequencies that make a shout carry
        float[] wave = null;
        float breath = 0, level = 0;
        for (int i = 0; i < end; i++)
        {
            if (i % Step == 0)
            {
                double time = i / rate;
                var (index, part) = Find(time / stroke.Stretch);
                drift = drift * 0.998 + noise.Next() * 0.004;
                double vibrato = 0.25 * Math.Sin(2 * Math.PI * 5.6 * time) * Math.Clamp((time - 0.25) * 3, 0, 1);
                double own = frequency * Math.Pow(2, (Mix(steps, index, part) + vibrato + drift) / 12);
                turn = own / rate;
                wave = Throat.For(own, track.Rate);
                breath = Mix(breaths, index, part);
                level = Mix(levels, index, part) * stroke.Force;
                for (int k = 0; k < mouth.Length; k++)
                    mouth[k].Tune((mouths[index][k] + (mouths[index + 1][k] - mouths[index][k]) * part) * head, Widths[k] * head, rate);
            }
            phase += turn;
            if (phase >= 1) phase -= 1;
            float sample = Wave.At(wave, phase) * (1 - breath) + noise.Next() * breath * 0.7f;
            for (int k = 0; k < mouth.Length; k++) sample = mouth[k].Next(sample);
            sample = ring.Next(new(sample)).X;
            track.Left[start + i] += sample * level * left;
            track.Right[start + i] += sample * level * right;
        }
    }

    private (int Index, float Part) Find(double time)
    {
        int index = 0;
        while (index < times.Length - 2 && time >= times[index + 1]) index++;
        float part = (float)Math.Clamp((time - times[index]) / (times[index + 1] - times[index]), 0, 1);
        return (index, part * part * (3 - 2 * part));
    }

    private static float Mix(float[] values, int index, float part) => values[index] + (values[index + 1] - values[index]) * part;

    private struct Resonance
    {
        private float a, b, c, y1, y2;

        public void Tune(double frequency, double width, double rate)
        {
            double keep = Math.Exp(-Math.PI * width / rate);
            c = (float)(-keep * keep);
            b = (float)(2 * keep * Math.Cos(2 * Math.PI * Math.Min(frequency, rate * 0.45) / rate));
            a = 1 - b - c;
        }

        public float Next(float x)
        {
            float y = a * x + b * y1 + c * y2;
            (y1, y2) = (y, y1);
            return y;
        }
    }
}
