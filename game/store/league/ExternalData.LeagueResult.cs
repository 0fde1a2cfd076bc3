public partial class ExternalData
{
    /// <summary>The outcome of a league battle, and where the player stood before it.</summary>
    public class LeagueResultData(
        GameConfig.LeagueResultType result, LeagueBattleKind battleKind, RTPvPChampSeasonData.SeasonType seasonType, bool isDisconect,
        uint preRankPoint, uint preLeagueCoin, uint preTitlePoint, uint preRanking, uint preTitleId)
    {
        public GameConfig.LeagueResultType result = result;
        public LeagueBattleKind battleKind = battleKind;
        public RTPvPChampSeasonData.SeasonType seasonType = seasonType;
        public bool isDisconect = isDisconect;
        public uint preRankPoint = preRankPoint, preLeagueCoin = preLeagueCoin, preTitlePoint = preTitlePoint, preRanking = preRanking;
        public uint preTitleId = preTitleId;
        public uint preRank, nowRank, getExp, preTotalExp;
        public uint titlePointCorrection, rankingPointCorrection, leagueCoinCorrection;

        public void SetUserData(uint preRank, uint nowRank, uint getExp, uint preTotalExp) =>
            (this.preRank, this.nowRank, this.getExp, this.preTotalExp) = (preRank, nowRank, getExp, preTotalExp);

        /// <summary>What bonus units added.</summary>
        public void SetTokkouData(uint titlePoint, uint rankingPoint, uint leagueCoin) =>
            (titlePointCorrection, rankingPointCorrection, leagueCoinCorrection) = (titlePoint, rankingPoint, leagueCoin);
    }

    /// <summary>What happened in a league battle, summed up for the server.</summary>
    public class LeagueBattleReport
    {
        public bool isHost = true;
        public int deadUnit_Player, deadUnit_Opponent;
        public uint exUseDamageCount;
        /// <summary>Who dealt most damage on each side.</summary>
        public UnitReport mostHost = new(), mostGuest = new();
        /// <summary>The units of the opponent's party.</summary>
        public uint[] tmt = [];

        /// <summary>
        /// Adds the strongest unit of all with its side, 0 for the player's, then the strongest of the player's and of the opponent's
        /// side.
        /// </summary>
        public void MostPlayer(List<string> texts)
        {
            var isHostUnit = mostHost.damage > mostGuest.damage;
            var most = isHostUnit ? mostHost : mostGuest;
            texts.Add($"{most.damage}");
            texts.Add(isHostUnit == isHost ? "0" : "1");
            texts.Add($"{most.id}");
            (isHost ? mostHost : mostGuest).Write(texts);
            (isHost ? mostGuest : mostHost).Write(texts);
        }

        public class UnitReport
        {
            public int damage;
            public uint id;

            public void Write(List<string> texts) => texts.AddRange([$"{damage}", $"{id}"]);
        }
    }
}
