namespace Utility;

/// <summary>Random numbers that needn't be reproducible.</summary>
public static class Rnd
{
    /// <summary>At least <paramref name="min"/> and below <paramref name="max"/>.</summary>
    public static int Range(int min, int max) => Dice.Range(min, max);

    public static float value => Dice.value;
}
