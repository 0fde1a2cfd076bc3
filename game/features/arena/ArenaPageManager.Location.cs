using static TransitMode;

/// <summary>The arena's teams, and rearranging them.</summary>
public partial class ArenaPageManager
{
    [Serializable]
    public class DataPageArenaLocation
    {
        public ArenaLocationRollListAdviser rollListAdviser;
        public UIButton UnitPositionChangeButton, UnitPositionDecisionButton, UnitMemberAllChageButton;
        /// <summary>Covers everything else while a team is rearranged.</summary>
        public SceneObject positionChangeMask;
    }

    public DataPageArenaLocation dataPageArenaLocation = new();

    /// <summary>Whether units can be dragged to other places.</summary>
    public static bool isChangingPlaces => page == Arena_Location_Top_ChangePosition;

    private sealed class PageArenaLocation(ArenaPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageArenaLocation data = manager.dataPageArenaLocation;

        public override bool isOnTransitMode(TransitMode mode) => mode is Arena_Location or Arena_Location_Top_ChangePosition;

        public override void Start()
        {
            base.Start();
            ed.tabItemTypePvPLocation = ExternalData.TabItemTypePvPLocation.Parameter;
            data.UnitPositionChangeButton.sceneObject.SetActive(!isChangingPlaces);
            data.UnitMemberAllChageButton.sceneObject.SetActive(!isChangingPlaces);
            data.UnitPositionDecisionButton.sceneObject.SetActive(isChangingPlaces);
            data.positionChangeMask.SetActive(isChangingPlaces);
            data.rollListAdviser.ResetAllItems();
            manager.SetTabsState();
            if (ed.isMemberChangeConnectSkillAnimFlag) TellJoinedAttacks();
        }
    }

    /// <summary>All teams show the same tab.</summary>
    public void SetTabsState() => dataPageArenaLocation.rollListAdviser.Refresh();

    public static void TellJoinedAttacks()
    {
        if (CommonManager.isInstance && page is Arena_Location or Arena_Location_Top_ChangePosition) cm.PlayConnectSkillAnimPvPTeam();
    }

    public void OnClickUnitPositionChangeButton()
    {
        if (dataPageArenaLocation.rollListAdviser.isRollListStatic) return;
        Play(SE_Type.SE_SELECT);
        sm.Go(isChangingPlaces ? Arena_Location : Arena_Location_Top_ChangePosition);
    }

    public void OnClickUnitMemberAllChageButton()
    {
        if (dataPageArenaLocation.rollListAdviser.isRollListStatic) return;
        Play(SE_Type.SE_SELECT);
        um.OnClickUnitMemberAllChangeButton();
    }

    /// <summary>The leader's place can't be left empty.</summary>
    public override bool ChangePlaces(UnitIconBase unit, UnitIconBase place)
    {
        if (place.charaNo == 0 && ed.GetCharaNoPvPLocationId(unit.charaNo) == 1) return false;
        foreach (var icon in (UnitIconBase[])[unit, place]) ed.AddSelectCharaData(icon, int.Parse(icon.name));
        ed.ChangePvPTeamLocation();
        ed.ClearAllSelectCharaData();
        ed.isMemberChange = ed.isMemberChangeConnectSkillAnimFlag = true;
        dataPageArenaLocation.rollListAdviser.Refresh();
        TellJoinedAttacks();
        return true;
    }
}
