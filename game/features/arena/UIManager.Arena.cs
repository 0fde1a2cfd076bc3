using Net;
using static CommonManager;
using static TransitMode;

/// <summary>Opens the arena, and starts its battles.</summary>
public partial class UIManager
{
    /// <summary>Loads the player's place and the current phantoms first.</summary>
    public void OnClickArena()
    {
        ed.SetSelectArenaData();
        if (ed.isExsistOpenPvP && nm.CheckRankingSelfUpdateTime())
            nm.RankingSelf(ed.getOpenPvPId, static answer => NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code));
        nm.PvPTop(static answer =>
        {
            if (NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code)) sm.Go(Arena_Top);
        });
    }

    /// <summary>The team is saved first, since the server doesn't choose one.</summary>
    public void OnClickArenaConfirm_StartBattleButton(PvPOopponentData opponent)
    {
        Play(SE_Type.SE_MODE_CHANGE_AUDIO);
        if (ed.getCurrentPvPTeamCharaDatas.FirstOrDefault() == null)
        {
            AskForLeader(ArenaPageManager.OpenTeams);
            return;
        }
        nm.TeamPvP(ed.userInfo.playerData.u_chara_team_pvp, answer =>
        {
            if (!NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code)) return;
            ed.CacheCharaTeamPvPData();
            if (!ed.isExsistOpenPvP) cm.OpenConfirmDialog(ConfirmDialogType.NoOpenPvP, static close => close());
            else if (ed.getPvPStamina == 0) sm.Go(Arena_ConfirmRecoverArenaPoint);
            else Begin(opponent);
        }, static _ => { });
    }

    private static void Begin(PvPOopponentData opponent)
    {
        ed.PvPOopponentData = opponent;
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.PvP);
        ed.userInfo.SaveCurrentTeamLuck(Location_Top_mission_Host_standby);
        nm.PvPStart(ed.getOpenPvPId, opponent.player_id, [], static answer =>
        {
            if (!NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code)) return;
            ed.battleMode = GameConfig.BattleMode.PvP;
            sm.Go(Battle_Main);
        });
    }
}
