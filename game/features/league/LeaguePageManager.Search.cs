using System.Collections;
using Net;
using static CommonManager;
using static NetworkManager;
using static OnDemandManager;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>From the search for an opponent to the start of the battle.</summary>
public partial class LeaguePageManager
{
    private PageLeagueMatching pageLeagueMatching;

    private sealed class PageLeagueMatching(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueMatching)
    {
        /// <summary>Whether the player meets the computer without a search for other players.</summary>
        public bool isAgainstComputer;

        private static MultiplayManager rooms => MultiplayManager.instance;

        /// <summary>Whether the search has ended, with or without an opponent.</summary>
        private bool isOver;
        private bool isMatched, isBegun, isSetUp;
        private float matchedTime;

        public override bool isOnTransitMode(TransitMode mode) => mode == League_Matching;

        public override void Start()
        {
            base.Start();
            (isOver, isMatched, isBegun, isSetUp, matchedTime) = (false, false, false, false, 0);
            rooms.isFailed = ed.isMatched = manager.isDecided = false;
            rooms.UpdateLeagueMatchingPhaseInterval();
            cm.OpenLeagueMatching(manager.OnClickMatching_CancelMatchingButton);
            if (!isAgainstComputer) return;
            isOver = true;
            SettingCPUMatching();
        }

        public override void End()
        {
            base.End();
            manager.isDecided = false;
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || isOver || rooms.isFailed) return;
            if (!um.CheckConnectMulti(LeaveBrokenLine)) isOver = true;
            else if (isMatched) AwaitOpponent();
            else Search();
        }

        private void LeaveBrokenLine()
        {
            bool wasMatched = ed.isMatched;
            ed.isMatched = false;
            StopConnection();
            rooms.ClearSync();
            cm.CloseLeagueMatching();
            if (wasMatched) sm.Go(Title_Title);
            else sm.Go(League_Top);
        }

        // ---- search for an opponent -----------------------------------------------------------------------------

        private void Search()
        {
            // The opponent's request to the server may take as long as the timeout, and a bad connection as long again. After that, no message is expected any
            // more.
            if (um.isInRoom) matchedTime += Time.delta;
            if (um.isInRoom && (rooms.PlayerCountInRoom <= 1 || matchedTime > 2 * rooms.LeagueTimeoutAfterMatchingSec))
            {
                LoseOpponent();
                return;
            }
            if (rooms.CurrentPlayerState is Code.InLobby or Code.Entered && rooms.PlayerCountInRoom <= 1
                && (rooms.IsLeagueMatchingTimeOutPhase || um.isMatchingFinished) && !manager.isDecided)
            {
                isOver = true;
                StopConnection();
                if (um.isMatchingCpu || um.isCPUTimeOut || !um.IsMatching1stTime && um.isMatchingCpuBattlePlay) SettingCPUMatching();
                else if (um.IsMatching1stTime) OpenExpandSearchDialog();
                else OpenConnectOutDialog();
                return;
            }
            if (rooms.LastSyancKey == (rooms.IsHost ? SyncKeyString.LeagueHost : SyncKeyString.LeagueGuest)) StartMatching();
        }

        /// <summary>
        /// Asks whether to search in a wider range, since no suitable opponent was found. Players at the highest title are offered a battle against the
        /// computer instead.
        /// </summary>
        private void OpenExpandSearchDialog()
        {
            Play(SE_Type.SE_MATCHING_NG);
            cm.CloseLeagueMatching();
            sm.Go(League_Top);
            cm.OpenCommonDialog(ed.isPlayS10Battle ? CommonDialogType.LeagueCPUBattleConfirm : CommonDialogType.LeagueExpandSearch, close =>
            {
                close();
                um.forceCPUBattle = ed.isPlayS10Battle;
                manager.ToMatching2ndTime();
            }, static close => TellSearch(RtPvP2MatchingStatus.SearchCancel, () =>
            {
                um.SetMatching1stTime();
                close();
            }));
        }

        private void OpenConnectOutDialog(ConfirmDialogType reason = ConfirmDialogType.LeagueConnectOut)
        {
            EndSearch();
            Play(SE_Type.SE_MATCHING_NG);
            cm.OpenConfirmDialog(reason, static close => TellSearch(RtPvP2MatchingStatus.Failed, () =>
            {
                close();
                sm.Go(League_Top);
            }));
        }

