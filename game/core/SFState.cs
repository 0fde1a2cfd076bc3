public partial class InfiniteScrollItemBase
{
    public enum SortOrder { up, down }

    public enum SortType
    {
        None = -1, Attribute, Level, Hp, Attack, Reach, Rare, Cost, GetTime, MixCount, Luck, Plus, Favorite, SubAttribute, Type, SubType,
        RegNo, LastPlay, ExLimit, Affiliation,
        L_Hp = 30, L_Attack, L_Speed, L_Reach, L_Plus,
        CharNo = 50, ListNo,
        Tokkou = 60,
        NextStepDialog = 80, NextStepDialog_Evolve, NextStepDialog_ExLimit, NextStepDialog_Evolve_Glimmax, NextStepDialog_Evolve_Deg,
    }

    /// <summary>The choice in the window for sorting and filtering, and the one that was confirmed last.</summary>
    public partial class SFState
    {
        private const int Rarities = 10, Types = 22;

        public Data data = new();
        private Data shelve = new();

        /// <summary>Confirms the choice.</summary>
        public void Keep() => Copy(data, shelve);

        /// <summary>Returns to the confirmed choice.</summary>
        public void Take() => Copy(shelve, data);

        public bool[] getRareFilterArray(GameConfig.RareType kind) => kind switch
        {
            GameConfig.RareType.Glimmax => data.filterGlimmax,
            GameConfig.RareType.Legend => data.filterLegend,
            _ => data.filterRares,
        };

        /// <summary>Extends choices that were saved by older versions, which had fewer rarities and types.</summary>
        public void CheckFilterRares()
        {
            foreach (var choice in (Data[])[data, shelve])
            {
                Widen(ref choice.filterRares, Rarities);
                Widen(ref choice.filterGlimmax, Rarities);
                Widen(ref choice.filterLegend, Rarities);
            }
        }

        public void CheckFilterType()
        {
            Widen(ref data.filterTypes, Types);
            Widen(ref shelve.filterTypes, Types);
        }

        private void Copy(Data source, Data target)
        {
            CheckFilterRares();
            CheckFilterType();
            (target.sortOrFilter, target.sortType, target.sortOrder) = (source.sortOrFilter, source.sortType, source.sortOrder);
            (target.filterAttrs, target.filterRares, target.filterTypes) = ([.. source.filterAttrs], [.. source.filterRares], [.. source.filterTypes]);
            (target.filterGlimmax, target.filterLegend) = ([.. source.filterGlimmax], [.. source.filterLegend]);
        }

        private static void Widen(ref bool[] flags, int count)
        {
            if (flags.Length < count) Array.Resize(ref flags, count);
        }

        /// <summary>The sort and filter choice of a list, as saved in the player's record.</summary>
        public class Data
        {
            public int sortOrFilter;
            /// <summary>A <see cref="SortType"/> and a <see cref="SortOrder"/>.</summary>
            public int sortType, sortOrder;
            public bool[] filterAttrs = All(5), filterRares = All(Rarities), filterTypes = All(Types);
            public bool[] filterGlimmax = All(Rarities), filterLegend = All(Rarities);

            private static bool[] All(int count) => Enumerable.Repeat(true, count).ToArray();
        }
    }
}
