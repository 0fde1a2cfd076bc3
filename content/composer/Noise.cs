namespace Content.Composer;

/// <summary>White noise. The same seed gives the same noise on every machine.</summary>
public struct Noise
{
    private uint state;

    public Noise(uint seed)
    {
        state = (seed ^ 0x9e3779b9) * 2654435761;
        if (state == 0) state = 1;
        for (int i = 0; i < 4; i++) Next();
    }

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state * (1f / int.MaxValue);
    }

    /// <summary>Returns a seed for a text and a number, which is the same in every run.</summary>
    public static uint Seed(string text, int number = 0)
    {
        uint hash = 2166136261;
        foreach (char c in text) hash = (hash ^ c) * 16777619;
        return (hash ^ (uint)number) * 16777619;
    }
}
