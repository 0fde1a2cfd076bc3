using static ExternalData;
using static TransitMode;

/// <summary>A team of three pairs, each with one unit in front and one behind. The fifth place is the helper's.</summary>
public class LocationListItem : TeamOfSix
{
    public UILabel deckNo, teamTotalHp, teamTotalCost, teamMaxCost;
    public SceneObject lockedTabs;
    public TabItemLocation tabItem;

    private LocationPageManager manager;

    public void SetItem(int deckIndex, LocationPageManager manager)
    {
        this.manager = manager;
        uint number = (uint)deckIndex + 1;
        int count = ed.getMissionTeamCount, cost = ed.GetMissionTeamCost(number), most = (int)ed.getMaxTeamCost;
        bool isCurrent = number == ed.getCurrentMissionTeamNo;
        deckNo.text = $"{ed.GetMissionTeamName(number)}/{count:#,0}";
        bool isLocked = LocationPageManager.isChangingPlaces;
        ShowArrows(count > 1 && !isLocked);
        lockedTabs.SetActive(isLocked);
        var charas = ed.GetTeamCharaDatas(number, LocationPageManager.isMission);
        for (int i = 0; i < itemUnits.Count; i++) itemUnits[i].SetState(i, charas.ElementAtOrDefault(i));
        tabItem.SetState(ed.tabItemTypeLocation);
        SetBadges(isCurrent);
        teamTotalHp.text = $"{ed.GetMissionTeamHP(number):#,0}";
        teamTotalCost.text = cost > most ? $"[ffff00]{cost:#,0}" : $"{cost:#,0}";
        teamMaxCost.text = $"{most:#,0}";
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickDeckLeftButton() => Turn(-1);
    public void OnClickDeckRightButton() => Turn(1);

    /// <summary>Plays the mission's story first, unless the player has switched stories off.</summary>
    [Offered]
    public void OnClickMissionStart()
    {
        if (ed.userInfo.isStoryPlay && ed.GetMissionInfo(ed.missionId) is { prologueEventId: >= 1 }) SceneManager.instance.Go(StoryPlayer_Top);
        else UIManager.instance.OnClickSelectMissionStageSolo();
    }

    public void OnClickParameterTab() => Show(TabItemTypeLocation.Parameter);
    public void OnClickBadySkillTab() => Show(TabItemTypeLocation.BadySkill);
    public void OnClickFieldSkillTab() => Show(TabItemTypeLocation.FieldSkill);

    private void Show(TabItemTypeLocation tab)
    {
        Play(SE_Type.SE_SELECT);
        ed.tabItemTypeLocation = tab;
        manager.SetTabsState();
    }
}
