using Net;

/// <summary>What the player sees of calls. Actions run when the button of a page is pressed.</summary>
public interface ICallOverlay
{
    /// <summary>A call is under way: screens take no actions until it is closed.</summary>
    void ConnectOpen();

    void ConnectClose();

    /// <summary>The connection is lost; the button asks again.</summary>
    void OpenNetwokError(Action retry);

    /// <summary>A notice closes when its button is pressed, except the one about a new version.</summary>
    void OpenConfirmDialog(CommonManager.ConfirmDialogType dialogType, Action pressed, params object[] values);

    /// <summary>The server's own words.</summary>
    void OpenMaintenanceDialog(DialogData text, Action pressed);

    /// <summary>The boot has a page of its own for errors.</summary>
    void OpenBootError(StatusCode status, Action retry);

    void Go(TransitMode page);
    void GoBack();

    /// <summary>The back button works again.</summary>
    void ReleaseBackButton();

    /// <summary>The player has more or less of something than the bar above says.</summary>
    void ShowBelongings() { }

    void AnnounceAchievements(List<uint> ids);

    /// <summary>The next league result offers to make friends again.</summary>
    void AllowFriendRequest();
}
