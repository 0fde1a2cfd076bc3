using Net;

/// <summary>What the player sees of requests to the server.</summary>
public partial class CommonManager : ICallOverlay
{
    protected override void OnCreated()
    {
        if (pageManager != null) NetworkManager.overlay = this;
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(NetworkManager.overlay, this)) NetworkManager.overlay = null;
        base.OnDestroyed();
    }

    void ICallOverlay.ConnectOpen() => ConnectOpen();

    void ICallOverlay.OpenConfirmDialog(ConfirmDialogType dialogType, Action pressed, params object[] values) => OpenConfirmDialog(dialogType, close =>
    {
        if (dialogType != ConfirmDialogType.VersionUp) close(); // the game can't continue without the new version
        pressed?.Invoke();
    }, values);

    void ICallOverlay.OpenMaintenanceDialog(DialogData text, Action pressed) => OpenMaintenanceDialog(text, close =>
    {
        close();
        pressed?.Invoke();
    });

    /// <summary>After the boot, rejected requests are reported elsewhere. Only a closed server has to be reported here.</summary>
    void ICallOverlay.OpenBootError(StatusCode status, Action retry)
    {
        if (status == StatusCode.ServiceUnavailable) ((ICallOverlay)this).OpenMaintenanceDialog(NetworkManager.instance.resData.dialog_message, retry);
    }

    void ICallOverlay.Go(TransitMode page) => sm.Go(page);
    void ICallOverlay.GoBack() => sm.GoBack();

    void ICallOverlay.ShowBelongings() => HeaderInfoUpdate();

    void ICallOverlay.ReleaseBackButton() => sm.SetTransitBackButton(false);

    void ICallOverlay.AnnounceAchievements(List<uint> ids)
    {
        var keys = ids.ConvertAll(static id => new AchievementKeyData(id, false));
        if (TutorialManager.isInstance && TutorialManager.instance.tpm != null) TutorialManager.instance.tpm.AddAchievementTelop(keys);
    }

    void ICallOverlay.AllowFriendRequest() => UIManager.instance.isFinishLeagueResultFriendRequest = false;
}
