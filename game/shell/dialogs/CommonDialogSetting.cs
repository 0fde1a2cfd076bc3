/// <summary>Builds a window from its texts: as high as they need, with one button or two.</summary>
[Serializable]
public partial class CommonDialogSetting
{
    public enum WindowType { None = -1, Normal, Scroll, Num }

    public enum verticalPoint { top, bottom }

    /// <summary>Shows where the window goes and how wide it is.</summary>
    public UISprite windowBg;
    public SceneObject windowPrefab, windowScrollPrefab;
    public bool isYesButton, isNoButton;
    /// <summary>As high as its text.</summary>
    public bool isAutoWindowSize = true;

    /// <summary>Each is given the action that closes the window.</summary>
    [NotKept] public Action<Action> yesCallback, noCallback;

    public CommonDialogBase window { get; private set; }

    public CommonDialogBase CreateWindow(Transform root, Action onYesClick, Action onNoClick, UILabel label = null) => null;

    public void DestoryWindow() { }

    /// <summary>With two buttons. Those without a text say yes and no.</summary>
    public void SetState(string headerText, string bodyText, string yesText, string noText, Action<Action> yesCallback, Action<Action> noCallback,
        bool useTitleBox) => (this.yesCallback, this.noCallback) = (yesCallback, noCallback);

    /// <summary>With one button.</summary>
    public void SetState(string headerText, string bodyText, string yesText, Action<Action> yesCallback, bool useTitleBox) =>
        (this.yesCallback, noCallback) = (yesCallback, null);

    /// <summary>Writes the texts and lays the window out.</summary>
    public virtual void UpdateUI() { }
}
