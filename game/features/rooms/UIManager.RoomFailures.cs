using static CommonManager;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Errors while connecting to a room. Only one notice is shown at a time, and it decides what follows.</summary>
public partial class UIManager
{
    private const int RETRY_COUNT_MAX = 3;

    /// <summary>How long to wait before an empty lobby is checked again, in milliseconds. Another player may just be opening a room.</summary>
    private const int LookInterval = 1000;

    protected static MultiplayManager mm => MultiplayManager.instance;

    /// <summary>Whether the player has confirmed the team. From then on, the connection is monitored.</summary>
    public bool isClickStandbyOk { get; set; }

    private int retryRoomListCount = RETRY_COUNT_MAX, lastLook;

    /// <summary>Returns false if the player was told that the connection is lost.</summary>
    /// <param name="callback">Called after the notice, instead of what usually follows.</param>
    public bool CheckConnectMulti(Action callback, bool isMailInvitation = false)
    {
        if (mm.isFailed) return false;
        bool isLate = mm.IsMissingTiimeOver;
        if (mm.Client is not { isRunning: true } && isLate)
        {
            if (isMailInvitation) FailedConnectMultiToTransit(callback);
            else FailedConnectMultiToStay(callback);
            return false;
        }
        if (!isLineLost) return true;
        if (isLate) FailedConnectMultiToStay(callback);
        else FailedConnectTimeOverMultiToStay(callback);
        return false;
    }

    /// <summary>Whether the connection is lost for good. It can be restored while others wait in the player's room, otherwise only for some attempts.</summary>
    public bool isLineLost => mm.CurrentPlayerState switch
    {
        Code.Disconnect when mm.LastLeaveCause == LeaveCause.MySelf || mm.isCurrentRoom || mm.Client?.RetryCount < RETRY_COUNT_MAX => mm.IsMissingTiimeOver,
        Code.Disconnect => true,
        Code.Connecting or Code.Entering => mm.IsMissingTiimeOver,
        _ => false,
    };

    public void FailedConnectMulti(Action callback) => Tell(ConfirmDialogType.MultiConnectError, () =>
    {
        mm.isFailed = false;
        callback?.Invoke();
    });

    public void FailedConnectMultiToStay(Action callback) => FailedConnectMulti(() =>
    {
        StopFlow();
        EnterPageAgain();
        callback?.Invoke();
    });

    public void FailedConnectTimeOverMultiToStay(Action callback) => FailedConnectMulti(() =>
    {
        StopFlow();
        (callback ?? EnterPageAgain)();
    });

    public void FailedConnectMultiToTransit(Action callback) => FailedConnectMulti(() =>
    {
        StopFlow();
        (callback ?? ToHome)();
    });

    [Offered]
    public void FailedConnectMultiToHome() => FailedConnectMulti(ToHome);

    private void StopFlow() => (mm.isFailed, isClickStandbyOk) = (true, false);

    private static void EnterPageAgain() => sm.Go((TransitMode)ed.transitParamTo);

    private static void ToHome() => sm.Go(Home_Home);

    private static void Tell(ConfirmDialogType notice, Action closed)
    {
        if (mm.isFailed) return;
        mm.ConnectStop();
        mm.isFailed = true;
        cm.ConnectClose();
        cm.OpenConfirmDialog(notice, close =>
        {
            close();
            closed();
        });
    }

    /// <summary>Says why a room can't be joined: it is full or gone, or the password is wrong. The player stays in the lobby.</summary>
    public void FailedJoinRoom(LeaveCause cause, Action callback)
    {
        cm.ConnectClose();
        mm.isFailed = true;
        cm.OpenConfirmDialog(cause switch
        {
            LeaveCause.Deleted => ConfirmDialogType.MultiGuestRoomBreakUp,
            LeaveCause.WrongPass => ConfirmDialogType.MultiNotMatchPassword,
            LeaveCause.Full => ConfirmDialogType.MultiRoomFull,
            _ => ConfirmDialogType.MultiRoomNotExist,
        }, close =>
        {
            close();
            callback?.Invoke();
            mm.isFailed = false;
        });
    }

    public void FailedCreateRoom()
    {
        bool hasLeft = mm.LastLeaveCause == LeaveCause.MySelf;
        mm.ConnectStop();
        cm.ConnectClose();
        mm.isFailed = false;
        if (hasLeft) sm.GoBack();
        else Tell(ConfirmDialogType.MultiRoomCreateError, () => mm.isFailed = isClickStandbyOk = false);
    }

    /// <summary>Returns true as soon as the lobby has rooms. If there are none for a while, the player is told, but not while a dialog is open.</summary>
    public bool CheckRoomList(Action callback)
    {
        if (mm.isFailed || mm.CurrentPlayerState != Code.InLobby || mm.RoomInfoList == null) return false; // the player may be joining a room
        if (mm.RoomCount > 0)
        {
            cm.ConnectClose();
            return true;
        }
        if (MultiplayClient.now - lastLook < LookInterval || cm.isAnyDialogOpen) return false;
        lastLook = MultiplayClient.now;
        if (--retryRoomListCount > 0) return false;
        cm.ConnectClose();
        mm.isFailed = true;
        // A room number without any results mustn't hide all other rooms forever.
        bool hadNumber = !string.IsNullOrEmpty(ed.userInfo.searchRoomId) && mm.LobbyId == ed.userInfo.searchRoomId;
        if (hadNumber)
        {
            ed.userInfo.searchRoomId = "";
            ed.userInfo.Save();
        }
        bool isInvited = mm.connectCaller == MultiplayManager.CallerType.Mail;
        cm.OpenConfirmDialog(isInvited ? ConfirmDialogType.MultiRoomNotExist : hadNumber ? ConfirmDialogType.LeagueFriendBattleNotExistTargetRoom
            : ConfirmDialogType.NoSearchMultiRoomList, close =>
        {
            close();
            retryRoomListCount = RETRY_COUNT_MAX;
            callback?.Invoke();
        });
        return false;
    }
}
