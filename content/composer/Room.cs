namespace Content.Composer;

/// <summary>
/// The reverb of a room: eight echoes that feed each other and lose their treble.
/// <code>
/// room valley decay=2.4 dark=4500 size=1.2 before=0.02     // seconds until silence, highest frequency that lasts, size, seconds until the first echo
/// </code>
/// </summary>
public sealed class Room(Node node)
{
    private static readonly double[] Paths = [0.0297, 0.0371, 0.0411, 0.0437, 0.0533, 0.0617, 0.0683, 0.0797];
    private static readonly double[] Walls = [0.0047, 0.0036, 0.0127, 0.0093];

    private readonly float decay = node.Number("decay"), dark = node.Number("dark"), size = node.Number("size", 1), before = node.Number("before", 0.01f);

    /// <summary>The time in seconds after which the reverb is silent.</summary>
    public double Tail => decay + before;

    /// <summary>Returns the reverb of a sound.</summary>
    public Track Answer(Track sound)
    {
        var answer = new Track(sound.Length, sound.Rate);
        var lines = Paths.Select(path => new float[(int)(path * size * sound.Rate)]).ToArray();
        var keep = lines.Select(line => (float)Math.Pow(10, -3.0 * line.Length / (decay * sound.Rate))).ToArray();
        var at = new int[lines.Length];
        var dull = new float[lines.Length];
        float soften = (float)Math.Exp(-2 * Math.PI * dark / sound.Rate);
        var left = Walls.Select(wall => new Scatter((int)(wall * sound.Rate))).ToArray();
        var right = Walls.Select(wall => new Scatter((int)(wall * 1.13 * sound.Rate))).ToArray();
        int wait = (int)(before * sound.Rate);
        var heard = new float[lines.Length];
        for (int i = wait; i < sound.Length; i++)
        {
            float l = sound.Left[i - wait], r = sound.Right[i - wait], sum = 0;
            foreach (var wall in left) l = wall.Next(l);
            foreach (var wall in right) r = wall.Next(r);
            for (int k = 0; k < lines.Length; k++)
            {
                dull[k] += (lines[k][at[k]] - dull[k]) * (1 - soften);
                heard[k] = dull[k] * keep[k];
                sum += heard[k];
            }
            sum *= 2f / lines.Length;
            for (int k = 0; k < lines.Length; k++)
            {
                lines[k][at[k]] = heard[k] - sum + (k % 2 == 0 ? l : r);
                if (++at[k] == lines[k].Length) at[k] = 0;
            }
            answer.Left[i] = (heard[0] - heard[2] + heard[4] - heard[6] + 0.4f * (heard[1] - heard[5])) * 0.4f;
            answer.Right[i] = (heard[1] - heard[3] + heard[5] - heard[7] + 0.4f * (heard[2] - heard[4])) * 0.4f;
        }
        return answer;
    }

    /// <summary>An all-pass filter, which acts like a rough wall: it keeps the level of every frequency but spreads it in time.</summary>
    private sealed class Scatter(int length)
    {
        private readonly float[] line = new float[Math.Max(1, length)];
        private int at;

        public float Next(float x)
        {
            float old = line[at], into = x + 0.6f * old;
            line[at] = into;
            if (++at == line.Length) at = 0;
            return old - 0.6f * into;
        }
    }
}
