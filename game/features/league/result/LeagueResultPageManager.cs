using System.Collections;
using System.Globalization;
using Net;
using static GameConfig;
using static TransitMode;

/// <summary>What a league battle has brought: experience, points and titles. After a friend battle another one can follow.</summary>
public partial class LeagueResultPageManager : ManagerPageBase
{
    public Transform rootPageLeagueResultReward, rootPageLeagueResultRewardDetail, rootPageLeagueResultFriendBattle,
        rootPageLeagueResultFriendBattleFriendRequest,
        rootPageLeagueResultPlayerRankExp;

    /// <summary>The page after the experience has been asked for.</summary>
    private bool isPlayerRankExpNext;
    /// <summary>One piece of advice for each defeat is enough.</summary>
    private bool isAdvised;

    private static ExternalData.LeagueResultData result => ed.leagueResultData;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneLeagueResult);
    }

    /// <summary>The rows of other players tell whether they are friends.</summary>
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
        pages.AddPage(new PlainPage(this, null, AskOpponent, LeagueResult_FriendRequestConfirm));
        pages.AddPage(pageLeagueFriendBattleResult = new(this));
        pages.AddPage(new PageLeagueFriendBattleResultFriendRequest(this));
        pages.AddPage(new PageLeagueResultPlayerRankExp(this));
        OpenScene(ed.isFriendBattle ? LeagueResult_FriendBattle : LeagueResult_Reward);
    }

    // ---- the outcome --------------------------------------------------------------------------------------------

    /// <summary>The points of the battle, however it ended, in the form that a victory has.</summary>
    private static WinResultInfoData Settled => result.result switch
    {
        LeagueResultType.Win => ed.win_result_info ?? new(),
        LeagueResultType.Draw => (ed.draw_result_info ?? new()).AsVictory(),
        _ => (ed.lose_result_info ?? new()).AsVictory(),
    };

    /// <summary>Thousandths as a factor; a dash for none.</summary>
    public static string GetCampaignValueString(uint value) => value == 0 ? "-" : (value / 1000m).ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>The label lies on a ribbon, which only a campaign shows.</summary>
    public static void SetCampaignLable(UILabel label, uint value)
    {
        label.transform.parent.sceneObject.SetActive(value != 0);
        if (value != 0) label.text = ed.GetLanguageData("campaign_30", GetCampaignValueString(value));
    }

    /// <summary>What a campaign adds.</summary>
    [Offered]
    public static int GetCampaignAffectedValue(uint source, uint campaign) => campaign == 0 ? 0 : (int)((campaign - 1000f) / 1000 * source);

    /// <param name="subValue">What of it the correction adds.</param>
    [Offered]
    public static void GetBonusValue(uint source, uint correction, out float value, out int subValue) =>
        (value, subValue) = correction == 0 ? (source, 0) : (correction / 1000f * source, (int)((correction - 1000f) / 1000 * source));

    /// <summary>Who can't win any more title points has a place in the final, or has come too late for one.</summary>
    private static void TellOfFinal(UILabel label) => label.text = ed.GetLanguageData(ed.isCompleteJoinFinal ? "system_1174" : "system_1173");

    // ---- from page to page --------------------------------------------------------------------------------------

    public void OnClickPlayerRankExpNextButton()
    {
        if (isPlayerRankExpNext) return;
        isPlayerRankExpNext = true;
        Play(SE_Type.SE_SELECT);
        sm.Go(ed.isCompleteLeagueTutorialBattle ? LeagueResult_Reward : LeagueResult_TutorialBattle);
    }

    /// <summary>Back into the league. Who was cut off goes home, and who has lost may read some advice first.</summary>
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
        TutorialPageManager.IsOpenDescriptionState(description, LeagueResult_ResultAdvice, false));

    /// <summary>After a friend battle.</summary>
    public void OnClickFriendBattleNextButton()
    {
        Play(SE_Type.SE_SELECT);
        if (result.isDisconect) GoHome();
        else GoToHall();
    }

    /// <summary>It may have closed since the battle began.</summary>
    private static void GoToHall()
    {
        if (ed.getOpenLeagueCycleId != 0) um.OnClickLeague();
        else GoHome();
    }

    private static void GoHome() => sm.Go(Home_Home);
}
