using Net;

namespace Server;

/// <summary>The league's tables.</summary>
internal sealed partial class Tables
{
    private readonly Lazy<List<RTPvPChampCycleData>> leagueCycles = new(() => Read<List<RTPvPChampCycleData>>(content,
        "rtpvpchampdatabin/rtpvpchampcyclelist.bytes"));
    private readonly Lazy<List<RTPvPChampTitleData>> leagueTitles = new(() => Read<List<RTPvPChampTitleData>>(content,
        "rtpvpchampdatabin/rtpvpchamptitlelist.bytes"));
    private readonly Lazy<List<RTPvPChampResultBonusData>> leagueBonuses = new(() => Read<List<RTPvPChampResultBonusData>>(content,
        "rtpvpchampdatabin/rtpvpchampresultbonus.bytes"));
    private readonly Lazy<List<RTPvPChampTitleRewardAssetData>> leagueTitleRewards = new(() => Read<List<RTPvPChampTitleRewardAssetData>>(content, "rtpvpchampdatabin/rtpvpchamptitlerewarddatalist.bytes"));
    private readonly Lazy<List<RTPvPChampCombinedRankingData>> leaguePlaces = new(() => Read<List<RTPvPChampCombinedRankingData>>(content,
        "rtpvpchampdatabin/rtpvpchamprankingdatalist.bytes"));
    private readonly Lazy<List<RTPvPChampCPUData>> leagueOpponents = new(() => Read<RTPvPChampCPUAsset.RTPvPChampCPUList>(content,
        "rtpvpchampdatabin/rtpvpchampcpu.bytes")[1]);

    public RTPvPChampCycleData LeagueCycle(uint id) => leagueCycles.Value.First(cycle => cycle.cycleId == id);

    public List<RtPvP2CampData> LeagueCampaigns => Own<RtPvP2CampData>("leaguecampaigns");
    /// <summary>The titles, lowest first.</summary>
    public List<RTPvPChampTitleData> LeagueTitles => leagueTitles.Value;

    public List<RTPvPChampTitleRewardData> LeagueTitleRewards(uint cycle) => leagueTitleRewards.Value.First(row => row.id == cycle).data;

    public List<RTPvPChampRankingData> LeaguePlaces(uint cycle) => leaguePlaces.Value.First(row => row.rankingId == cycle).rankingDatas;

    /// <summary>The computer's player with that number. Null if there is none.</summary>
    public RTPvPChampCPUData? LeagueOpponent(ulong id) => leagueOpponents.Value.Find(player => player.id == id);

    /// <summary>Returns the bonus for a cause: that of the highest band that was reached.</summary>
    public uint LeagueBonus(LeaguePoints points, LeagueCause cause, GameConfig.LeagueResultType outcome, uint reached) => leagueBonuses.Value
        .Where(row => row.pointType == (uint)points && row.bonusType == (uint)cause && row.resultType == (uint)outcome && row.segment <= reached)
        .MaxBy(static row => row.segment)?.bonusValue ?? 0;
}

/// <summary>What a league battle pays, with the numbers of its table.</summary>
internal enum LeaguePoints { Title = 1, Rank, Coin, Experience }

/// <summary>The reasons for which a league battle pays, with the numbers of its table.</summary>
internal enum LeagueCause { Outcome = 1, League, JoinedAttacks, Streak, Turn, Opponent, Luck }
