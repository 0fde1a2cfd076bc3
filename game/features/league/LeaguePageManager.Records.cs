using static TransitMode;

/// <summary>The battles that the player has fought, and his past seasons.</summary>
public partial class LeaguePageManager
{
    private PageLeagueRecordMatching pageLeagueRecordMatching;
    private PageLeagueFriendBattleRecordMatching pageLeagueFriendBattleRecordMatching;

    private sealed class PageLeagueRecordHeader(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRecordHeader)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_RecordMatching or League_FriendBattleRecordMatching or League_RecordSeason or League_TeamDetailFriendList
                or League_TeamDetailFriendListFriendBattle or League_FriendRequestConfirm;
    }

    private sealed class PageLeagueRecordMatching(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRecordMatching)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is League_RecordMatching or League_TeamDetailFriendList or League_FriendRequestConfirm;
    }

    private sealed class PageLeagueFriendBattleRecordMatching(LeaguePageManager manager)
        : PageLeagueScrollBase(manager, manager.rootPageLeagueFriendBattleRecordMatching)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_FriendBattleRecordMatching or League_TeamDetailFriendListFriendBattle or League_FriendRequestConfirm;
    }

    private sealed class PageLeagueRecordSeason(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRecordSeason)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == League_RecordSeason;
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeagueRecordHeader_RecordMatching()
    {
        PlaySelect();
        OpenLeagueRecordMatching();
    }

    public void OnClickLeagueRecordHeader_FriendBattleRecordMatching()
    {
        PlaySelect();
        OpenLeagueFriendBattleRecordMatching();
    }

    public void OnClickLeagueRecordHeader_PastRecord()
    {
        PlaySelect();
        if (CheckLeagueOnButton(League_RecordSeason)) nm.RtPvP2LogPast(Then(OpenLeaguePastRecord));
    }

    /// <summary>Asks the server only if no battle is known.</summary>
    public void OpenLeagueRecordMatching()
    {
        if (!CheckLeagueOnButton(League_RecordMatching)) return;
        if (ed.leagueRecordMatchingInfos.Count > 0) Open(League_RecordMatching);
        else nm.RtPvP2LogCurrent(ed.selectedCycleId, Then(static () =>
        {
            ed.ConvertLeagueRecordMatchingInfos();
            Open(League_RecordMatching);
        }));
    }

    public void OpenLeagueFriendBattleRecordMatching()
    {
        if (!CheckLeagueOnButton(League_FriendBattleRecordMatching)) return;
        if (ed.leagueFriendBattleRecordMatchingInfos.Count > 0) Open(League_FriendBattleRecordMatching);
        else nm.RtPvP2PracticeLogCurrent(Then(static () =>
        {
            ed.ConvertLeagueFriendBattleRecordMatchingInfos();
            Open(League_FriendBattleRecordMatching);
        }));
    }

    public void OpenLeaguePastRecord() => OpenIfOther(League_RecordSeason);

    // ---- somebody whom the player would like to meet again ------------------------------------------------------

    private FriendListItem askedRow;

    public void OpenFriendRequestConfirmWindow(FriendListItem row)
    {
        askedRow = row;
        Open(League_FriendRequestConfirm);
    }

    private void AskOpponent() => FriendPageManager.AskOpponent(askedRow, status =>
    {
        if (status is null or StatusCode.OK) Open(League_RecordMatching);
        else ResetLeagueRecordMatching();
    });

    public void ResetLeagueRecordMatching()
    {
        pageLeagueRecordMatching.ReopenPage();
        Open(League_RecordMatching);
    }

    public void ResetLeagueFriendBattleRecordMatching()
    {
        pageLeagueFriendBattleRecordMatching.ReopenPage();
        Open(League_FriendBattleRecordMatching);
    }
}
