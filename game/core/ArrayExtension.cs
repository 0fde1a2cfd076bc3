public static class ArrayExtension
{
    /// <summary>Returns a copy in random order.</summary>
    public static T[] Shuffle<T>(this T[] array)
    {
        var shuffled = (T[])array.Clone();
        Random.Shared.Shuffle(shuffled);
        return shuffled;
    }
}
