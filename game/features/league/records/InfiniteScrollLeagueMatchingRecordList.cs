using Net;
using static ExternalData;
using static TransitMode;

/// <summary>The player's last ranked or friend battles.</summary>
public sealed class InfiniteScrollLeagueMatchingRecordList
    : InfiniteScrollCommonListBase<LeagueFriendBattleRecordMatchingInfo, InfiniteScrollLeagueMatchingRecordListItem>
{
    public void Initialize(IReadOnlyList<LeagueFriendBattleRecordMatchingInfo> records) => SetRecords(records, false);

    protected override void ShowRecord(InfiniteScrollLeagueMatchingRecordListItem row, LeagueFriendBattleRecordMatchingInfo record) =>
        row.SetMatchingRecordItem(record);
}

/// <summary>An opponent's row. A tap shows the opponent's details.</summary>
public sealed class InfiniteScrollLeagueMatchingRecordListItem : InfiniteScrollItemBase
{
    public LeagueMatchingRecordItem leagueMatchingRecordItem;
    public SceneObject teamButton;

    private FriendData opponent;

    public void SetMatchingRecordItem(LeagueFriendBattleRecordMatchingInfo record)
    {
        opponent = record.ToFriendData();
        teamButton.SetActive(true);
        leagueMatchingRecordItem.SetMatchingRecordItem(record);
    }

    public void SetMatchingRecordItem(FriendData opponent, FriendListType list, uint titlePoints)
    {
        this.opponent = opponent;
        teamButton.SetActive(false);
        leagueMatchingRecordItem.SetMatchingRecordItem(opponent, list, titlePoints);
    }

    public void OnClickFriendListItem()
    {
        uint from = ed.transitParamTo;
        NetworkManager.instance.Detail(opponent.player_id, answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code) || ed.transitParamTo != from) return;
            if (((NetworkManager.ResDetail)answer).player_detail_list?.GetValueOrDefault($"{opponent.player_id}") is not { } detail) return;
            if (IsCPUData(opponent.player_id)) CompleteComputer(detail);
            ed.resultOpponentFriendData = new FriendData(detail);
            (ed.selectPlayerId, ed.selectFriendData) = (opponent.player_id, ed.resultOpponentFriendData);
            ed.friendListType = FriendListType.LeagueRecordMatching;
            SceneManager.instance.Go(Friend_Detail);
        });
    }

    public void OnClickTeamDetail()
    {
        Play(SE_Type.SE_SELECT);
        GetAbove<LeaguePageManager>().OpenFriendListTeamDetailWindow(leagueMatchingRecordItem.friendListItem, (TransitMode)ed.transitParamTo);
    }

    /// <summary>Adds the training values of a computer opponent's leader, which the server doesn't store.</summary>
    private void CompleteComputer(PlayerData detail)
    {
        var leader = opponent.GetCharaData();
        detail.exlimit_count = ed.GetExLimitCountFromLevel(detail);
        (detail.plus_s, detail.plus_a, detail.plus_sp, detail.ability_count) = (leader.plus_s, leader.plus_a, leader.plus_sp, leader.ability_count);
    }
}
