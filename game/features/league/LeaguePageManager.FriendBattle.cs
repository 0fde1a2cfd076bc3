using System.Collections;
using static CommonManager;
using static TransitMode;
using static UIManager;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Friend battles: one player opens a room and passes on its code, the other one enters the code.</summary>
public partial class LeaguePageManager
{
    [Serializable]
    public class DataPageLeagueMatchingFriendBattle
    {
        public FriendListItem myTeamItem, otherTeamItem;
        public UIButton startButton;
        public SceneObject kickButton, passwordObject, waitingStartObject;
        public UILabel passLabel;
    }

    public DataPageLeagueMatchingFriendBattle dataPageLeagueMatchingFriendBattle = new();

    private PageLeagueMatchingFriendBattle pageLeagueMatchingFriendBattle;

    private static bool isHost => um.friendBattleMatchingMode == FrienfBattleMatchingMode.Host;

    // ---- host ---------------------------------------------------------------------------------------------------

    /// <summary>The room stays reserved for a while, so that the friend doesn't need a new code.</summary>
    public void OnClickMatching_FriendBattleHost()
    {
        if (ed.IsValidFriendBattleId()) cm.OpenCommonDialog(CommonDialogType.LeagueWillEnterHostRoom, Then(OpenRoom), close =>
        {
            close();
            cm.OpenCommonDialog(CommonDialogType.LeagueWillDeleteHostRoom, Then(OpenNewRoom), Then(static () => sm.Go(League_Top)));
        });
        else if (ed.isResetedFriendBattleId) OpenRoom();
        else cm.OpenConfirmDialog(ConfirmDialogType.LeagueFriendBattleDeletedHostRoom, Then(OpenNewRoom));

        static Action<Action> Then(Action next) => close =>
        {
            close();
            next();
        };
    }

    private void OpenNewRoom()
    {
        ed.ResetFriendBattleId();
        ed.userInfo.Save();
        OpenRoom();
    }

    private void OpenRoom()
    {
        dataPageLeagueMatchingFriendBattle.passLabel.text = "";
        ToMatching(FrienfBattleMatchingMode.Host);
    }

    /// <summary>Closes the connection when the host leaves the scene, so that the room can't be found any more.</summary>
    protected override void OnDisabled()
    {
        if (!MultiplayManager.isInstance || !UIManager.isInstance || ed.isMatched || um.friendBattleMatchingMode == FrienfBattleMatchingMode.None) return;
        MultiplayManager.instance.SetUpdateCallback(null);
        MultiplayManager.instance.ConnectStop();
    }

    // ---- guest --------------------------------------------------------------------------------------------------

    public void OnClickMatching_FriendBattleGuest() => AskForCode();

    private void AskForCode() => cm.pageManager.OpenFriendBattleIDSetting(typed =>
    {
        ed.friendBattleInputId = typed;
        if (!ed.CheckValidateFriendBattleRoomID(typed, out int dialog))
        {
            cm.OpenConfirmDialog((ConfirmDialogType)dialog, static close => close());
            return;
        }
        um.originalPW = um.GetOriginalPW(typed);
        ToMatching(FrienfBattleMatchingMode.Guest);
    });

    private sealed class PageLeagueSelectFriendBattle(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueSelectFriendBattle)
    {
        private static MultiplayManager rooms => MultiplayManager.instance;

        private readonly Action askForCode = manager.AskForCode, release = manager.ReleaseTap;
        private readonly Action<FrienfBattleMatchingMode> search = manager.ToMatching;

        public override bool isOnTransitMode(TransitMode mode) => mode == League_SelectFriendBattle;

        public override void Start()
        {
            base.Start();
            rooms.isFailed = ed.isMatched = um.isClickStandbyOk = false; // a failed search for another match must not be reported here
            ed.lastFriendBattleRoomName = "";
            StopConnection();
            release();
        }

        /// <summary>The guest's search runs while this page is open.</summary>
        public override void Update()
        {
            base.Update();
            if (isOn && um.isClickStandbyOk) CheckFoundTargetRoom();
        }

        private void CheckFoundTargetRoom()
        {
            if (rooms.CurrentPlayerState == Code.Entered)
            {
                um.isClickStandbyOk = false;
                cm.CloseDialog();
                sm.Go(League_MatchingFriendBattle);
            }
            else if (um.notFountTargetRoom && rooms.CurrentPlayerState is Code.Disconnect or Code.InLobby) AskWhetherToGoOn();
        }

        private void AskWhetherToGoOn()
        {
            um.notFountTargetRoom = false;
            StopConnection();
            release();
            cm.OpenCommonDialog(CommonDialogType.LeagueFriendBattleNotExistRoom, close =>
            {
                close();
                search(FrienfBattleMatchingMode.Guest);
            }, close =>
            {
                close();
                askForCode();
            });
        }
    }

    // ---- in the room --------------------------------------------------------------------------------------------

    public void OnClickMatching_FriendBattleStart()
    {
        if (ed.isMatched || sm.isTransiting) return;
        Play(SE_Type.SE_SELECT);
        pageLeagueMatchingFriendBattle.SetOut();
    }

    public void OnClickMatching_KickGuestButton() => MultiplayManager.instance.KickPlayerByIndex(1);

