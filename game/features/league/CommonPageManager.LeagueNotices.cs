using Net;
using static TransitMode;

/// <summary>Tells the player what a new league cycle changes: the title, and the frame that was earned.</summary>
public partial class CommonPageManager
{
    /// <summary>The text is placed at the top, to leave room for the content below it.</summary>
    [Serializable]
    public abstract class DataPageLeagueNotice : CommonDialogSetting
    {
        private const int TextDepth = 66;

        public override void UpdateUI()
        {
            base.UpdateUI();
            bodyLabel.transform.localPosition = bodyLabel.transform.localPosition with { y = windowBg.height / 2 - TextDepth };
        }
    }

    [Serializable]
    public sealed class DataPageLeagueResetDialogWindow : DataPageLeagueNotice
    {
        public LeagueLeaguePlate leaguePlate;
    }

    [Serializable]
    public sealed class DataPageChangeFrameInfoWindow : DataPageLeagueNotice
    {
        public FriendListItem friendItem;
    }

    public Transform rootPageLeagueResetDialogWindow, rootPageChangeFrameInfoWindow;
    public DataPageLeagueResetDialogWindow dataPageLeagueResetDialogWindow = new();
    public DataPageChangeFrameInfoWindow dataPageChangeFrameInfoWindow = new();

    public PageLeagueResetDialogWindow pageLeagueResetDialogWindow { get; private set; }
    public PageChangeFrameInfoWindow pageChangeFrameInfoWindow { get; private set; }

    /// <summary>A notice with content between its text and its button.</summary>
    public abstract class LeagueNoticePage(CommonPageManager manager, Transform root, TransitMode own, CommonDialogSetting dialog)
        : DialogPage(manager, root, own, dialog)
    {
        protected void Open(string title, string body, string button, Action closed, bool useTitleBox = false)
        {
            dialog.SetState(ed.GetLanguageData(title), body, ed.GetLanguageData(button), FreeBackKey(close =>
            {
                close();
                closed();
            }), useTitleBox);
            Open(isScroll: false, closesPage: false);
            backKey = _ => OnClickYes();
        }
    }

    public sealed class PageLeagueResetDialogWindow(CommonPageManager manager, Transform root)
        : LeagueNoticePage(manager, root, Common_LeagueResetDialogWindow, manager.dataPageLeagueResetDialogWindow)
    {
        public void Open(uint titleId, Action closed)
        {
            manager.dataPageLeagueResetDialogWindow.leaguePlate.SetLeaguePlate(titleId);
            Open("system_875", ed.GetLanguageData("system_876"), "common_name_449", closed, useTitleBox: true);
        }
    }

    public sealed class PageChangeFrameInfoWindow(CommonPageManager manager, Transform root)
        : LeagueNoticePage(manager, root, Common_ChangeFrameInfoWindow, manager.dataPageChangeFrameInfoWindow)
    {
        public void Open(RtPvP2FrameInfoData frame, Action closed)
        {
            manager.dataPageChangeFrameInfoWindow.friendItem.SetChangeFrameState(new FriendData(ed.getPlayerName,
                ed.getCurrentTeamLeaderData) { rtpvp2_frame_id = frame.frame_id });
            string name = GameConfig.leagueRankingFrameNameList.GetValueOrDefault(frame.frame_id, GameConfig.leagueRankingFrameNameList[0]);
            Open("", ed.GetLanguageData("system_880", frame.ranking == 0 ? "-" : $"{frame.ranking:#,0}",
                ed.GetLanguageData(name)), "common_name_372", closed);
        }
    }
}
