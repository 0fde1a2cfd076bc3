using System.Collections;
using static TransitMode;

/// <summary>The preparations for a mission: the player selects a team, arranges its units and starts.</summary>
public partial class LocationPageManager : ManagerPageBase
{
    public Transform rootPageTop, rootPageSubMission, rootPageBattleSkipTop, rootPageBattleSkipResult;
    public LocationRollListAdviser rollListAdviser;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneLocation);
        rollListAdviser.CreateRows(this);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageLocationTop(this, rootPageTop));
        pages.AddPage(new PageLocationMeeting(this, rootPageMeeting));
        pages.AddPage(new PageLocationStandby(this, rootPageStandby));
        pages.AddPage(new PageLocationRoomEnd(this, rootPageRoomEnd));
        pages.AddPage(new PlainPage(this, null, Location_TopReload, () => sm.Go(backTransitMode)));
        pages.AddPage(new PageSubMission(this, rootPageSubMission, dataPageSubMission, static () => ed.missionId, OnClickSubMissionOk,
            Location_SubMission, Location_SubMission_BattleSkip,
            Location_SubMission_Mission_Solo, Location_SubMission_Mission_Host, Location_SubMission_Mission_Guest, Location_SubMission_Mission_Guest_mode,
            Location_SubMission_BattleSkip_LocationTop));
        pages.AddPage(new PageLocationBattleSkipTop(this, rootPageBattleSkipTop));
        pages.AddPage(skipResult = new PageLocationBattleSkipResult(this, rootPageBattleSkipResult));
        OpenScene(Location_Top);
    }

    private TransitMode backTransitMode = Location_Top;

    /// <summary>Opens a team page again.</summary>
    [Offered]
    public void ReloadLocationTop(TransitMode page)
    {
        backTransitMode = page;
        sm.Go(Location_TopReload);
    }

    // ---- extra goals of the mission -----------------------------------------------------------------------------

    public DataPageSubMission dataPageSubMission = new();

    /// <summary>The difference between a page of a room and the page with its mission's goals.</summary>
    private const int GoalsOfRoom = Location_SubMission_Mission_Host - Location_Top_mission_Host_standby;

    public void OnClickSubMissionButton()
    {
        sm.Go(SceneManager.IsMultPlayStandBy(page) ? page + GoalsOfRoom
            : isSkipTeam ? Location_SubMission_BattleSkip_LocationTop : isMission ? Location_SubMission_Mission_Solo : Location_SubMission);
    }

    public void OnClickSubMissionOk()
    {
        Play(SE_Type.SE_SELECT);
        sm.Go(page switch
        {
            Location_SubMission => Location_Top,
            Location_SubMission_BattleSkip => Location_BattleSkip_Top,
            Location_SubMission_BattleSkip_LocationTop => Location_BattleSkip_LocationTop,
            Location_SubMission_Mission_Solo => Location_Top_mission_Solo_Setting,
            _ => page - GoalsOfRoom,
        });
    }
}