    public void OnClickPWCopyButton()
    {
        try
        {
            ClipboardHelper.SetClipBoard(ed.friendBattleDisplayRoomId);
            cm.OpenConfirmDialog(ConfirmDialogType.IdCopySuccess, static close => close());
        }
        catch (Exception failure)
        {
            Log.Error("The code can't be copied", failure);
            cm.OpenConfirmDialog(ConfirmDialogType.IdCopyError, static close => close());
        }
    }

    private sealed class PageLeagueMatchingFriendBattle(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueMatchingFriendBattle)
    {
        private static MultiplayManager rooms => MultiplayManager.instance;

        private readonly DataPageLeagueMatchingFriendBattle data = manager.dataPageLeagueMatchingFriendBattle;
        /// <summary>Whether the page is already being left.</summary>
        private bool isOver;

        private bool hasGuest
        {
            get => data.otherTeamItem.sceneObject.isActiveSelf;
            set
            {
                data.otherTeamItem.sceneObject.SetActive(value);
                data.passwordObject.SetActive(isHost && !value); // the room is full
                cm.SetCommonTips();
            }
        }

        public override bool isOnTransitMode(TransitMode mode) => mode is League_MatchingFriendBattle or League_TeamDetailFriendBattle;

        /// <summary>Nothing is reset when the player returns from the friend's team, which is shown over this page.</summary>
        public override void Start()
        {
            base.Start();
            if (isOn) return;
            isOver = hasGuest = false;
            data.myTeamItem.SetFriendState(DescribeTeam().ToFriendData(), ExternalData.FriendListType.LeagueFriendBattleMatcing);
            data.kickButton.SetActive(false);
            data.passLabel.text = "";
            data.waitingStartObject.SetActive(!isHost);
            data.startButton.sceneObject.SetActive(isHost);
            data.startButton.SetOpen(false, ed.GetLanguageData("league_alone"));
        }

        public override void Update()
        {
            base.Update();
            // The player has opened a team just as the match began.
            if (isOn && ed.isMatched && page == League_TeamDetailFriendBattle && !sm.isTransiting) sm.Go(League_MatchingFriendBattle);
            if (!isOn || isOver || ed.isMatched || rooms.isFailed) return;
            if (!um.CheckConnectMulti(static () => sm.Go(League_SelectFriendBattle))) isOver = true;
            else if (FriendBattleRoad.HasOpponent) UpdateMatching();
            else if (hasGuest) LoseOpponent();
            else if (isHost && data.passLabel.text == "" && rooms.CurrentPlayerState == Code.Entered) ShowCode();
        }

        private void ShowCode()
        {
            ed.friendBattleDisplayRoomId = data.passLabel.text = um.GetDisplayPW();
            ed.userInfo.Save(); // the player keeps the room
        }

        /// <summary>The host can start as soon as the guest has received the host's team. The guest follows.</summary>
        private void UpdateMatching()
        {
            if (!um.isInRoom || !ed.isExistOtherLeagueTeam) return;
            if (!hasGuest)
            {
                data.otherTeamItem.SetFriendState(ed.otherLeagueTeam.ToFriendData(), ExternalData.FriendListType.LeagueFriendBattleMatcing);
                hasGuest = true;
                data.kickButton.SetActive(isHost);
            }
            if (isHost) data.startButton.isEnabled = rooms.LastSyancKey == SyncKeyString.LeagueHost;
            else if (rooms.LastSyancKey == SyncKeyString.LeagueGuest && !sm.isTransitMaskCollider) // the guest may just be leaving
            {
                if (page == League_TeamDetailFriendBattle) sm.Go(League_MatchingFriendBattle);
                SetOut();
            }
        }

        private void LoseOpponent()
        {
            hasGuest = false;
            data.kickButton.SetActive(false);
            data.startButton.isEnabled = false;
            if (isHost) return; // another guest may come
            switch (rooms.LastLeaveCause)
            {
                case LeaveCause.MySelf: break;
                case LeaveCause.Kicked:
                    ed.friendBattleInputId = "";
                    OpenConnectOutDialog(ConfirmDialogType.LeagueFriendBattleDisconnectedFromOpponent);
                    break;
                default:
                    OpenConnectOutDialog(rooms.wasLeft ? ConfirmDialogType.LeagueFriendBattleOpponentLeftFromRoom : ConfirmDialogType.LeagueConnectOut);
                    break;
            }
        }

        /// <summary>
        /// If a window was open when the season ended, the player is told now. The friend may already have the new season, with other items on the field, and both
        /// would see different battles.
        /// </summary>
        public void SetOut()
        {
            if (!isSeasonOver) manager.StartRoutine(FriendBattleRoad.SetOut(OpenConnectOutDialog));
            else
            {
                isOver = true;
                LeaveRooms();
                TellAndLeave(ConfirmDialogType.ReturnHomeForChangeSeason);
            }
        }

        /// <param name="reason">The reason to show. Null if the player has already read it and is redirected.</param>
        private void OpenConnectOutDialog(ConfirmDialogType? reason)
        {
            (isOver, ed.isMatched) = (true, false);
            Play(SE_Type.SE_MATCHING_NG);
            StopConnection();
            cm.CloseLeagueMatching();
            if (reason != null) cm.OpenConfirmDialog(reason.Value, static close =>
            {
                close();
                sm.Go(League_SelectFriendBattle);
            });
        }
    }
}
