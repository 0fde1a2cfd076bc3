public static partial class Extensions
{
    /// <summary>Cuts a sequence into pieces, each of which is read when it is asked for.</summary>
    public static IEnumerable<IEnumerable<T>> Chunks<T>(this IEnumerable<T> list, int size)
    {
        for (; list.Any(); list = list.Skip(size)) yield return list.Take(size);
    }
}
