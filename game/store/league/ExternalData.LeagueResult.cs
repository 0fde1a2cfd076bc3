public partial class ExternalData
{
    /// <summary>The result of a league battle, and the player's standing before it.</summary>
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

        /// <summary>Sets the points that bonus units have added.</summary>
        public void SetTokkouData(uint titlePoint, uint rankingPoint, uint leagueCoin) =>
            (titlePointCorrection, rankingPointCorrection, leagueCoinCorrection) = (titlePoint, rankingPoint, leagueCoin);
    }

    /// <summary>The summary of a league battle, for the server.</summary>
    public class LeagueBattleReport
    {
        public bool isHost = true;
        public int deadUnit_Player, deadUnit_Opponent;
        public uint exUseDamageCount;
        /// <summary>The units that have dealt the most damage on each side.</summary>
        public UnitReport mostHost = new(), mostGuest = new();
        /// <summary>The units of the opponent's team.</summary>
        public uint[] tmt = [];

        /// <summary>
        /// Adds the strongest unit of both sides with its side, which is 0 for the player's. Then adds the strongest unit of the player's side and that of the
        /// opponent's side.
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
