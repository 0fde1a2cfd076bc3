using Net;
using static CommonManager;
using static ExternalData;
using static GameConfig;
using static TransitMode;

/// <summary>
/// Battles that were interrupted because the game was closed can be continued. After an update they end as if the player had given up, but a mission's stamina
/// is returned. League battles are only reported, and co-op missions have continued without the player.
/// </summary>
public partial class DownLoaderPageManager
{
    private static readonly Dictionary<MissionPlayMode, (NetworkManager.RejoinType type, CommonDialogType question, CommonDialogType giveUp)> Rejoins = new()
    {
        [MissionPlayMode.Solo] = (NetworkManager.RejoinType.mission, CommonDialogType.MissionRejoin, CommonDialogType.MissionRejoinConfirm),
        [MissionPlayMode.PvP] = (NetworkManager.RejoinType.pvp, CommonDialogType.PvPRejoin, CommonDialogType.PvPRejoinConfirm),
        [MissionPlayMode.Tower] = (NetworkManager.RejoinType.sroad, CommonDialogType.TowerRejoin, CommonDialogType.TowerRejoinConfirm),
    };

    private void CheckRejoinPage()
    {
        var player = ed.userInfo;
        bool isOpen = !string.IsNullOrEmpty(player.hash) && player.isMatchingHash;
        switch (ed.GetMissionPlayMode())
        {
            case MissionPlayMode.League when isOpen && ed.isExistOpenLeague && ClaimMatch(): ExecuteRTPvPResult(); break;
            case MissionPlayMode.FriendBattle when isOpen && ClaimMatch(): ReportFriendBattle(); break;
            case var mode when Rejoins.ContainsKey(mode): StartCheckTitleReward(() => Rejoin(mode)); break;
            case MissionPlayMode.MultiHost or MissionPlayMode.MultiGuest when !string.IsNullOrEmpty(player.hash):
                StartCheckTitleReward(TellSharedMission);
                break;
            default: StartCheckTitleReward(ToHome); break;
        }
    }

    /// <summary>Asks the server first whether the battle is still open.</summary>
    private static void Rejoin(MissionPlayMode mode)
    {
        bool canGoOn = ed.IsAvailableMilestone();
        if (string.IsNullOrEmpty(ed.userInfo.hash) || BattleInterruptedData.Load().version == "" || !CommonManager.isInstance) ToHome();
        else nm.Rejoin(ed.userInfo.hash, Rejoins[mode].type, _ =>
        {
            if (canGoOn) confirmDialogOpen(mode);
            else if (mode == MissionPlayMode.Solo) CallOffMission();
            else cm.OpenNotice(ed.GetLanguageData("battle_outdated"), () => GiveUp(mode));
        }, static _ => ToHome());
    }

    private static void confirmDialogOpen(MissionPlayMode mode) => cm.OpenCommonDialog(Rejoins[mode].question, static close =>
    {
        close();
        ed.userInfo.selectMissionData.SetInterrupted(true);
        sm.Go(Battle_Main);
    }, close =>
    {
        close();
        reconfirmDialogOpen(mode);
    });

    private static void reconfirmDialogOpen(MissionPlayMode mode) => cm.OpenCommonDialog(Rejoins[mode].giveUp, close =>
    {
        close();
        GiveUp(mode);
    }, close =>
    {
        close();
        confirmDialogOpen(mode);
    });

    /// <summary>A mission simply ends. An arena battle counts as lost, and the tower shows a result.</summary>
    private static void GiveUp(MissionPlayMode mode)
    {
        var battle = BattleInterruptedData.Load();
        if (mode == MissionPlayMode.PvP)
            nm.Result(ed.userInfo.hash, (uint)PvPResultType.Lose, ed.damageTo, ed.damageFrom, (short)battle.currentTurn, static _ => ToHome());
        else if (mode != MissionPlayMode.Tower) ToHome();
        else
        {
            ed.interruptedEnemySets = [.. ed.userInfo.enemySets];
            ed.userInfo.towerSentTeams = [.. battle.towerSentTeams];
            nm.GiveUpSRoad(ed.userInfo.hash, battle.GetUsedTowerTeam(), battle.GetTowerAnalysis(), (ushort)TowerGiveupType.Interrupt, (ushort)battle.map.mapIndex, answer =>
            {
                if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
                ed.missionId = battle.map.missionId;
                (ed.sroadResultData.beforeCharas, ed.sroadResultData.clearMap, ed.sroadResultData.maxHit,
                    ed.sroadResultData.denyContinue) = ([.. battle.startUnits], battle.map.mapIndex, battle.maxCombo, true);
                BattleInterruptedData.Destroy();
                sm.Go(BattleResult_MainRewardPrepare);
            });
        }
    }

    private static void CallOffMission() =>
        nm.GiveUp((ushort)TowerGiveupType.Interrupt, ed.userInfo.hash, (ushort)MissionPlayMode.Solo, static answer =>
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) cm.OpenNotice(ed.GetLanguageData("mission_outdated"), ToHome);
        });

    private static void TellSharedMission()
    {
        string end = ed.GetLanguageData(ed.GetMissionPlayMode() == MissionPlayMode.MultiHost ? "rooms_host_back" : "rooms_guest_back");
        ed.userInfo.ResetMissionHash(); // so that the player is only told once
        ed.userInfo.Save();
        cm.OpenNotice(end, ToHome);
    }

    private static void ToHome() => sm.Go(Home_Home);
}
