using static CommonManager;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>Starts a league battle. If that isn't possible, the button is grey and an icon on it explains why.</summary>
public sealed class LeagueConfirmButton : LanguageUtil
{
    private enum CautionType { None, TutorialAchievement, ViolateSpecialRule, NotCompleteJoinFinal, CompleteJoin_NotOpenFinal }

    /// <summary>Explanations of what the player has to do before the league opens, on its main page and elsewhere.</summary>
    private const int DESCRIPTIONEDITOR_LEAGUE_TOPNOTACHIEVED_ID = 58, DESCRIPTIONEDITOR_LEAGUE_BRIGADETEAMLOCKED_ID = 125;
    private const int BrokenRules = 119;

    public UIButton button;
    public UILabel streakLabel;
    public SceneObject streakObject, cautionButton;

    private CautionType cautionType;
    private bool? wasPossible;

    protected override void OnEnabled()
    {
        uint streak = ed.selectedLeagueWinningStreak;
        streakObject.SetActive(streak > 1);
        streakLabel.text = ed.GetLanguageData("common_name_734", streak);
        wasPossible = null;
        button.whyGrey = OnClickCautionButton;
        UpdateButton();
    }

    /// <summary>The season and the team can change at any time.</summary>
    protected override void OnFrame() => UpdateButton();

    private void UpdateButton()
    {
        bool isRepaired = ed.IsLeagueMaintenanceOnlyUseTeam();
        SetCautionButton(isRepaired ? CautionType.None : FindCaution());
        bool isPossible = !isRepaired && cautionType == CautionType.None;
        if (isPossible == wasPossible) return;
        wasPossible = button.isEnabled = isPossible;
        if (isRepaired) streakObject.SetActive(false);
    }

    private void SetCautionButton(CautionType caution)
    {
        cautionType = caution;
        cautionButton.SetActive(caution != CautionType.None);
    }

    private static CautionType FindCaution()
    {
        switch (ed.GetCurrentLeagueSeasonType(ed.getLeagueOpenData))
        {
            case SeasonType.Academy: return ed.isCompleteBeginnerAchievement ? CautionType.None : CautionType.TutorialAchievement;
            case SeasonType.Exhibition: return CautionType.None;
            case SeasonType.Final when !ed.isCompleteJoinFinal: return CautionType.NotCompleteJoinFinal;
            case SeasonType.Final when !ed.isOpenFinal: return CautionType.CompleteJoin_NotOpenFinal;
            default: return ed.IsViolateSpecialRules() ? CautionType.ViolateSpecialRule : CautionType.None;
        }
    }

    public void OnClickCautionButton()
    {
        var (page, open) = ((TransitMode)ed.transitParamTo, ed.getLeagueOpenData);
        switch (cautionType)
        {
            case CautionType.TutorialAchievement:
                Explain(page == TransitMode.League_TopNotAchieved ? DESCRIPTIONEDITOR_LEAGUE_TOPNOTACHIEVED_ID
                    : DESCRIPTIONEDITOR_LEAGUE_BRIGADETEAMLOCKED_ID, null);
                break;
            case CautionType.ViolateSpecialRule: Explain(BrokenRules,
                page == TransitMode.League_BrigadeTeam ? GetAbove<LeaguePageManager>().CheckAndPlayViolateAnim : null); break;
            case CautionType.NotCompleteJoinFinal: Tell(ConfirmDialogType.LeaguNotCompleteJoinFinal, open.ed_date_f.AddSeconds(1)); break;
            case CautionType.CompleteJoin_NotOpenFinal:
                Tell(ConfirmDialogType.LeaguNotOpenFinal, ed.GetGuerrillaOpenState(open.hours, TimeUtility.GetNow(), open.ed_date_f, out _));
                break;
        }
    }

    /// <summary>Says why the player can't play now, and when it will be possible.</summary>
    private static void Tell(ConfirmDialogType reason, DateTime next) =>
        CommonManager.instance.OpenConfirmDialog(reason, static close => close(), ed.GetLeagueMomentText(next));

    private static void Explain(int description, Action closed)
    {
        if (TutorialManager.isInstance) TutorialManager.instance.OpenDescriptionDialog(description, closed);
    }
}
