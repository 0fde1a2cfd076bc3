using Net;
using static TransitMode;

public partial class CommonManager
{
    /// <summary>From the canvas's upper edge: it covers the mission's name, and nothing that can be touched.</summary>
    private const float NoticeBelowEdge = 250;

    private static readonly TransitMode[] TeamPages =
    [
        Location_Top_mission_Solo_Setting, Location_Top_ChangePosition_mission_Solo_Setting, Arena_Location, Arena_Location_Top_ChangePosition,
        Tower_BrigadeTeamTop, Tower_ChangeTeamPosition, League_BrigadeTeam, League_ChangeTeamPosition, League_BrigadeTeamLocked,
        League_ChangeTeamPositionLocked,
    ];

    [Optional] public ConnectSkillProducer connectSkillProducer;

    private ConnectSkillProducer Parentobject;

    /// <summary>A team has changed where teams are made. True once for each change.</summary>
    public bool isPlayConnectSkillNoticeAnimation
    {
        get
        {
            if (!TeamPages.Contains((TransitMode)ed.transitParamTo) || !ed.isMemberChangeConnectSkillAnimFlag) return false;
            ed.isMemberChangeConnectSkillAnimFlag = false;
            return true;
        }
    }

    public void PlayConnectSkillAnimMissionTeam() => ConnectSkillNoticeAnimation(ed.getCurrentMissionTeamVanguardList);

    public void PlayConnectSkillAnimPvPTeam() => ConnectSkillNoticeAnimation(ed.getCurrentPvPTeamVanguardList);

    public void PlayConnectSkillAnimSRoadTeam() => ConnectSkillNoticeAnimation(ed.getCurrentTowerTeamVanguardList);

    public void PlayConnectSkillAnimRtPvPTeam() => ConnectSkillNoticeAnimation(ed.getCurrentRtPvPTeamVanguardList);

    /// <summary>Tells whose skills a whole front row wakes. The notice before it goes.</summary>
    public void ConnectSkillNoticeAnimation(List<CharaData> vanguards)
    {
        if (Parentobject != null) Parentobject.ObjDestroy();
        Parentobject = null;
        if (!isPlayConnectSkillNoticeAnimation || vanguards.Count != 3 || connectSkillProducer == null) return;
        Parentobject = connectSkillProducer.Copy(CommonLayer.transform);
        Parentobject.transform.localPosition = new(0, universal.virtualHeight / 2 - NoticeBelowEdge);
        Parentobject.GetParameta(vanguards);
    }
}
