public static class ArrayExtension
{
    /// <summary>A copy in random order.</summary>
    public static T[] Shuffle<T>(this T[] array)
    {
        var shuffled = (T[])array.Clone();
        Random.Shared.Shuffle(shuffled);
        return shuffled;
    }
}
