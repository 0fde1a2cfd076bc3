public partial class InfiniteScrollItemBase
{
    public partial class SFState
    {
        /// <summary>The sort and filter choice of a list, as the player's record keeps it.</summary>
        public class Data
        {
            public int sortOrFilter;
            public int sortType, sortOrder;
            public bool[] filterAttrs = All(5), filterRares = All(10), filterTypes = All(22);
            public bool[] filterGlimmax = All(10), filterLegend = All(10);

            private static bool[] All(int count) => Enumerable.Repeat(true, count).ToArray();
        }
    }
}
