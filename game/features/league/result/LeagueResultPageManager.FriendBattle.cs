using static CommonManager;
using static ExternalData;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Shows both teams after a friend battle. For a limited time, the players can agree on a rematch.</summary>
public partial class LeagueResultPageManager
{
    [Serializable]
    public class DataLeagueFriendBattleResult
    {
        public LeagueResultIssue resultIssue;
        public Transform friendListItemAnchor, myselfListItemAnchor;
        public FriendListItem friendListItem;
        /// <summary>Whether each player wants a rematch.</summary>
        public SceneObject opponentNotReadyRematch, opponentReadyRematch, myselfNotReadyRematch, myselfReadyRematch;
        public SceneObject waitingStart;
        public UILabel remainCount;
        public UIButton rematchButton, finishButton;
    }

    public DataLeagueFriendBattleResult dataFriendBattleLeagueResult = new();

    private PageLeagueFriendBattleResult pageLeagueFriendBattleResult;

    public void OnClickFriendBattleFinishButton()
    {
        pageLeagueFriendBattleResult.EndRematch(null);
        sm.Go(LeagueResult_FriendBattleFriendRequest);
    }

    public void OnClickRematchButton() => pageLeagueFriendBattleResult.AcceptRematch();

    private sealed class PageLeagueFriendBattleResult(LeagueResultPageManager manager) : PageBase(manager, manager.rootPageLeagueResultFriendBattle)
    {
        private static MultiplayManager rooms => MultiplayManager.instance;

        private readonly DataLeagueFriendBattleResult data = manager.dataFriendBattleLeagueResult;
        private bool isInitialized, isSelectingRematch, isDetectedOpponent, isAcceptedRematch, hasToldWish, hasMet;
        /// <summary>When the offer of a rematch expires. Null until the player is back in the room.</summary>
        private double? end;
        /// <summary>
        /// Taps on the rematch button are ignored until this time, since a tap that was meant to close the result may hit the button that appears there.
        /// </summary>
        private double acceptsFrom;

        public override bool isOnTransitMode(TransitMode mode) => mode == LeagueResult_FriendBattle;

        public override void Start()
        {
            base.Start();
            backKey = _ => manager.OnClickFriendBattleFinishButton();
            if (isInitialized) return;
            isInitialized = true;
            rooms.isFailed = ed.isMatched = false;
            data.resultIssue.Initialize();
            if (ed.isExistOtherLeagueTeam) SetTeamItem(data.friendListItemAnchor, ed.otherLeagueTeam);
            SetTeamItem(data.myselfListItemAnchor, LeagueTeam.ConvertLeagueTeamData(ed));
            data.waitingStart.SetActive(false);
            data.rematchButton.isEnabled = false;
            BeginRematch();
        }

        private static void SetTeamItem(Transform anchor, LeagueTeam team, FriendListItem template)
        {
            var row = template.Copy(anchor);
            row.Get<BoxCollider>().enabled = false;
            row.SetFriendState(team.ToFriendData(), FriendListType.LeagueFriendBattleResult);
        }

        private void SetTeamItem(Transform anchor, LeagueTeam team) => SetTeamItem(anchor, team, data.friendListItem);

        // ---- rematch --------------------------------------------------------------------------------------------

        /// <summary>Returns to the room. No rematch is possible after a battle that was interrupted.</summary>
        private void BeginRematch()
        {
            bool isPossible = !ed.isExistFriendBattleInterruptData && MultiplayManager.hasRooms && ed.lastFriendBattleRoomName != "";
            ed.isExistFriendBattleInterruptData = false;
            ShowWish(isPossible ? false : null, data.opponentNotReadyRematch, data.opponentReadyRematch);
            ShowWish(isPossible ? false : null, data.myselfNotReadyRematch, data.myselfReadyRematch);
            data.remainCount.text = isPossible ? "" : ed.GetLanguageData("system_937");
            data.finishButton.isEnabled = !isPossible;
            if (!isPossible) return;
            isSelectingRematch = um.ConnectMultiLeague($"{MultiplayManager.LEAGUE_FRIEND_REMATCH_LOBBY_PREFIX}0000", isTold: false);
            if (isSelectingRematch) return;
            data.finishButton.isEnabled = true;
            EndRematch(ConfirmDialogType.LeagueFriendBattleCannotRematch);
        }

