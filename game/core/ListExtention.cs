public static class ListExtention
{
    public delegate TPriority PriorityCaicuator<TPriority, T>(T source) where TPriority : IComparable<TPriority>;

    public class BestInfo<TPriority, T>(T element, int index, TPriority priority)
    {
        public T element = element;
        public int index = index;
        public TPriority priority = priority;
    }

    /// <summary>Returns the first element with the highest or lowest priority. Null for an empty list.</summary>
    public static BestInfo<TPriority, T> FindBestInfo<TPriority, T>(
        this IList<T> self, PriorityCaicuator<TPriority, T> priorityCalcuator, bool biggerIsBetter)
        where TPriority : IComparable<TPriority>
    {
        int index = FindBest(self, priorityCalcuator, biggerIsBetter, out var priority);
        return index < 0 ? null : new BestInfo<TPriority, T>(self[index], index, priority);
    }

    public static T FindBest<TPriority, T>(
        this IList<T> self, PriorityCaicuator<TPriority, T> priorityCalcuator, bool biggerIsBetter)
        where TPriority : IComparable<TPriority>
    {
        int index = FindBest(self, priorityCalcuator, biggerIsBetter, out _);
        return index < 0 ? default : self[index];
    }

    public static TPriority FindBestPriority<TPriority, T>(
        this IList<T> self, PriorityCaicuator<TPriority, T> priorityCalcuator, bool biggerIsBetter)
        where TPriority : IComparable<TPriority>
    {
        FindBest(self, priorityCalcuator, biggerIsBetter, out var priority);
        return priority;
    }

    public static int FindBestIndex<TPriority, T>(
        this IList<T> self, PriorityCaicuator<TPriority, T> priorityCalcuator, bool biggerIsBetter)
        where TPriority : IComparable<TPriority> =>
        FindBest(self, priorityCalcuator, biggerIsBetter, out _);

    private static int FindBest<TPriority, T>(
        IList<T> self, PriorityCaicuator<TPriority, T> priorityCalcuator, bool biggerIsBetter, out TPriority best)
        where TPriority : IComparable<TPriority>
    {
        int index = -1;
        best = default;
        for (int i = 0; i < self.Count; i++)
        {
            var priority = priorityCalcuator(self[i]);
            if (index >= 0 && (biggerIsBetter ? priority.CompareTo(best) <= 0 : priority.CompareTo(best) >= 0)) continue;
            (index, best) = (i, priority);
        }
        return index;
    }

    public static void SwapIndex<T>(this IList<T> self, int index1, int index2) =>
        (self[index1], self[index2]) = (self[index2], self[index1]);

    public static bool IsValidIndex<T>(this IList<T> self, int index) => index >= 0 && index < self.Count;

    public static bool TrueForAny<T>(this List<T> self, Predicate<T> match) => self.Exists(match);

    public static List<int> FindAllIndex<T>(this IList<T> self, Predicate<T> match)
    {
        var found = new List<int>();
        for (int i = 0; i < self.Count; i++)
            if (match(self[i])) found.Add(i);
        return found;
    }
}
