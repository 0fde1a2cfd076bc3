using static TransitMode;

/// <summary>Rearranges a team by dragging its units.</summary>
public partial class LocationPageManager
{
    /// <summary>The difference between a team page and the page for rearranging that team, the same for all play modes.</summary>
    private const int ChangingPlaces = Location_Top_ChangePosition - Location_Top;

    public void OnClickUnitPositionChangeButton()
    {
        if (rollListAdviser.isRollListStatic) return;
        Play(SE_Type.SE_SELECT);
        sm.Go(page switch
        {
            Location_BattleSkip_LocationTop => Location_BattleSkip_ChangePosition,
            Location_BattleSkip_ChangePosition => Location_BattleSkip_LocationTop,
            >= Location_Top_ChangePosition => page - ChangingPlaces,
            _ => page + ChangingPlaces,
        });
    }

    public void OnClickUnitMemberAllChangeButton()
    {
        if (rollListAdviser.isRollListStatic) return;
        Play(SE_Type.SE_SELECT);
        um.OnClickUnitMemberAllChangeButton();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (isChangingPlaces) CarriedUnit.UpdateSelectedUnitIcon(() => rollListAdviser.centerRow.places);
    }

    /// <summary>The leader's place can't be left empty.</summary>
    public override bool ChangePlaces(UnitIconBase unit, UnitIconBase place)
    {
        if (ed.IsLeaderChara(unit.charaNo) && place.charaNo == 0) return false;
        foreach (var icon in (UnitIconBase[])[unit, place]) ed.AddSelectCharaData(icon, int.Parse(icon.name));
        ed.ChangeMissionTeamLocation();
        ed.ClearAllSelectCharaData();
        ed.isMemberChange = ed.isMemberChangeConnectSkillAnimFlag = true;
        rollListAdviser.Refresh();
        SetDropRate();
        TellJoinedAttacks();
        return true;
    }
}
