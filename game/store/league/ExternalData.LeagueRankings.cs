using System.Globalization;
using Net;
using Rankings = System.Collections.Generic.OrderedDictionary<string, Net.RtPvP2RankingData>;

/// <summary>The rankings of the league and the player's matches, as rows of lists.</summary>
public partial class ExternalData
{
    public enum LeagueRankingType { TitleTotal, TitleMy, WorldTotal, WorldFriend, WorldMy, WorldRecordTotal, WorldPastLog }

    public List<LeagueRankingInfo> GetLeagueRankingInfos(int rankingType)
    {
        var rows = new List<LeagueRankingInfo>();
        foreach (var (key, player) in RankingsOf((LeagueRankingType)rankingType) ?? new())
            if (ulong.TryParse(key, out ulong id)) rows.Add(new(id, player));
        return rows;
    }

    private Rankings RankingsOf(LeagueRankingType type) => type switch
    {
        LeagueRankingType.TitleTotal => tRankingTotalList,
        LeagueRankingType.TitleMy => tRankingAroundList,
        LeagueRankingType.WorldTotal => rRankingTotalList,
        LeagueRankingType.WorldFriend => rRankingFriendList,
        LeagueRankingType.WorldMy => rRankingAroundList,
        LeagueRankingType.WorldRecordTotal => rRankigLog,
        LeagueRankingType.WorldPastLog => rtPvP2RRankingLogDataList,
        _ => null,
    };

    // ---- the player's own place ---------------------------------------------------------------------------------

    public RtPvP2RankingData getMyRRankingTotalData => Own(rRankingTotalList);
    public RtPvP2RankingData getMyPastRRankingTotalData => Own(rtPvP2RRankingLogDataList);
    public RtPvP2RankingData getMyRRankingRecordTotalData => Own(rRankigLog);
    public RtPvP2RankingData getMyTRankingTotalData => Own(tRankingTotalList);
    public RtPvP2RankingData getMyTRankingAroundData => Own(tRankingAroundList);

    public string getMyRRankingFriendText => PlaceText(Own(rRankingFriendList));
    public string getMyRRankingAroundText => PlaceText(Own(rRankingAroundList));
    public string getMyRRankingTotalText => PlaceText(getMyRRankingTotalData);
    public string getMyPastRRankingTotalText => PlaceText(getMyPastRRankingTotalData);
    public string getMyRRankingRecordTotalText => PlaceText(getMyRRankingRecordTotalData);
    public string getMyTRankingTotalText => PlaceText(getMyTRankingTotalData);
    public string getMyTRankingAroundText => PlaceText(getMyTRankingAroundData);

    private RtPvP2RankingData Own(Rankings rankings) => rankings?.GetValueOrDefault($"{getPlayerId}");

    private string PlaceText(RtPvP2RankingData player) => GetPlaceText(player?.ranking ?? 0);

    public string GetPlaceText(long place) => GetLanguageData("common_name_423", place > 0 ? $"{place:#,0}" : "-");

    // ---- sprites ------------------------------------------------------------------------------------------------

    public string GetRankingSpriteName(long rank) => rank switch
    {
        1 => "pvp_ranking_number_1st_bg",
        2 => "pvp_ranking_number_2nd_bg",
        3 => "pvp_ranking_number_3rd_bg",
        _ => "pvp_ranking_number_bg",
    };

    // ---- matches ------------------------------------------------------------------------------------------------

    public void ConvertLeagueRecordMatchingInfos() =>
        leagueRecordMatchingInfos = logListCurrent.Values.Select(match => new LeagueRecordMatchingInfo(match)).ToList();

    public void ConvertLeagueFriendBattleRecordMatchingInfos() =>
        leagueFriendBattleRecordMatchingInfos = logListFriendBattle.Values.Select(match => new LeagueFriendBattleRecordMatchingInfo(match)).ToList();

    public partial class LeagueRankingInfo
    {
        public LeagueRankingInfo() { }

        public LeagueRankingInfo(ulong playerId, RtPvP2RankingData row)
        {
            var player = row.getRtPvPInfo;
            this.playerId = playerId;
            playerRank = player.rank;
            playerName = row.player_name;
            leagueId = instance.GetLeagueId(player.title_id);
            (titleId, titlePoint, rank, rankPoint) = (player.title_id, player.title_pt, row.ranking, player.ranking_pt);
            (win, lose, frameId) = (row.win_count, row.lose_count, row.frame_id);
            charas = player.charas_list.Select(chara => chara.Clone()).ToArray();
        }
    }

    public partial class LeagueFriendBattleRecordMatchingInfo
    {
        public LeagueFriendBattleRecordMatchingInfo() { }

        public LeagueFriendBattleRecordMatchingInfo(RtPvP2LogCurrentData match)
        {
            var opponent = match.getOpponentInfo;
            playerId = match.player_id;
            playerRank = opponent.rank;
            playerName = match.player_name;
            seasonId = instance.selectedSeasonId;
            leagueId = instance.GetLeagueId(opponent.title_id);
            (titleId, titlePoint, rank, rankPoint) = (opponent.title_id, opponent.title_pt, opponent.ranking, opponent.ranking_pt);
            rankFrame = match.frame_id;
            result = (Result)match.result;
            lastAccessDate = DateTime.Now;
            charas = [.. opponent.charas_list];
        }

        /// <summary>Returns the opponent in the form that lists of players show.</summary>
        public FriendData ToFriendData() =>
            new FriendData().SetParamForLeagueRecord(playerId, playerRank, playerName, public_id, lastAccessDate, titleId, rank, rankPoint,
            rankFrame, charas.Length > 0 ? charas : [new()], instance.GetFriendData(playerId).favorite_flag);
    }

    public partial class LeagueRecordMatchingInfo
    {
        public LeagueRecordMatchingInfo() { }

        public LeagueRecordMatchingInfo(RtPvP2LogCurrentData match) : base(match) =>
            (finalTitleFlag, cpu_only_flag) = (match.final_title_flag, match.cpu_only_flag);
    }
}

public partial class ExternalData
{
    [Offered]
    public RtPvP2RankingData GetPlayerTRankingData(ulong playerId) => tRankingTotalList?.GetValueOrDefault($"{playerId}");

    /// <summary>Gold, silver and bronze for the first three ranks. All others are plain.</summary>
    [Offered]
    public void SetRankingTextColors(long rank, UILabel label)
    {
        bool isMedal = rank is >= 1 and <= 3;
        label.color = isMedal ? Color.white : Color.black;
        label.effectColor = isMedal ? Color.black : Color.white;
        label.usesGradient = isMedal;
        if (!isMedal) return;
        label.gradientTop = Color.white;
        label.gradientBottom = rank switch { 1 => new(1, 0.85f, 0), 2 => new(0.75f, 0.75f, 0.75f), _ => new(0.65f, 0.16f, 0.16f) };
    }

    [Offered]
    public string GetLeagueRecordSeasonString(DateTime start, DateTime end)
    {
        return GetLanguageData("system_842", Day(start), Day(end));

        static string Day(DateTime date) => date.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
    }

    public void ConvertLeagueRankingWorldRecordInfos() =>
        leagueRankingWorldRecordInfos = rRankigLogList.Values.Select(season => new LeagueRankingWorldRecordInfo(season)).ToList();
}
