using System.Collections;
using Net;
using static CommonManager;
using static GameConfig;
using static ExternalData;
using static TransitMode;

/// <summary>The ways to leave a battle. The result is sent to the server before anything else happens.</summary>
public partial class BattlePageManager
{
    private const ushort GivenUp = 1, Lost = 2, Solo = 1, AsHost = 2;

    /// <summary>Whether the result is already being sent. It is sent only once, whatever is pressed in the meantime.</summary>
    private bool isLeaving;

    private bool isVictorySeen;
    /// <summary>Opens the result's page. The server may have the result before the player has seen the victory.</summary>
    private Action showVictoryResult;

    public void ClearBattleExit()
    {
        isVictorySeen = true;
        TellVictory();
        showVictoryResult?.Invoke();
    }

    private void AfterVictory(Action showResult)
    {
        if (isVictorySeen) showResult();
        else showVictoryResult = showResult;
    }

    /// <summary>In battles with others, the victory is sent at once. They can't be resumed, so a player who closes the window would lose the rewards.</summary>
    public void TellVictory() => Leave(() =>
    {
        switch (ed.battleMode)
        {
            case BattleMode.Normal when ed.IsInAppFirstBattle && string.IsNullOrEmpty(ed.userInfo.hash): // the server doesn't know of this battle
                nm.FirstPlay(Then(() => sm.Go(DownLoader_DownLoader)));
                break;
            case BattleMode.Normal:
                var team = CopyMissionTeamCharaData();
                nm.ResultSolo(ed.userInfo.hash, Goals, ed.userInfo.selectMissionData.getCoin, battle.excludeDrops, battle.excludeGems, Then(() =>
                {
                    SetMissionResultData(team);
                    BattleInterruptedData.Destroy();
                    TellEpilogue();
                }));
                break;
            case BattleMode.PvP:
                SendArenaResult(won: true, ResponsePvPResult);
                break;
            case BattleMode.Multi when isHost:
                team = CopyMissionTeamCharaData();
                nm.ResultMultiHost(nm.startMultiHostData.hash, Goals, ed.userInfo.selectMissionData.getCoin, LeftPlayers, battle.excludeDrops, battle.excludeGems, Then(() =>
                {
                    SetMissionResultData(team);
                    AfterVictory(ShowResult);
                }));
                break;
            case BattleMode.Multi:
                team = CopyMissionTeamCharaData();
                nm.ResultMultiGuest(ed.userInfo.hash, LeftPlayers, battle.excludeDrops, battle.excludeGems, Then(() =>
                {
                    SetMissionResultData(team);
                    AfterVictory(() => BattleResultPageManager.TransitToResultGuestReward(ed.missionResultData));
                }));
                break;
            case BattleMode.Tower:
                ed.interruptedEnemySets = [.. ed.userInfo.enemySets];
                team = CopyTowerTeamAllCharaData();
                nm.ResultSRoad(ed.userInfo.hash, ed.GetUsedTowerTeam(), ed.GetTowerAnalysis(), Goals, ed.userInfo.selectMissionData.getCoin, (uint)battle.getMaxCombo, Then(() =>
                {
                    SetTowerResultData(ed.GetMissionInfo(ed.missionId)?.mapCount ?? 0, team);
                    BattleInterruptedData.Destroy();
                    TellEpilogue();
                }));
                break;
            case BattleMode.League:
                SendLeagueResult(LeagueResultType.Win, Cause(GameManager.ResultCode.EnemyGiveUp, GameManager.ResultCode.EnemyDisconnect));
                break;
        }
    });

    public void FailedBattleExit() => Leave(() =>
    {
        switch (ed.battleMode)
        {
            case BattleMode.PvP:
                SendArenaResult(won: false, Then(() =>
                {
                    BattleInterruptedData.Destroy();
                    ToArena(Arena_ResultPrepare);
                }));
                break;
            case BattleMode.League:
                SendLeagueResult(LeagueResultType.Lose, Cause(GameManager.ResultCode.GiveUp, GameManager.ResultCode.Disconnect));
                break;
            default:
                GiveUpMission(Lost);
                break;
        }
    });

    public void GiveUpBattleExit() => Leave(() =>
    {
        switch (ed.battleMode)
        {
            case BattleMode.PvP:
                ed.userInfo.ResetMissionHash();
                ed.userInfo.Save();
                ToArena(Arena_Top);
                break;
            case BattleMode.League:
                battle.isSendGiveUp = battle.isDialog = true; // stops the battle
                StartRoutine(GiveUpMatch());
                break;
            default:
                GiveUpMission(GivenUp);
                break;
        }
    });