        /// <param name="isReady">Null if no rematch is possible.</param>
        private static void ShowWish(bool? isReady, SceneObject notReady, SceneObject ready)
        {
            notReady.SetActive(isReady == false);
            ready.SetActive(isReady == true);
        }

        private void StartTimeCount()
        {
            bool meetsNow = FriendBattleRoad.HasOpponent && !hasMet;
            if (end != null && !meetsNow) return;
            if (end == null) acceptsFrom = Time.now + 1;
            // One player may return much later than the other, so the countdown restarts when both are there.
            end = Time.now + ed.playerParamInfo.friendBattleRematchSelectSecond;
            hasMet = meetsNow;
            data.rematchButton.isEnabled = !isAcceptedRematch;
            data.finishButton.isEnabled = true;
        }

        public void AcceptRematch()
        {
            if (Time.now < acceptsFrom) return;
            Play(SE_Type.SE_SELECT);
            isAcceptedRematch = true;
            data.waitingStart.SetActive(true);
            data.rematchButton.isEnabled = false;
            ShowWish(true, data.myselfNotReadyRematch, data.myselfReadyRematch);
        }

        public override void Update()
        {
            base.Update();
            if (isOn && isSelectingRematch) UpdateRematch();
        }

        private void UpdateRematch()
        {
            if (end is { } last)
            {
                // The opponent may have accepted in time over an unstable connection. Otherwise the opponent leaves, too.
                bool mayHear = isAcceptedRematch && isDetectedOpponent && Time.now < last + FriendBattleRoad.Patience;
                if (Time.now >= last && !mayHear)
                {
                    EndRematch(ConfirmDialogType.LeagueFriendBattleResultOverReceptionTime);
                    return;
                }
                data.remainCount.text = ed.GetLanguageData("system_913", (int)Math.Max(0, last - Time.now));
            }
            if (um.isLineLost) EndRematch(ConfirmDialogType.LeagueConnectOut);
            else if (rooms.CurrentPlayerState is Code.InLobby or Code.Entered or Code.Prepare)
            {
                StartTimeCount();
                if (FriendBattleRoad.HasOpponent) Agree();
                else if (isDetectedOpponent)
                    EndRematch(Time.now < end ? FriendBattleRoad.whyAlone : ConfirmDialogType.LeagueFriendBattleResultOverReceptionTime);
            }
        }

        /// <summary>Sends the player's acceptance once both have received each other's teams. The battle starts when both have accepted.</summary>
        private void Agree()
        {
            isDetectedOpponent |= um.isInRoom && (!rooms.IsHost || rooms.HasHeard(SyncKeyString.LeagueHost));
            if (!isDetectedOpponent) return;
            if (isAcceptedRematch && !hasToldWish) hasToldWish = rooms.Announce(SyncKeyString.RematchReady);
            if (!rooms.HasHeard(SyncKeyString.RematchReady)) return;
            ShowWish(true, data.opponentNotReadyRematch, data.opponentReadyRematch);
            if (isAcceptedRematch) SetOut();
        }

        private void SetOut()
        {
            isSelectingRematch = false;
            data.finishButton.isEnabled = false;
            manager.StartRoutine(FriendBattleRoad.SetOut(EndRematch));
        }

        /// <param name="reason">The reason to show. Null if the player ended it, or has already read the reason.</param>
        public void EndRematch(ConfirmDialogType? reason)
        {
            (isSelectingRematch, end, ed.isMatched) = (false, null, false);
            ed.userInfo.Save();
            rooms.SetUpdateCallback(null);
            rooms.ConnectStop();
            cm.CloseLeagueMatching();
            data.rematchButton.isEnabled = false;
            if (reason != null) cm.OpenConfirmDialog(reason.Value, static close =>
            {
                close();
                sm.Go(LeagueResult_FriendBattleFriendRequest);
            });
        }
    }
}
