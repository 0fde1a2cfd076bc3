using static TransitMode;

/// <summary>Starts a mission. The team has to be saved on the server first.</summary>
public partial class LocationPageManager
{
    public void OnClickMissionStartButton()
    {
        if (rollListAdviser.isRollListStatic) return;
        Play(SE_Type.SE_MODE_CHANGE_AUDIO);
        if (um.CheckCharaListFull(null)) return;
        SetMissionStartButtonActive(false);
        SaveTeams(StartBattleSolo);
    }

    [Offered]
    public void OnClickMultiDialogOkButton()
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        if (ed.GetMissionPlayMode() == ExternalData.MissionPlayMode.MultiHost) sm.Go(Location_Top_mission_Host_Setting);
        else if (ed.GetMissionPlayMode() is ExternalData.MissionPlayMode.Solo or ExternalData.MissionPlayMode.MultiGuest) sm.Go(Home_Home);
    }

    [Offered]
    public void OnClickCostOver() => Play(AudioManager.SE_Type.SE_SELECT);

    private void SaveTeams(Action continuation)
    {
        if (ed.getCurrentTeamLeaderData.chara_id == 0)
        {
            cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.LocationMultiNoLeader, static close => close());
            AllowStart();
        }
        else if (!ed.ModifiedCharaTeamMissionData()) continuation();
        else nm.TeamMission(ed.userInfo.playerData.u_chara_team_mission, answer =>
        {
            if (!NetworkManager.IsTeamMissionCostResponseOk((StatusCode)answer.status_code))
            {
                AllowStart();
                return;
            }
            ed.CacheCharaTeamMissionData();
            ed.userInfo.Save();
            ed.isMemberChange = false;
            continuation();
        }, _ => AllowStart());
    }

    private void AllowStart()
    {
        SetMissionStartButtonActive(true);
        dataPageLocationBattleSkipTop.okButton.isEnabled = true;
        isSkipping = false;
    }

    private void StartBattleSolo()
    {
        if (sm.IsCurrentTeamCostOverMissionStart()) SetMissionStartButtonActive(true);
        else um.OnClickSelectMissionStageSolo();
    }
}
