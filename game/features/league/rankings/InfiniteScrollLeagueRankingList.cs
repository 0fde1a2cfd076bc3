using Net;
using static ExternalData;

/// <summary>The players of a league ranking.</summary>
public sealed class InfiniteScrollLeagueRankingList : InfiniteScrollCommonListBase<LeagueRankingInfo, LeagueRankingItem>
{
    private bool hasRankPoints;

    public void Initialize(IReadOnlyList<LeagueRankingInfo> players, bool hasRankPoints)
    {
        this.hasRankPoints = hasRankPoints;
        SetRecords(players, true);
    }

    protected override void ShowRecord(LeagueRankingItem row, LeagueRankingInfo player)
    {
        row.SetRankingItem(player, hasRankPoints);
        row.leagueRankingFrame.MarkOwn(player.playerId == ExternalData.instance.getPlayerId);
    }

    /// <summary>Scrolls to the player at a place, leaving one row visible above.</summary>
    public void SetViewRanking(uint place)
    {
        int index = itemDatas.ToList().FindIndex(player => player.rank == place);
        if (index > 0) SetIndexPos(index - 1);
        UpdateList();
    }
}

/// <summary>A player in a ranking. A tap shows the player's team.</summary>
public sealed class LeagueRankingItem : InfiniteScrollItemBase
{
    public UISprite rankSprite;
    public UILabel rankLabel, nameLabel, playerRankLabel, playerRankPointLabel, titlePointLabel, winLabel, loseLabel;
    /// <summary>Hidden outside the final, where no rank points are won.</summary>
    public SceneObject rankPointString;
    public UnitIconBase unitIcon;
    public LeagueLeaguePlate leaguePlate;
    public LeagueRankingFrame leagueRankingFrame;

    public FriendData friendData { get; private set; }

    private static TransitMode page => (TransitMode)ed.transitParamTo;

    public void SetRankingItem(LeagueRankingInfo player, bool hasRankPoints)
    {
        CharaData[] team = player.charas.Length > 0 ? player.charas : [new()];
        friendData = new FriendData().SetParamForLeagueRanking(player.playerId, player.playerRank, player.playerName, player.public_id,
            player.titleId, player.rank, player.rankPoint,
            player.frameId, team, ed.GetFriendData(player.playerId).favorite_flag);
        friendData.rtpvp2_frame_id = player.frameId; // shown in the window with the player's team, too
        rankSprite.spriteName = ed.GetRankingSpriteName(player.rank);
        rankLabel.text = player.rank switch { 0 => "-", <= 3 => "", _ => $"{player.rank:#,0}" }; // the first three have medals that show the number
        (nameLabel.text, playerRankLabel.text) = (player.playerName, $"{player.playerRank:#,0}");
        (titlePointLabel.text, playerRankPointLabel.text) = ($"{player.titlePoint:N0}", $"{player.rankPoint:N0}");
        (winLabel.text, loseLabel.text) = ($"{player.win:#,0}", $"{player.lose:#,0}");
        rankPointString.SetActive(hasRankPoints);
        playerRankPointLabel.sceneObject.SetActive(hasRankPoints);
        leaguePlate.SetLeaguePlate(player.titleId);
        leagueRankingFrame.SetFrame(player.frameId);
        if (team[0].chara_id != 0) unitIcon.EditUnitData(team[0]);
        else unitIcon.DisableIcon();
    }

    public void OnClickTeamDetail()
    {
        Play(SE_Type.SE_SELECT);
        var (player, from) = (friendData, page);
        NetworkManager.instance.Detail(player.player_id, answer =>
        {
            bool isStillThere = this != null && friendData == player && page == from; // the player may have left the page or scrolled the list
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code) && isStillThere)
                GetAbove<LeaguePageManager>().OpenRankingTeamDetailWindow(this, from);
        });
    }
}
