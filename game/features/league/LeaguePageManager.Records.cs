using static CommonButtonSetting;
using static ExternalData;
using static TransitMode;

/// <summary>The player's battles and past cycles.</summary>
public partial class LeaguePageManager
{
    [Serializable]
    public class DataPageLeagueRecordHeader
    {
        public CommonButtonSetting recordMatchingButton, friendBattleRecordMatchingButton, recordPastButton;
    }

    /// <summary>A list of ranked or friend battles, with their totals.</summary>
    [Serializable]
    public class DataPageLeagueMatchingRecord
    {
        public InfiniteScrollLeagueMatchingRecordList scrollList;
        public UILabel battleCountLabel, winCountLabel, loseCountLabel;

        public void Show(IReadOnlyList<LeagueFriendBattleRecordMatchingInfo> battles, uint all, uint won, uint lost)
        {
            scrollList.Initialize(battles);
            (battleCountLabel.text, winCountLabel.text, loseCountLabel.text) = ($"{all:#,0}", $"{won:#,0}", $"{lost:#,0}");
        }
    }

    public DataPageLeagueRecordHeader dataPageLeagueRecordHeader = new();
    public DataPageLeagueMatchingRecord dataPageLeagueMatchingRecord = new(), dataPageLeagueFriendBattleMatchingRecord = new();

    private PageLeagueRecordMatching pageLeagueRecordMatching;
    private PageLeagueFriendBattleRecordMatching pageLeagueFriendBattleRecordMatching;

    private sealed class PageLeagueRecordHeader(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueRecordHeader)
    {
        private readonly DataPageLeagueRecordHeader data = manager.dataPageLeagueRecordHeader;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_RecordMatching or League_FriendBattleRecordMatching or League_RecordSeason or League_TeamDetailFriendList
                or League_TeamDetailFriendListFriendBattle or League_FriendRequestConfirm;

        public override void Start()
        {
            base.Start();
            bool isList = page is League_RecordMatching or League_FriendBattleRecordMatching or League_RecordSeason;
            if (isList) SetLeagueRecordHeader(); // otherwise a window is shown over one of them
        }

        private void SetLeagueRecordHeader()
        {
            Light(data.recordMatchingButton, ButtonType.orange, League_RecordMatching);
            Light(data.friendBattleRecordMatchingButton, ButtonType.yellowGreen, League_FriendBattleRecordMatching);
            Light(data.recordPastButton, ButtonType.orange, League_RecordSeason);

            static void Light(CommonButtonSetting tab, ButtonType color, TransitMode list) =>
                tab.SetButtonType(page == list ? color : ButtonType.blueGray, page == list);
        }
    }

    private sealed class PageLeagueRecordMatching(LeaguePageManager manager) : PageLeagueScrollBase(manager, manager.rootPageLeagueRecordMatching)
    {
        private readonly DataPageLeagueMatchingRecord data = manager.dataPageLeagueMatchingRecord;

        public override bool isOnTransitMode(TransitMode mode) => mode is League_RecordMatching or League_TeamDetailFriendList or League_FriendRequestConfirm;

        public override void Start()
        {
            base.Start();
            AskForFriends();
        }

        public override void SetPage() =>
            data.Show(ed.leagueRecordMatchingInfos, ed.selectedLeagueTotalMatchCount, ed.selectedLeagueWinCount, ed.selectedLeagueLoseCount);
    }

    private sealed class PageLeagueFriendBattleRecordMatching(LeaguePageManager manager)
        : PageLeagueScrollBase(manager, manager.rootPageLeagueFriendBattleRecordMatching)
    {
        private readonly DataPageLeagueMatchingRecord data = manager.dataPageLeagueFriendBattleMatchingRecord;

        public override bool isOnTransitMode(TransitMode mode) => mode is League_FriendBattleRecordMatching or League_TeamDetailFriendListFriendBattle;

        public override void Start()
        {
            base.Start();
            AskForFriends();
        }

        public override void SetPage() => data.Show(ed.leagueFriendBattleRecordMatchingInfos, ed.selectedLeagueFriendBattleTotalMatchCount,
            ed.selectedLeagueFriendBattleWinCount, ed.selectedLeagueFriendBattleLoseCount);
    }

    /// <summary>Loads the friend list, since the details of a player show whether they are a friend.</summary>
    private static void AskForFriends() => nm.FriendList(static answer => NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code));

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeagueRecordHeader_RecordMatching() => OpenLeagueRecordMatching();

    public void OnClickLeagueRecordHeader_FriendBattleRecordMatching() => OpenLeagueFriendBattleRecordMatching();

    public void OnClickLeagueRecordHeader_PastRecord()
    {
        if (CheckLeagueOnButton(League_RecordSeason)) nm.RtPvP2LogPast(Then(OpenLeaguePastRecord));
    }

    /// <summary>Asks the server only if no battles are loaded yet.</summary>
    public void OpenLeagueRecordMatching()
    {
        if (!CheckLeagueOnButton(League_RecordMatching)) return;
        if (ed.leagueRecordMatchingInfos.Count > 0) sm.Go(League_RecordMatching);
        else nm.RtPvP2LogCurrent(ed.selectedCycleId, Then(static () =>
        {
            ed.ConvertLeagueRecordMatchingInfos();
            sm.Go(League_RecordMatching);
        }));
    }

    public void OpenLeagueFriendBattleRecordMatching()
    {
        if (!CheckLeagueOnButton(League_FriendBattleRecordMatching)) return;
        if (ed.leagueFriendBattleRecordMatchingInfos.Count > 0) sm.Go(League_FriendBattleRecordMatching);
        else nm.RtPvP2PracticeLogCurrent(Then(static () =>
        {
            ed.ConvertLeagueFriendBattleRecordMatchingInfos();
            sm.Go(League_FriendBattleRecordMatching);
        }));
    }

    public void OpenLeaguePastRecord() => OpenIfOther(League_RecordSeason);

    // ---- friend requests to opponents ---------------------------------------------------------------------------

    private FriendListItem askedRow;

    public void OpenFriendRequestConfirmWindow(FriendListItem row)
    {
        askedRow = row;
        sm.Go(League_FriendRequestConfirm);
    }

    private sealed class PageLeagueFriendRequestConfirm(LeaguePageManager manager) : PlainPage(manager, null, League_FriendRequestConfirm, () =>
    {
        if (manager.askedRow == null) sm.Go(League_RecordMatching);
        else FriendPageManager.AskOpponent(manager.askedRow, status =>
        {
            if (status is null or StatusCode.OK) sm.Go(League_RecordMatching);
            else manager.ResetLeagueRecordMatching();
        });
    });

    public void ResetLeagueRecordMatching()
    {
        pageLeagueRecordMatching.ReopenPage();
        sm.Go(League_RecordMatching);
    }

    [Offered]
    public void ResetLeagueFriendBattleRecordMatching()
    {
        pageLeagueFriendBattleRecordMatching.ReopenPage();
        sm.Go(League_FriendBattleRecordMatching);
    }
}
