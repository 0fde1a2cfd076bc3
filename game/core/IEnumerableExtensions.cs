public static class IEnumerableExtensions
{
    /// <summary>Returns the first element with the smallest key, or the default value for an empty sequence.</summary>
    public static T FindMin<T, TKey>(this IEnumerable<T> self, Func<T, TKey> selector) => FindOutermost(self, selector, -1);

    /// <summary>Returns the first element with the largest key, or the default value for an empty sequence.</summary>
    public static T FindMax<T, TKey>(this IEnumerable<T> self, Func<T, TKey> selector) => FindOutermost(self, selector, 1);

    /// <summary>Returns the value that is nearest to the target, or the first of them if several are equally near.</summary>
    public static int Nearest(this IEnumerable<int> values, int target) => values.MinBy(value => Math.Abs(value - target));

    private static T FindOutermost<T, TKey>(IEnumerable<T> self, Func<T, TKey> selector, int sign)
    {
        T found = default;
        TKey foundKey = default;
        bool isFirst = true;
        foreach (var element in self)
        {
            var key = selector(element);
            if (!isFirst && Math.Sign(Comparer<TKey>.Default.Compare(key, foundKey)) != sign) continue;
            (found, foundKey, isFirst) = (element, key, false);
        }
        return found;
    }
}
