namespace Engine;

/// <summary>Random numbers for visual effects. Battles use their own generator, because all machines must get the same results.</summary>
public static class Dice
{
    [ThreadStatic] private static Random random;

    private static Random Source => random ??= new Random();

    /// <summary>Set this to repeat a sequence.</summary>
    public static int seed { set => random = new(value); }

    /// <summary>From 0 to 1.</summary>
    public static float value => Source.NextSingle();

    public static float Range(float from, float to) => from + (to - from) * Source.NextSingle();

    /// <summary>Returns an integer from <paramref name="from"/> up to, but not including, <paramref name="to"/>. Returns the start of an empty range.</summary>
    public static int Range(int from, int to) => to <= from ? from : Source.Next(from, to);
}
