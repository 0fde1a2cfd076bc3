/// <summary>Settings and open battles lie on the player's device. That they can't be saved he reads once, and again when it happens anew.</summary>
public partial class CommonManager
{
    private double freeSince;
    private bool isFolderTold;

    /// <summary>
    /// A server within the program can't save either, and says so until it can. Whoever has read it there isn't told again: by the next attempt there
    /// may be room.
    /// </summary>
    private void TellOfFolder()
    {
        if (!Preferences.isStuck) isFolderTold = false;
        if (!Preferences.isStuck || !isFree || sm.isTransitMaskCollider || UIManager.instance.isTelling) freeSince = Time.realNow;
        if (!isReady || isFolderTold || Time.realNow - freeSince <= Preferences.Pause) return;
        OpenConfirmDialog(Preferences.isOutOfReach ? ConfirmDialogType.FolderUnread : ConfirmDialogType.FolderLocked, close =>
        {
            isFolderTold = true; // only now: a call's sign may have taken the notice's place
            close();
        }, Folders.data);
    }
}
