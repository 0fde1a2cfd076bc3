namespace Content.Composer;

/// <summary>
/// A sound that lasts as long as its note, as of flutes, reeds, bowed strings or pads.
/// <code>
/// tone loud=1,0.5,0.3 quiet=1,0.1        // levels of the partials when played hard and softly
///   partials=48                          // if set, loud and quiet say how steeply the levels fall: 1 for 1, 1/2, 1/3 and so on
///   attack=0.05 release=0.1              // seconds to the full level and to silence
///   glide=0.015                          // seconds to slide to the next note's pitch; if set, adjoining notes are played in one breath
///   vibrato=20 beat=5.2 after=0.3        // cents, times per second, seconds until it starts
///   breath=0.1                           // the share of breath noise
///   copies=3 detune=8 spread=0.6         // number of players, and how far the outer ones are off in cents and to the sides
/// </code>
/// </summary>
public sealed class SteadyTone : Layer
{
    private const int Step = 16;
    private const double Joined = 0.03, SlideTime = 0.07, TongueTime = 0.02;

    private readonly Wave loud, quiet;
    private readonly float attack, release, glide, vibrato, beat, after, breath, detune, spread;
    private readonly int copies;

    public SteadyTone(Node node) : base(node)
    {
        loud = WaveOf(node, "loud");
        quiet = WaveOf(node, node.Has("quiet") ? "quiet" : "loud");
        attack = node.Number("attack", 0.05f);
        release = node.Number("release", 0.1f);
        glide = node.Number("glide", 0);
        vibrato = node.Number("vibrato", 0);
        beat = node.Number("beat", 5.2f);
        after = node.Number("after", 0.3f);
        breath = node.Number("breath", 0);
        copies = (int)node.Number("copies", 1);
        detune = node.Number("detune", 8);
        spread = node.Number("spread", 0.6f);
    }

    private static Wave WaveOf(Node node, string name) =>
        new(node.Has("partials") ? [.. Enumerable.Range(1, (int)node.Number("partials"))
            .Select(partial => (float)Math.Pow(partial, -node.Number(name)))] : node.Numbers(name));

    public override void Play(IReadOnlyList<Stroke> strokes, Track track)
    {
        for (int from = 0, to; from < strokes.Count; from = to)
        {
            to = from + 1;
            while (glide > 0 && to < strokes.Count && IsJoined(strokes[to - 1], strokes[to])) to++;
            var line = strokes.Skip(from).Take(to - from).ToArray();
            for (int copy = 0; copy < copies; copy++)
            {
                float aside = copies == 1 ? 0 : 2f * copy / (copies - 1) - 1;
                new Breath(this, line, track, copy, aside).Play();
            }
        }
    }

    private static bool IsJoined(Stroke one, Stroke next) => next.Start > one.Start + 0.01 && next.Start - one.End < Joined;

    /// <summary>Notes that one player plays without a break.</summary>
    private sealed class Breath
    {
        private readonly SteadyTone tone;
        private readonly Stroke[] line;
        private readonly Track track;
        private readonly float left, right, off;
        private readonly double rate;
        private readonly double[] heights;

        private Noise noise;
        private SweepFilter air;
        private int note;
        private double pitch, phase, turn, drift;
        private float height, bite, puff;
        private float[] loudTurn, quietTurn;

        public Breath(SteadyTone tone, Stroke[] line, Track track, int copy, float aside)
        {
            this.tone = tone;
            this.line = line;
            this.track = track;
            rate = track.Rate;
            heights = [.. line.Select(stroke => 12 * Math.Log2(tone.FrequencyOf(stroke) / 440))];
            off = aside * tone.detune / 100 * (tone.copies > 1 ? 1 : 0);
            (left, right) = tone.GainOf(line[0], aside * tone.spread);
            left /= (float)Math.Sqrt(tone.copies);
            right /= (float)Math.Sqrt(tone.copies);
            noise = new Noise(line[0].Seed + (uint)copy * 7919);
            phase = tone.copies > 1 ? 0.5 + 0.5 * noise.Next() : 0;
        }

        public void Play()
        {
            int start = tone.StartOf(line[0], track);
            double length = line[^1].End - line[0].Start;
            int end = Math.Min(track.Length - start, (int)((length + tone.release * 2.5) * rate));
            if (end <= 0) return;
            pitch = heights[0];
            bite = 1;
            float step = 0;
            Span<float> leftSide = track.Left.AsSpan(start, end), rightSide = track.Right.AsSpan(start, end);
            for (int i = 0; i < end; i++)
            {
                if (i % Step == 0)
                {
                    double time = line[0].Start + i / rate;
                    Advance(time);
                    float target = Target(time);
                    double seconds = target > height ? tone.attack : Math.Min(tone.release, time < line[^1].End ? TongueTime : tone.release);
                    step = (target - height) * (float)(1 - Math.Exp(-3 * Step / (seconds * rate))) / Step;
                }
                height += step;
                float sample = Sample() * height;
                leftSide[i] += sample * left;
                rightSide[i] += sample * right;
            }
        }

        /// <summary>
        /// Returns the target level. It drops briefly between two notes, as when a player's tongue stops the air, and rises during a long note.
        /// </summary>
        private float Target(double time)
        {
            if (time >= line[^1].End) return 0;
            double age = time - line[note].Start;
            if (note > 0 && !line[note].Slide && age < TongueTime) return line[note].Force * 0.4f;
            return line[note].Force * (float)(0.82 + 0.18 * Math.Min(1, age / 0.3));
        }

        private void Advance(double time)
        {
            while (note + 1 < line.Length && time >= line[note + 1].Start)
            {
                note++;
                if (!line[note].Slide) bite = 1;
            }
            double seconds = line[note].Slide ? SlideTime : Math.Max(tone.glide, 0.001), age = time - line[note].Start;
            pitch += (heights[note] - pitch) * (1 - Math.Exp(-3 * Step / (seconds * rate)));
            drift = drift * 0.999 + noise.Next() * 0.0016;
            bite *= (float)Math.Exp(-Step / (0.035 * rate));
            puff += (bite - puff) * 0.2f;

            double swell = Math.Clamp((age - tone.after) / 0.4, 0, 1);
            double wave = Math.Sin(2 * Math.PI * tone.beat * age) * swell * tone.vibrato / 100;
            double scoop = tone.glide > 0 ? -0.35 * bite * line[note].Force : 0;
            double frequency = 440 * Math.Pow(2, (pitch + off + wave + drift + scoop) / 12);
            turn = frequency / rate;
            loudTurn = tone.loud.For(frequency, track.Rate);
            quietTurn = tone.quiet.For(frequency, track.Rate);
            if (tone.breath > 0) air.Tune(frequency * 2, rate, 1.5);
        }

        private float Sample()
        {
            phase += turn;
            if (phase >= 1) phase -= 1;
            float sample = Wave.Between(quietTurn, loudTurn, Math.Min(1, height), phase);
            if (tone.breath == 0) return sample;
            var (band, _, high) = air.Next(noise.Next());
            return sample + (band + 0.25f * high) * tone.breath * (1 + 3 * puff);
        }
    }
}
