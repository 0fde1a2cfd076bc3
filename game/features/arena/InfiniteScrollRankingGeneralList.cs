using Net;

/// <summary>Players in the order of their places.</summary>
public sealed class InfiniteScrollRankingGeneralList : InfiniteScrollCommonListBase<KeyValuePair<string, PvPRankingData>, RankingGeneralItem>
{
    public void Initialize(OrderedDictionary<string, PvPRankingData> ranking, bool isNew) => SetRecords([.. ranking], isNew);

    protected override void ShowRecord(RankingGeneralItem row, KeyValuePair<string, PvPRankingData> player) =>
        row.SetItem(player.Value, player.Key == $"{ed.getPlayerId}");
}

/// <summary>A player in a ranking. A tap shows the player's team.</summary>
public sealed class RankingGeneralItem : InfiniteScrollItemBase
{
    private static readonly string[] Medals = ["pvp_ranking_number_bg", "pvp_ranking_number_1st_bg", "pvp_ranking_number_2nd_bg", "pvp_ranking_number_3rd_bg"];

    public UISprite rankingSprite;
    public UILabel rankingValueLabel, nameValueLabel, rankValueLabel, pointValueLabel, recordWinValueLabel, recordLoseValueLabel;
    public UnitIconBase leaderUnitIcon;
    public LeagueRankingFrame leagueRankingFrame;

    private PvPRankingData player;

    public void SetItem(PvPRankingData player, bool isOwn)
    {
        this.player = player;
        bool hasMedal = player.ranking is > 0 and <= 3;
        rankingSprite.spriteName = Medals[hasMedal ? player.ranking : 0];
        rankingValueLabel.text = hasMedal ? "" : ed.GetPlaceText((long)player.ranking);
        (nameValueLabel.text, rankValueLabel.text, pointValueLabel.text) = (player.player_name, $"{player.player_rank:#,0}", $"{player.pvp_point:N0}");
        (recordWinValueLabel.text, recordLoseValueLabel.text) = ($"{player.win_count:#,0}", $"{player.lose_count:#,0}");
        if (player.u_chara?.Values.FirstOrDefault() is { } leader) leaderUnitIcon.EditUnitData(new CharaData(leader));
        else leaderUnitIcon.DisableIcon();
        leagueRankingFrame.SetFrame(player.rtpvp2_frame_id);
        leagueRankingFrame.MarkOwn(isOwn);
    }

    public void OnClickOpponentTeamConfimationButton()
    {
        if (player.u_chara is { Count: > 0 }) GetAbove<ArenaPageManager>().OpenOpponentTeamConfimation(player);
    }
}
