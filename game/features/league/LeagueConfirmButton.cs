using static CommonManager;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>Starts a league battle. If that isn't possible, the button is grey and an icon on it explains why.</summary>
public sealed class LeagueConfirmButton : LanguageUtil
{
    private enum Caution { None, Lessons, Rules, NotQualified, NotOpen }

    private const int LessonsInHall = 58, LessonsElsewhere = 125, BrokenRules = 119;

    public UIButton button;
    public UILabel streakLabel;
    public SceneObject streakObject, cautionButton;

    private Caution caution;
    private bool? wasPossible;

    protected override void OnEnabled()
    {
        uint streak = ed.selectedLeagueWinningStreak;
        streakObject.SetActive(streak > 1);
        streakLabel.text = ed.GetLanguageData("common_name_734", streak);
        wasPossible = null;
        button.whyGrey = OnClickCautionButton;
        OnFrame();
    }

    /// <summary>Checked in every frame, since the season and the team can change.</summary>
    protected override void OnFrame()
    {
        bool isRepaired = ed.IsLeagueMaintenanceOnlyUseTeam();
        caution = isRepaired ? Caution.None : FindCaution();
        bool isPossible = !isRepaired && caution == Caution.None;
        if (cautionButton.isActiveSelf != (caution != Caution.None)) cautionButton.SetActive(caution != Caution.None);
        if (isPossible == wasPossible) return;
        wasPossible = button.isEnabled = isPossible;
        if (isRepaired) streakObject.SetActive(false);
    }

    private static Caution FindCaution()
    {
        switch (ed.GetCurrentLeagueSeasonType(ed.getLeagueOpenData))
        {
            case SeasonType.Academy: return ed.isCompleteBeginnerAchievement ? Caution.None : Caution.Lessons;
            case SeasonType.Exhibition: return Caution.None;
            case SeasonType.Final when !ed.isCompleteJoinFinal: return Caution.NotQualified;
            case SeasonType.Final when !ed.isOpenFinal: return Caution.NotOpen;
            default: return ed.IsViolateSpecialRules() ? Caution.Rules : Caution.None;
        }
    }

    public void OnClickCautionButton()
    {
        var (page, open) = ((TransitMode)ed.transitParamTo, ed.getLeagueOpenData);
        switch (caution)
        {
            case Caution.Lessons: Explain(page == TransitMode.League_TopNotAchieved ? LessonsInHall : LessonsElsewhere, null); break;
            case Caution.Rules: Explain(BrokenRules,
                page == TransitMode.League_BrigadeTeam ? GetAbove<LeaguePageManager>().CheckAndPlayViolateAnim : null); break;
            case Caution.NotQualified: Tell(ConfirmDialogType.LeaguNotCompleteJoinFinal, open.ed_date_f.AddSeconds(1)); break;
            case Caution.NotOpen: Tell(ConfirmDialogType.LeaguNotOpenFinal, ed.GetGuerrillaOpenState(open.hours, TimeUtility.GetNow(), open.ed_date_f, out _)); break;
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