        private void EndSearch()
        {
            isOver = true;
            LeaveRooms();
        }

        /// <summary>Continues if the server allows the battle. Otherwise the search ends, and the player is told why.</summary>
        private Action<CommonData> IfAllowed(Action next) => answer =>
        {
            if (isMatched && isOver) return; // the player has already stopped waiting
            var status = (StatusCode)answer.status_code;
            if (status == StatusCode.ConflictGuest) LoseOpponent();
            else if (IsLeagueResponseOk(status, false, false)) next();
            else EndSearch();
        };

        private void LoseOpponent() => OpenConnectOutDialog(FriendBattleRoad.whyAlone);

        // ---- against the computer -------------------------------------------------------------------------------

        private void SettingCPUMatching()
        {
            manager.isDecided = true;
            ed.userInfo.hash = SystemConfig.getUniqueHashData();
            ed.CreateLeagueCPUOtherTeamData();
            if (!ed.isExistOtherLeagueTeam) return; // the player is told that the tables are outdated
            nm.RtPvP2StartHost(ed.selectedCycleId, ed.selectedSeasonId, ed.otherLeagueTeam.playerID, ed.userInfo.hash, IfAllowed(() =>
            {
                ed.isMatched = um.isStartMatchingCpu = true;
                ed.opponentPlayerData = ed.GetOpponentPlayerData();
                ed.AddCPUBattleCount();
                ed.SetPreviousCpuData(ed.otherLeagueTeam);
                ShowOpponent(SetupBattle);
            }), ed.DeleteLeagueSaveData);
        }

        private static void ShowOpponent(Action shown) => OnDemand(OnDemandType.ToLeagueMatching, () => cm.StartLeagueMatchingEffect(shown));

        // ---- against another player -----------------------------------------------------------------------------

        /// <summary>Both players have received each other's teams. The host registers the battle on the server, then the guest, then both start it.</summary>
        private void StartMatching()
        {
            rooms.StandbyToBattle();
            ed.isMatched = isMatched = true;
            matchedTime = 0;
            um.isStartMatchingCpu = false;
            ShowOpponent(StartBattleAPI);
        }

        private void StartBattleAPI()
        {
            if (rooms.IsHost && !FriendBattleRoad.HasOpponent) LoseOpponent();
            else if (rooms.IsHost) nm.RtPvP2StartHost(ed.selectedCycleId, ed.selectedSeasonId, ed.otherLeagueTeam.playerID, ed.userInfo.hash, IfAllowed(() =>
            {
                KeepOpponent();
                rooms.Announce(SyncKeyString.LeagueGuest, Code.Prepare);
                um.SendTokkouStartTime();
            }), null);
            else
            {
                ed.userInfo.Save();
                nm.RtPvP2StartGuest(ed.selectedCycleId, ed.selectedSeasonId, IfAllowed(() =>
                {
                    KeepOpponent();
                    rooms.Announce(SyncKeyString.LeagueReady, Code.Prepare);
                }));
            }
        }

        private void KeepOpponent()
        {
            isBegun = true;
            ed.opponentPlayerData = ed.GetOpponentPlayerData();
            ed.ResetCPUBattleCount();
        }

        /// <summary>
        /// A player whose battle is registered on the server starts it even after the timeout: the opponent may only be late, or may already be in the battle
        /// while this player's connection is broken.
        /// </summary>
        private void AwaitOpponent()
        {
            matchedTime += Time.delta;
            bool isLate = matchedTime >= rooms.LeagueTimeoutAfterMatchingSec;
            if (rooms.LastSyancKey == SyncKeyString.LeagueReady) SetupBattle();
            else if (isBegun && !FriendBattleRoad.HasOpponent && rooms.wasLeft) LoseOpponent();
            else if (isLate && isBegun) SetupBattle();
            else if (isLate) OpenConnectOutDialog();
        }

        // ---- to the battle --------------------------------------------------------------------------------------

        private void SetupBattle()
        {
            if (isSetUp) return;
            isSetUp = isOver = true;
            if (isBegun) ed.SetMatchingOpponentPlayer(); // an opponent who had to leave before this point can be found again at once
            rooms.SetUpdateCallback(null);
            rooms.ClearSync();
            manager.StartRoutine(LeagueBattleRoad.Enter(ExternalData.MissionPlayMode.League));
        }
    }
}