    public void DrawBattleExit() => Leave(() => SendLeagueResult(LeagueResultType.Draw, 0));

    private void Leave(Action tell)
    {
        if (isLeaving) return;
        isLeaving = true;
        tell();
    }

    private static bool isHost => ed.GetMissionPlayMode() == MissionPlayMode.MultiHost;

    private static uint[] Goals => [.. ed.getSubMissionAchievements];

    private static ulong[] LeftPlayers => [.. MultiplayManager.instance.leftPlayerIdList];

    /// <summary>Continues if the server accepts the request; otherwise the game restarts.</summary>
    private static Action<CommonData> Then(Action next) => answer =>
    {
        if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) next();
    };

    // ---- missions and the tower -------------------------------------------------------------------------------------

    private void GiveUpMission(ushort how)
    {
        switch (ed.battleMode)
        {
            case BattleMode.Normal:
                nm.GiveUp(Lost, ed.userInfo.hash, Solo, Then(() =>
                {
                    BattleInterruptedData.Destroy();
                    TransitToGiveUp();
                }));
                break;
            case BattleMode.Multi when isHost:
                battle.isDialog = true; // stops the battle, also if the guests leave before the server answers
                nm.GiveUp(how, nm.startMultiHostData.hash, AsHost, Then(TransitToGiveUp));
                break;
            case BattleMode.Multi:
                ed.ResetMultiPlayerListData();
                ed.userInfo.ResetMissionHash();
                ed.userInfo.Save();
                cm.CloseMultiStampMenu();
                if (how == Lost) TellDefeat();
                else sm.Go(Home_Home);
                break;
            case BattleMode.Tower:
                ed.interruptedEnemySets = [.. ed.userInfo.enemySets];
                var (teams, map) = (CopyTowerTeamAllCharaData(), battle.mapManager.mapIndex);
                nm.GiveUpSRoad(ed.userInfo.hash, ed.GetUsedTowerTeam(), ed.GetTowerAnalysis(), how, (ushort)map, Then(() =>
                {
                    SetTowerResultData(map, teams);
                    BattleInterruptedData.Destroy();
                    TransitToGiveUp();
                }));
                break;
        }
    }

    /// <summary>Tells a guest about the defeat, which the host has decided. The room is left first, so that no messages about other players follow.</summary>
    private static void TellDefeat()
    {
        MultiplayManager.instance.ConnectStop();
        battle.connecter.ExitMulti();
        battle.StopUntilRead(static read => cm.OpenNotice(ed.GetLanguageData("rooms_lost"), read), static () => sm.Go(Home_Home));
    }

    /// <summary>Returns to where the mission was chosen.</summary>
    public void TransitToGiveUp()
    {
        var kind = StageKind.Of(ed.stageTypeIndex);
        if (kind.category == StageCategory.SRoad) ShowResult();
        else sm.Go(kind.hasLists ? kind.stages : Mission_Story_Stage_Normal);
    }

    private static void TellEpilogue() => ed.SetMissionStoryMode(ed.missionId, StoryMode.Epilogue, () =>
    {
        if (ed.IsStoryPlay) cm.TransitionWipeIn(() => sm.Go(StoryPlayer_Top), 1);
        else ShowResult();
    }, ShowResult);

    private static void ShowResult() => sm.Go(BattleResult_MainRewardPrepare);

    // ---- data for the pages of the result -------------------------------------------------------------------------

    /// <summary>
    /// Returns copies of the units that have fought, as they were before the battle. In a room, some places of the team belong to other players.
    /// </summary>
    public static List<CharaData> CopyMissionTeamCharaData()
    {
        const int WithOneGuest = 4, WithTwoGuests = 2;
        if (ed.battleMode != BattleMode.Multi) return CopyAll(ed.getCurrentTeamCharaDatas);
        var own = CopyAll(ed.getMultiTeamCharaData.Where(ed.IsOwnInRoom));
        int places = ed.multi_player_list?.multi_guest?.Count == 2 ? WithTwoGuests : WithOneGuest;
        while (own.Count < places) own.Add(null);
        return own;
    }

    public static List<CharaData> CopyTowerTeamAllCharaData() => CopyAll(ed.GetTowerTeamAllCharaDatas());

    public static void SetMissionResultData(List<CharaData> beforeCharas) => ed.missionResultData.beforeCharas = beforeCharas;

    public static void SetTowerResultData(int clearMap, List<CharaData> beforeCharas) =>
        (ed.sroadResultData.clearMap, ed.sroadResultData.beforeCharas, ed.sroadResultData.maxHit) = (clearMap, beforeCharas, battle.getMaxCombo);

    private static List<CharaData> CopyAll(IEnumerable<CharaData> charas) => [.. (charas ?? []).Select(static chara => chara?.Clone())];

    // ---- the arena and the league -----------------------------------------------------------------------------------

    private static void SendArenaResult(bool won, Action<CommonData> answered) =>
        nm.Result(ed.userInfo.hash, won ? 1u : 2, ed.damageTo, ed.damageFrom, (short)battle.getTurn, answered);

    public void ResponsePvPResult(CommonData resultRes)
    {
        if (resultRes.status_code != (int)StatusCode.ClosedPvp) Then(() => ToArena(Arena_ResultPrepare))(resultRes);
        else cm.OpenConfirmDialog(ConfirmDialogType.ClosePvP, static close =>
        {
            close();
            sm.Go(Boot_Top);
        });
    }

    private static void ToArena(TransitMode page) => nm.PvPTop(answer =>
    {
        if (NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code)) sm.Go(page);
    });

    private const uint LostLine = 2;

    private static uint Cause(GameManager.ResultCode givenUp, GameManager.ResultCode disconnected) =>
        battle.resultCode.HasFlag(givenUp) ? 1u : battle.resultCode.HasFlag(disconnected) ? LostLine : 0;

    /// <summary>The opponent is informed first, if both connections are restored in time.</summary>
    private IEnumerator GiveUpMatch()
    {
        var rooms = MultiplayManager.instance;
        int since = MultiplayClient.now;
        cm.ConnectOpen();
        while (rooms.PlayerCountInRoom > 1 && rooms.Client.isGiveUpUnheard && MultiplayClient.now - since < MultiplayClient.MISSING_INTERVAL) yield return null;
        if (rooms.Client is { isGiveUpUnheard: true }) ed.lastFriendBattleRoomName = ""; // the opponent isn't waiting there for another battle
        SendLeagueResult(LeagueResultType.Lose, GivenUp);
    }

    /// <summary>The result stays on the device until the server has it.</summary>
    private void SendLeagueResult(LeagueResultType type, uint giveup)
    {
        var (turn, combo, hash) = ((uint)battle.getTurn, (uint)battle.getMaxCombo, ed.userInfo.hash);
        ed.SetLeagueResultData((uint)type, giveup, turn, combo);
        ed.leagueResultData = ed.GetLeagueResultData(type, false);
        if (type == LeagueResultType.Win && string.IsNullOrEmpty(hash)) hash = "empty";
        if (giveup == LostLine) ed.lastFriendBattleRoomName = ""; // the opponent isn't waiting there for another battle
        RequestRtPVPResultAPI(hash, (uint)type, giveup, turn, combo);
    }

    public void RequestRtPVPResultAPI(string hash, uint type, uint giveup, uint turn, uint combo)
    {
        if (ed.isFriendBattle)
        {
            MultiplayManager.instance.ConnectStop();
            nm.RtPvP2PracticeResult(hash, type, giveup, ToFriendBattleResult);
        }
        else nm.RtPvP2Result(hash, type, giveup, turn, combo, ed.GetLeagueResultInfo(false), answer =>
        {
            // Matches against the computer always begin, but another window may have begun a new one since.
            string why = ExternalData.IsCPUData(ed.otherLeagueTeam.playerID) ? "league_replaced" : "league_unfought";
            if (answer.status_code == (int)StatusCode.ConflictGuest) cm.OpenNotice(ed.GetLanguageData(why), static () => sm.Go(League_Top));
            else if (IsLeagueOk(answer)) sm.Go(LeagueResult_PlayerRankExp);
        });
    }

    public void ToFriendBattleResult(CommonData cd)
    {
        if (!IsLeagueOk(cd)) return;
        ed.leagueResultData.battleKind = LeagueBattleKind.FriendBattle;
        sm.Go(LeagueResult_FriendBattle);
    }

    private static bool IsLeagueOk(CommonData answer) => NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false);
}
