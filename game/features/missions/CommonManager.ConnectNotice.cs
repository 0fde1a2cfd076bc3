using Net;
using static TransitMode;

public partial class CommonManager
{
    /// <summary>The distance from the canvas's upper edge. There the notice covers the mission's name, but nothing that can be tapped.</summary>
    private const float NoticeBelowEdge = 250;

    private static readonly TransitMode[] TeamPages =
    [
        Location_Top_mission_Solo_Setting, Location_Top_ChangePosition_mission_Solo_Setting, Arena_Location, Arena_Location_Top_ChangePosition,
        Tower_BrigadeTeamTop, Tower_ChangeTeamPosition, League_BrigadeTeam, League_ChangeTeamPosition, League_BrigadeTeamLocked,
        League_ChangeTeamPositionLocked,
    ];

    [Optional] public ConnectSkillProducer connectSkillProducer;

    private ConnectSkillProducer Parentobject;

    /// <summary>Whether a team was changed on a team page. Returns true only once for each change.</summary>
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

    /// <summary>Shows the bonds that are active in a complete front row. Replaces the previous notice.</summary>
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
