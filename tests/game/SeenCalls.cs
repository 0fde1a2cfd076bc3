using Net;

namespace Tests;

/// <summary>Replaces the overlay: records the pages and notices that requests open, and presses their buttons.</summary>
public sealed class SeenCalls : ICallOverlay, IDisposable
{
    private Action pressed;

    public SeenCalls() => NetworkManager.overlay = this;

    public List<string> Pages { get; } = [];

    public bool IsConnecting { get; private set; }

    public void Press()
    {
        var action = pressed;
        pressed = null;
        action?.Invoke();
    }

    public void ConnectOpen() => IsConnecting = true;
    public void ConnectClose() => IsConnecting = false;
    public void OpenNetwokError(Action retry) => Show("lost", retry);
    public void OpenConfirmDialog(CommonManager.ConfirmDialogType dialogType, Action pressed, params object[] values) =>
        Show($"{dialogType}{string.Concat(values)}", pressed);
    public void OpenMaintenanceDialog(DialogData text, Action pressed) => Show(text.body, pressed);
    public void OpenBootError(StatusCode status, Action retry) => Show($"boot {(int)status}", retry);
    public void Go(TransitMode page) => Pages.Add($"{page}");
    public void GoBack() => Pages.Add("back");
    public void ReleaseBackButton() { }
    public void AllowFriendRequest() { }
    public void AnnounceAchievements(List<uint> ids) => Pages.Add(string.Join(",", ids));
    public void Dispose() => NetworkManager.overlay = null;

    private void Show(string page, Action pressed)
    {
        Pages.Add(page);
        this.pressed = pressed;
    }
}
