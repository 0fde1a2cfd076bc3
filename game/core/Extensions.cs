public static partial class Extensions
{
    /// <summary>Splits a sequence into pieces. Each piece is only read when it is needed.</summary>
    public static IEnumerable<IEnumerable<T>> Chunks<T>(this IEnumerable<T> list, int size)
    {
        for (; list.Any(); list = list.Skip(size)) yield return list.Take(size);
    }
}
