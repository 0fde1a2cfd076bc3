using static TransitMode;

/// <summary>Players who leave the pages of a room also leave the room.</summary>
public partial class SceneManager
{
    public void LeaveMultiPlay(SceneList _nextSceneName, TransitMode _nextTransit, bool _isBackKey, Action _callback)
    {
        if (!CommonManager.isInstance || nowScene == null) return;
        var page = (TransitMode)nowScene.to;
        if (PageBook.Of(page) is { isStandby: true } or { isReachedFromRoom: true })
            AskToLeaveRoom(Leave, Stay);
        else
        {
            DisconnectMultiPlay();
            GoOn();
        }

        void Leave(Action close)
        {
            close?.Invoke();
            if (_isBackKey && page is Location_Top_mission_Guest_standby or Location_Top_mission_Guest_mode_standby) MultiplayManager.instance.LeaveRoom();
            else DisconnectMultiPlay();
            GoOn();
        }

        void Stay(Action close)
        {
            close?.Invoke();
            _callback?.Invoke();
        }

        void GoOn()
        {
            _callback?.Invoke();
            Ask(_nextSceneName, _nextTransit);
        }
    }

    /// <summary>Asks whether to leave the room. The host's question says that the room closes.</summary>
    public static void AskToLeaveRoom(Action<Action> leave, Action<Action> stay) =>
        cm.OpenCommonDialog(MultiplayManager.instance.Client is { isMaster: true, CurrentRoom.PlayerCount: > 1 } ? CommonManager.CommonDialogType.CloseRoom
            : CommonManager.CommonDialogType.LeaveMultiPlayRoomConfirmation, leave, stay);

    public void DisconnectMultiPlay()
    {
        if (!MultiplayManager.isInstance || MultiplayManager.instance.Client is not { isRunning: true }) return;
        MultiplayManager.instance.ConnectStop();
        ed.ResetMultiPlayerListData();
    }

    /// <summary>Whether the players of a room wait for each other on this page.</summary>
    public static bool IsMultPlayStandBy(TransitMode page) => PageBook.Of(page).isStandby;
}
