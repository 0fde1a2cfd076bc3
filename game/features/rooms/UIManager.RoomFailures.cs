using static CommonManager;
using static TransitMode;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>What can go wrong on the way into a room. One notice at a time tells the player, and leads him on.</summary>
public partial class UIManager
{
    private const int MostAttempts = 3;

    /// <summary>Somebody may be opening a room right now: so long an empty lobby is looked at again.</summary>
    private const int LookInterval = 1000;

    protected static MultiplayManager mm => MultiplayManager.instance;

    /// <summary>The player has said that his team is ready: from then on his connection is watched.</summary>
    public bool isClickStandbyOk { get; set; }

    private int retryRoomListCount = MostAttempts, lastLook;

    /// <summary>False if the player has been told that the connection is gone.</summary>
    /// <param name="callback">In place of what follows the notice otherwise.</param>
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

    /// <summary>A broken line comes back as long as others wait in the player's room, and elsewhere for some attempts.</summary>
    public bool isLineLost => mm.CurrentPlayerState switch
    {
        Code.Disconnect when mm.LastLeaveCause == LeaveCause.MySelf || mm.isCurrentRoom || mm.Client?.RetryCount < MostAttempts => mm.IsMissingTiimeOver,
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

    /// <summary>Somebody was quicker, the password is another one, or the room is gone. The player stays in the lobby.</summary>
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

    /// <summary>True as soon as the lobby has rooms. Where there are none for a while, the player hears it, but not over a window in which he types.</summary>
    public bool CheckRoomList(Action callback)
    {
        if (mm.isFailed || mm.CurrentPlayerState != Code.InLobby || mm.RoomInfoList == null) return false; // he may be on his way into one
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
        // A number under which nobody is found doesn't hide everybody else's rooms for ever.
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
            retryRoomListCount = MostAttempts;
            callback?.Invoke();
        });
        return false;
    }
}
