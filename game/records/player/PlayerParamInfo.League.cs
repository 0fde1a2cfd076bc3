public partial class PlayerParamInfo
{
    public class League
    {
        public int leagueMatchingTime = 180000;
        public int leagueMatchingHostPhaseInterval_min = 5, leagueMatchingHostPhaseInterval_max = 5;
        public int leagueMatchingGuestPhaseInterval_min = 5, leagueMatchingGuestPhaseInterval_max = 5;
        public uint[] preOpenSeasonIds = [1, 2];
        /// <summary>The seconds until two players can meet again.</summary>
        public int leagueMatchingOpponentTime_Debug = 60, leagueMatchingOpponentTime_Release = 900;
        public uint maxMatchingPoint = 100;
        public uint[] matchingGroup = [20, 40, 60, 80, 100];
        public int matchingPtNextSeason = 20;
        /// <summary>The allowed difference between the titles of two opponents, for each stage of the search.</summary>
        public LeagueMatchingRange[] matchingNormal1TitleIdRanges = [new(-5, 5), new(-10, 10), new(-5, 5), new(-10, 10)];
        public LeagueMatchingRange[] matchingNormal2TitleIdRanges = [new(-20, 20), new(-30, 30), new(-20, 20), new(-30, 30)];
        public LeagueMatchingRange[] matchingLost1TitleIdRanges = [new(-10, 0)];
        public LeagueMatchingRange[] matchingLost2TitleIdRanges = [new(-20, 0)];
        public uint[] matchingGroupTST = [20, 40, 60, 80, 100], matchingGroupCHK = [20, 40, 60, 80, 100];
        public uint[] matchingGroupSTG = [20, 40, 60, 80, 100];
        public uint[] matchingGroupJDG = [20, 40, 60, 80, 100], matchingGroupKVQ = [20, 40, 60, 80, 100];
        public int benefitPrescribedPlayCount = 10;

        /// <summary>Returns the highest matching points of each group, in ascending order.</summary>
        public uint[] GetMatchingGroup() => matchingGroupKVQ;
    }

    public class LeagueMatchingRange(int min, int max)
    {
        public int min = min, max = max;

        public LeagueMatchingRange() : this(0, 0) { }
    }
}
