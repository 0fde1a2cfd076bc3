using static ExternalData;
using static TransitMode;

/// <summary>A team: three pairs, each with one in front and one behind. The fifth place is the helper's.</summary>
public class LocationListItem : LanguageUtil
{
    private const string TabOn = "tarnwold_tab_on", TabOff = "tarnwold_tab_off";
    private static readonly int[] Front = [0, 2, 4];

    public UILabel deckNo, teamTotalHp, teamTotalCost, teamMaxCost;
    public SceneObject LeftButton, RightButton;
    public LocationConnectSkillWindowHeader connectSkillWindow;
    /// <summary>In the order of <see cref="TabItemTypeLocation"/>.</summary>
    public List<UISprite> tabs = [];
    public List<LocationListItemUnit> itemUnits = [];

    private LocationPageManager manager;

    public void SetItem(int deckIndex, LocationPageManager manager)
    {
        this.manager = manager;
        uint number = (uint)deckIndex + 1;
        int count = ed.getMissionTeamCount, cost = ed.GetMissionTeamCost(number), most = (int)ed.getMaxTeamCost;
        bool isCurrent = number == ed.getCurrentMissionTeamNo;
        deckNo.text = $"{ed.GetMissionTeamName(number)}/{count}";
        LeftButton.SetActive(count > 1);
        RightButton.SetActive(count > 1);
        var charas = ed.GetTeamCharaDatas(number, LocationPageManager.isMission);
        for (int i = 0; i < itemUnits.Count; i++)
        {
            itemUnits[i].SetState(i, charas.ElementAtOrDefault(i));
            itemUnits[i].SetTabItem(ed.tabItemTypeLocation);
        }
        SetBadges(isCurrent);
        teamTotalHp.text = $"{ed.GetMissionTeamHP(number):#,0}";
        teamTotalCost.text = cost > most ? $"[ffff00]{cost}" : $"{cost}";
        teamMaxCost.text = $"{most}";
        for (int i = 0; i < tabs.Count; i++) tabs[i].spriteName = i == (int)ed.tabItemTypeLocation ? TabOn : TabOff;
    }

    /// <summary>In the current team: who is worth more here, and who joins the attacks of the others in front.</summary>
    private void SetBadges(bool isCurrent)
    {
        var front = Array.ConvertAll(Front, place => itemUnits[place].unit);
        for (int i = 0; i < itemUnits.Count; i++)
        {
            var cell = itemUnits[i];
            if (cell.unit == null) continue;
            cell.unitIcon.SetTokkouIcon(isCurrent && !cell.isHelper && ed.IsTokkouChara(cell.unit.id, LocationPageManager.isMission));
            cell.unitIcon.SetCSkillIcon(isCurrent && Front.Contains(i) && Joins(cell.unit, [.. front.Where(other => other != cell.unit)]));
            cell.unitIcon.StartSwitchAnimation();
        }
    }

    public static bool Joins(Unit unit, Unit[] others) => others.Length == 2 && !others.Contains(null) &&
        unit.connectSkills.Any(skill => skill != 0 && ed.ConnectSkillMatch(skill, others).Length > 0);

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickDeckLeftButton() => Turn(-1);
    public void OnClickDeckRightButton() => Turn(1);

    public void OnClickParameterTab() => Show(TabItemTypeLocation.Parameter);
    public void OnClickBadySkillTab() => Show(TabItemTypeLocation.BadySkill);
    public void OnClickFieldSkillTab() => Show(TabItemTypeLocation.FieldSkill);

    /// <summary>Whose skills wake beside whom.</summary>
    public void OnClickConnectSkillButton()
    {
        PlaySelect();
        if (CommonManager.isInstance) CommonManager.instance.OpenNested1Window(connectSkillWindow, 700, 840, "system_850").SetHeader(itemUnits.ConvertAll(static cell => cell.chara));
    }

    private void Turn(int direction)
    {
        PlaySelect();
        manager.rollListAdviser.Turn(direction);
    }

    private void Show(TabItemTypeLocation tab)
    {
        PlaySelect();
        ed.tabItemTypeLocation = tab;
        manager.SetTabsState();
    }

    private static void PlaySelect() => AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);

    public IReadOnlyList<Transform> places => itemUnits.ConvertAll(static cell => cell.unitIconAnchor);
}
