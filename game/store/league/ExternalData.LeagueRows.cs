using Net;

public partial class ExternalData
{
    /// <summary>A row of a league ranking.</summary>
    public partial class LeagueRankingInfo : ServerRecord
    {
        public ulong playerId;
        public uint playerRank = 1;
        public string playerName = "";
        public ulong public_id;
        public uint seasonId, leagueId, titleId, titlePoint, rank, rankPoint, win, lose, frameId;
        public CharaData[] charas = [];
    }

    /// <summary>A row of the match history of friend battles.</summary>
    public partial class LeagueFriendBattleRecordMatchingInfo : ServerRecord
    {
        public enum Result { Win = 1, Lose, Draw }

        public ulong playerId;
        public uint playerRank = 1;
        public string playerName = "";
        public ulong public_id;
        public uint seasonId, leagueId, titleId, titlePoint, rank, rankPoint, rankFrame;
        public Result result = Result.Win;
        public DateTime lastAccessDate;
        public CharaData[] charas = [];
    }

    /// <summary>A row of the match history.</summary>
    public partial class LeagueRecordMatchingInfo : LeagueFriendBattleRecordMatchingInfo
    {
        public bool finalTitleFlag, cpu_only_flag;
    }

    /// <summary>A past cycle in the player's record.</summary>
    public class LeagueRecordSeasonInfo : ServerRecord
    {
        public uint seasonId, leagueId, titleId, titlePoint;
        public ulong rank;
        public uint rankPoint;
        public string titleText = "";
        public CharaData[] charas = [];
    }

    public class LeagueRankingPlateInfo : ServerRecord
    {
        public uint seasonId, leagueId, titleId;
        public bool isSelected;
    }

    /// <summary>A past cycle. Its title consists of its first and last day.</summary>
    public class LeagueRankingWorldRecordInfo : ServerRecord
    {
        public uint seasonId;
        public string title = "";

        public LeagueRankingWorldRecordInfo() { }

        public LeagueRankingWorldRecordInfo(RtPvP2OpenData season)
        {
            seasonId = season.rtpvp2_id;
            title = GetDaysText(season.op_date, season.ed_date);
        }
    }

    public class LeagueRecordCharaInfo
    {
        public uint charaId, charaLevel = 1;

        [Offered]
        public LeagueRecordCharaInfo Clone() => (LeagueRecordCharaInfo)MemberwiseClone();
    }
}
