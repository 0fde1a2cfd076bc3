using Net;

/// <summary>Shows the player the progress and errors of requests. The given actions run when the player presses the notice's button.</summary>
public interface ICallOverlay
{
    /// <summary>Shows that a request is running. Screens accept no input until it is closed.</summary>
    void ConnectOpen();

    void ConnectClose();

    /// <summary>Whether a window is waiting for the player's answer. Another one would replace it.</summary>
    bool isOpenCommonDialogOpen => false;

    /// <summary>Shows that the connection is lost. The button repeats the request.</summary>
    void OpenNetwokError(Action retry);

    /// <summary>Opens a notice. Its button closes it, except for the notice about a new version.</summary>
    void OpenConfirmDialog(CommonManager.ConfirmDialogType dialogType, Action pressed, params object[] values);

    /// <summary>Opens a notice with a text from the server.</summary>
    void OpenMaintenanceDialog(DialogData text, Action pressed);

    /// <summary>Shows an error during the boot, which has its own page for errors.</summary>
    void OpenBootError(StatusCode status, Action retry);

    void Go(TransitMode page);
    void GoBack();

    /// <summary>Enables the back button again.</summary>
    void ReleaseBackButton();

    /// <summary>Updates the amounts in the header after the player's belongings have changed.</summary>
    void ShowBelongings() { }

    void AnnounceAchievements(List<uint> ids);

    /// <summary>Lets the next league result offer a friend request again.</summary>
    void AllowFriendRequest();
}
