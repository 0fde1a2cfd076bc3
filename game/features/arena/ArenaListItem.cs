using Net;
using static ExternalData;

/// <summary>An arena team of three with its values: one of the player's own, or one from a ranking.</summary>
public sealed class ArenaListItem : ArenaTeamRow
{
    public UILabel totalHp;
    public SceneObject TeamNumberAnchor;
    public LocationConnectSkillWindowHeader connectSkillWindow;
    public TabItemPvP tabItem;
    public List<LocationListItemUnit> itemUnits = [];

    public IReadOnlyList<Transform> places => itemUnits.ConvertAll(static cell => cell.unitIconAnchor);

    public override void SetDeckMembers(int number)
    {
        base.SetDeckMembers(number);
        Show(ed.GetPvPTeamCharaDatas((uint)number), ed.GetPvPTeamTotalHp((uint)number), true);
        SetBadges(number == ed.getCurrentPvPTeamNo);
    }

    public void SetOpponentDeckMembers(IEnumerable<CharaUnitData> team)
    {
        var members = team.Select(static unit => new CharaData(unit)).ToList();
        TeamNumberAnchor.SetActive(false);
        LeftButton.SetActive(false);
        RightButton.SetActive(false);
        Show(members, ed.GetPvPOpponentTeamTotalHp(members), false);
    }

    private void Show(List<CharaData> members, uint hp, bool isOwn)
    {
        totalHp.text = $"{hp:#,0}";
        for (int i = 0; i < itemUnits.Count; i++) itemUnits[i].SetUnitIconData(i + 1, members.ElementAtOrDefault(i), isOwn);
        UpdateTabType();
    }

    private void UpdateTabType() => tabItem.SetState(ed.tabItemTypePvPLocation);

    /// <summary>In the current team, marks units that have a bonus here, and those with an active bond.</summary>
    private void SetBadges(bool isCurrent)
    {
        foreach (var cell in itemUnits)
        {
            if (cell.unit == null) continue;
            var others = itemUnits.Where(other => other != cell).Select(static other => other.unit).ToArray();
            cell.unitIcon.SetTokkouIcon(isCurrent && ed.IsTokkouChara(cell.unit.id, true));
            cell.unitIcon.SetCSkillIcon(isCurrent && TeamOfSix.Joins(cell.unit, others));
            cell.unitIcon.StartSwitchAnimation();
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickParameterTab() => Choose(TabItemTypePvPLocation.Parameter);
    public void OnClickFieldSkillTab() => Choose(TabItemTypePvPLocation.FieldSkill);

    private void Choose(TabItemTypePvPLocation tab)
    {
        Play(SE_Type.SE_SELECT);
        ed.tabItemTypePvPLocation = tab;
        UpdateTabType();
        GetAbove<ArenaPageManager>().SetTabsState();
    }

    /// <summary>Shows which members activate each other's bonds.</summary>
    public void OnClickConnectSkillButton()
    {
        Play(SE_Type.SE_SELECT);
        if (CommonManager.isInstance) CommonManager.instance.OpenNested1Window(connectSkillWindow, 700, 840, "system_850")
            .SetHeader(itemUnits.ConvertAll(static cell => cell.chara));
    }
}
