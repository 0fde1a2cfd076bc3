namespace Engine;

/// <summary>Random numbers for what is only looked at. Battles draw their own: they must agree between machines.</summary>
public static class Dice
{
    [ThreadStatic] private static Random random;

    private static Random Source => random ??= new Random();

    /// <summary>For whoever wants to see the same once more.</summary>
    public static int seed { set => random = new(value); }

    /// <summary>From 0 to 1.</summary>
    public static float value => Source.NextSingle();

    public static float Range(float from, float to) => from + (to - from) * Source.NextSingle();

    /// <summary>A whole number below <paramref name="to"/>; an empty range gives its start.</summary>
    public static int Range(int from, int to) => to <= from ? from : Source.Next(from, to);
}
