/// <summary>
/// Settings and interrupted battles are stored on the player's device. If they can't be saved, a notice appears, but only once until saving has worked again.
/// </summary>
public partial class CommonManager
{
    private double freeSince;
    private bool isFolderTold;

    /// <summary>
    /// The built-in server shows its own message while it can't save. To avoid a second one, this notice waits until no other window has been open for a while,
    /// because the next attempt to save may succeed.
    /// </summary>
    private void TellOfFolder()
    {
        if (!Preferences.isStuck) isFolderTold = false;
        if (!Preferences.isStuck || !isFree || sm.isTransitMaskCollider || UIManager.instance.isTelling) freeSince = Time.realNow;
        if (!isReady || isFolderTold || Time.realNow - freeSince <= Preferences.Pause) return;
        OpenConfirmDialog(Preferences.isOutOfReach ? ConfirmDialogType.FolderUnread : ConfirmDialogType.FolderLocked, close =>
        {
            isFolderTold = true; // not earlier, because the sign of a request may have replaced the notice
            close();
        }, Folders.data);
    }
}
