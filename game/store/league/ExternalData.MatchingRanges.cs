public partial class ExternalData
{
    /// <summary>How much the titles of two opponents may differ in a search: at first, after the player was asked to widen it, and at the end.</summary>
    public class RtPvPChampMatchingRangeList
    {
        public enum RangeDataName { BeforeDialog, AfterDialog, ReliefRange }

        public List<PlayerParamInfo.LeagueMatchingRange> matchingRangeList_1 = [], matchingRangeList_2 = [], matchingRangeList_3 = [];
        public bool isCpuBattle, isCpuBattleCountPlay, isTimeOut;

        public void AddMatchingRangeData(RangeDataName name, int min, int max)
        {
            var list = name switch
            {
                RangeDataName.BeforeDialog => matchingRangeList_1,
                RangeDataName.AfterDialog => matchingRangeList_2,
                RangeDataName.ReliefRange => matchingRangeList_3,
                _ => null,
            };
            list?.Add(new(min, max));
        }
    }
}
