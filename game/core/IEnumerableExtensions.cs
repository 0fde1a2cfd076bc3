public static class IEnumerableExtensions
{
    /// <summary>The first element with the smallest key; the default for an empty sequence.</summary>
    public static T FindMin<T, TKey>(this IEnumerable<T> self, Func<T, TKey> selector) => FindOutermost(self, selector, -1);

    /// <summary>The first element with the largest key; the default for an empty sequence.</summary>
    public static T FindMax<T, TKey>(this IEnumerable<T> self, Func<T, TKey> selector) => FindOutermost(self, selector, 1);

    /// <summary>The value that lies nearest to the target; of two as near the earlier one.</summary>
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
