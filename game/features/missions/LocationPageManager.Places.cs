using static TransitMode;

/// <summary>Changing places within a team: units are carried with a finger.</summary>
public partial class LocationPageManager
{
    /// <summary>From the page of the teams to the one on which units can be carried, for each way to play.</summary>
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
        if (isChangingPlaces) CarriedUnit.Follow(() => rollListAdviser.centerRow.places);
    }

    /// <summary>A leader can't leave his place empty.</summary>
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
