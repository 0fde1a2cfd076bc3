using System.Collections;
using System.Globalization;
using Net;
using static GameConfig;
using static TransitMode;

/// <summary>The results of a league battle: experience, points and titles. After a friend battle, a rematch is possible.</summary>
public partial class LeagueResultPageManager : ManagerPageBase
{
    public Transform rootPageLeagueResultReward, rootPageLeagueResultRewardDetail, rootPageLeagueResultFriendBattle,
        rootPageLeagueResultFriendBattleFriendRequest,
        rootPageLeagueResultPlayerRankExp;

    /// <summary>Whether the player has already tapped the button to the next page.</summary>
    private bool isPlayerRankExpNext;
    /// <summary>Whether advice has been shown already. It is shown once after each defeat.</summary>
    private bool isAdvised;

    private static ExternalData.LeagueResultData result => ed.leagueResultData;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneLeagueResult);
    }

    /// <summary>Loads the friend list, since the rows of other players show whether they are friends.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        hasFriendList = false;
        nm.FriendList(answer => hasFriendList = NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code));
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(pageLeagueResultReward = new(this));
        pages.AddPage(new PageLeagueResultRewardDetail(this));
        pages.AddPage(new PageLeagueResultFriendRequestConfirm(this));
        pages.AddPage(pageLeagueFriendBattleResult = new(this));
        pages.AddPage(new PageLeagueFriendBattleResultFriendRequest(this));
        pages.AddPage(new PageLeagueResultPlayerRankExp(this));
        OpenScene(ed.isFriendBattle ? LeagueResult_FriendBattle : LeagueResult_Reward);
    }

    // ---- result -------------------------------------------------------------------------------------------------

    /// <summary>The points of the battle as the record of a win, whatever the result was.</summary>
    private static WinResultInfoData Settled => result.result switch
    {
        LeagueResultType.Win => ed.win_result_info ?? new(),
        LeagueResultType.Draw => (ed.draw_result_info ?? new()).AsVictory(),
        _ => (ed.lose_result_info ?? new()).AsVictory(),
    };

    /// <summary>Formats thousandths as a factor. Returns a dash for 0.</summary>
    public static string GetCampaignValueString(uint value) => value == 0 ? "-" : (value / 1000m).ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>Shows a campaign's factor, or hides the label's ribbon if there is no campaign.</summary>
    public static void SetCampaignLable(UILabel label, uint value)
    {
        label.transform.parent.sceneObject.SetActive(value != 0);
        if (value != 0) label.text = ed.GetLanguageData("campaign_30", GetCampaignValueString(value));
    }

    /// <summary>Returns what a campaign adds to a value.</summary>
    [Offered]
    public static int GetCampaignAffectedValue(uint source, uint campaign) => campaign == 0 ? 0 : (int)((campaign - 1000f) / 1000 * source);

    /// <param name="subValue">The part that the correction adds.</param>
    [Offered]
    public static void GetBonusValue(uint source, uint correction, out float value, out int subValue) =>
        (value, subValue) = correction == 0 ? (source, 0) : (correction / 1000f * source, (int)((correction - 1000f) / 1000 * source));

    /// <summary>Tells a player with the highest title whether they have a place in the final, or came too late for one.</summary>
    private static void TellOfFinal(UILabel label) => label.text = ed.GetLanguageData(ed.isCompleteJoinFinal ? "system_1174" : "system_1173");

    // ---- navigation ---------------------------------------------------------------------------------------------

    public void OnClickPlayerRankExpNextButton()
    {
        if (isPlayerRankExpNext) return;
        isPlayerRankExpNext = true;
        Play(SE_Type.SE_SELECT);
        sm.Go(ed.isCompleteLeagueTutorialBattle ? LeagueResult_Reward : LeagueResult_TutorialBattle);
    }

    /// <summary>Returns to the league, or goes home after a disconnection. After a defeat, advice may be shown first.</summary>
    public void OnClickRewardNextButton()
    {
        if (cm.IsOpenNotificationConfirmDialog()) return;
        if (result.isDisconect) GoHome();
        else if (TutorialManager.isInstance && TutorialManager.instance.isDescriptionPageActive) return;
        else if (result.result != LeagueResultType.Lose || isAdvised || !TutorialManager.isInstance || FindAdvice() is not { } advice) GoToHall();
        else
        {
            isAdvised = true;
            TutorialManager.instance.OpenDescriptionDialog(advice.id, GoToHall);
        }
        Play(SE_Type.SE_SELECT);
    }

    private static DescriptionDisplayData FindAdvice() => ed.descriptionDisplayDataList.Find(static description =>
        TutorialPageManager.IsOpenDescriptionState2(description, LeagueResult_ResultAdvice, false));

    /// <summary>Leaves the result of a friend battle.</summary>
    public void OnClickFriendBattleNextButton()
    {
        Play(SE_Type.SE_SELECT);
        if (result.isDisconect) GoHome();
        else GoToHall();
    }

    /// <summary>Goes home if the league has closed since the battle began.</summary>
    private static void GoToHall()
    {
        if (ed.getOpenLeagueCycleId != 0) um.OnClickLeague();
        else GoHome();
    }

    private static void GoHome() => sm.Go(Home_Home);
}
