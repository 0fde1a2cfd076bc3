/// <summary>A league team of six: three in front, and one behind each of them.</summary>
public sealed class LeagueBrigadeListItem : LanguageUtil
{
    private static readonly int[] Front = [0, 2, 4];

    public UILabel teamNoLabel, teamTotalHpLabel;
    public SceneObject LeftButton, RightButton;
    public LocationConnectSkillWindowHeader connectSkillWindow;
    public List<LeagueBrigadeListItemUnit> itemUnits = [];

    private int number;

    public IReadOnlyList<Transform> places => itemUnits.ConvertAll(static cell => cell.unitIconAnchor);

    /// <param name="team">From 0.</param>
    public void SetItem(int team)
    {
        number = team + 1;
        int count = ed.leagueTeamCount;
        teamNoLabel.text = $"{ed.GetLeagueTeamName(number)}{ed.GetLanguageData("comnon_name_464")}{count}";
        teamTotalHpLabel.text = $"{ed.GetLeagueTeamHP(number):#,0}";
        LeftButton.SetActive(count > 1);
        RightButton.SetActive(count > 1);
        var members = ed.GetLeagueTeamCharaDatas(number);
        for (int i = 0; i < itemUnits.Count; i++)
        {
            itemUnits[i].SetMember(i + 1, members.ElementAtOrDefault(i), true);
            itemUnits[i].SetTabItem(ExternalData.TabItemTypeLocation.Parameter);
        }
        SetBadges(number == ed.currentLeagueTeamNo);
    }

    /// <summary>In the current team: who is worth more here, and who joins the attacks of the others in front.</summary>
    private void SetBadges(bool isCurrent)
    {
        var front = Array.ConvertAll(Front, place => itemUnits[place].unit);
        for (int i = 0; i < itemUnits.Count; i++)
        {
            var cell = itemUnits[i];
            if (cell.unit == null) continue;
            cell.unitIcon.SetTokkouIcon(isCurrent && ed.IsTokkouChara(cell.unit.id, true));
            cell.unitIcon.SetCSkillIcon(isCurrent && Front.Contains(i) && LocationListItem.Joins(cell.unit, [.. front.Where(other => other != cell.unit)]));
            cell.unitIcon.StartSwitchAnimation();
        }
    }

    /// <summary>Marks those who break a rule of the season, or nobody.</summary>
    public void ShowViolation(bool isOn)
    {
        foreach (var cell in itemUnits) cell.ShowViolation(isOn && number == ed.currentLeagueTeamNo);
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickTeamLeftButton() => Turn(-1);
    public void OnClickTeamRightButton() => Turn(1);

    private void Turn(int direction)
    {
        var teams = GetAbove<LeagueBrigadeRollListAdviser>();
        if (teams.isRollListStatic) return;
        PlaySelect();
        teams.Turn(direction);
    }

    /// <summary>Whose skills wake beside whom.</summary>
    public void OnClickConnectSkillButton()
    {
        PlaySelect();
        CommonManager.instance.OpenNested1Window(connectSkillWindow, 700, 840, "system_850").SetHeader(itemUnits.ConvertAll(static cell => cell.chara));
    }

    private static void PlaySelect() => AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
}
