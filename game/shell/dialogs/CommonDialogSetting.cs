/// <summary>
/// Creates a window with one or two buttons, whose height follows its text. Each page has its own setting; its layout defines the window's position and
/// template.
/// </summary>
[Serializable]
public partial class CommonDialogSetting
{
    public enum WindowType { None = -1, Normal, Scroll, Num }

    public enum verticalPoint { top, bottom }

    private const int buttonSspanX = 32;

    /// <summary>Defines the window's position and width. After the window has been created, it is the window's own background.</summary>
    public UISprite windowBg;
    public SceneObject windowPrefab;
    [Optional] public SceneObject windowScrollPrefab;
    public bool isYesButton = true, isNoButton;
    /// <summary>Whether the window's height follows its text.</summary>
    public bool isAutoWindowSize = true;

    /// <summary>Each callback receives the action that closes the window.</summary>
    [NotKept] public Action<Action> yesCallback, noCallback;

    public CommonDialogBase window { get; private set; }
    public WindowType type { get; private set; } = WindowType.None;

    /// <summary>Whether the next window's text can be scrolled.</summary>
    public bool isAutoScrollWindow { get; set; }

    public UILabel headerLabel { get; private set; }
    public UILabel bodyLabel { get; private set; }

    public int originalWidth { get; set; }
    public int originalHeight { get; set; }
    /// <summary>The vertical position of the text in a window of the original height.</summary>
    public float originalBodyY { get; set; }

    protected UISprite originalBg;
    private Tween pageTween;

    public CommonButtonSetting yesButtonSetting => SettingOf(^1);
    public CommonButtonSetting noButtonSetting => window != null && window.buttons.Length > 1 ? SettingOf(0) : null;

    /// <summary>Null if the window has no buttons.</summary>
    [Offered]
    public CommonButton[] windowButtons => window != null && window.buttons.Length > 0 ? window.buttons : null;

    private CommonButtonSetting SettingOf(Index button) => window == null || window.buttons.Length == 0 ? null : window.buttons[button].setting;

    // ---- windows ------------------------------------------------------------------------------------------------

    public CommonDialogBase CreateWindow(Transform root, Action onYesClick, Action onNoClick, UILabel label = null)
    {
        if (CreateWindow(root, label) != null) CreateButton(onYesClick, onNoClick);
        return window;
    }

    /// <param name="label">Shows the text instead of the window's own label.</param>
    public CommonDialogBase CreateWindow(Transform root, UILabel label = null) => Make(windowPrefab, WindowType.Normal, root, label);

    public CommonDialogBase CreateScrollWindow(Transform root, Action onYesClick, Action onNoClick, UILabel label = null)
    {
        if (CreateScrollWindow(root, label) != null) CreateButton(onYesClick, onNoClick);
        return window;
    }

    public CommonDialogBase CreateScrollWindow(Transform root, UILabel label = null) => Make(windowScrollPrefab, WindowType.Scroll, root, label);

    public void DestoryWindow()
    {
        if (window == null) return;
        Component.Destroy(window.sceneObject);
        (window, windowBg, type) = (null, originalBg, WindowType.None);
    }

    private CommonDialogBase Make(SceneObject template, WindowType kind, Transform root, UILabel label)
    {
        if (template == null || windowBg == null)
        {
            Log.Error($"{root.sceneObject.path}: the layout has no window");
            return null;
        }
        window = template.Copy(root).Get<CommonDialogBase>();
        window.sceneObject.SetLayer(windowBg.sceneObject.layer);
        int depth = root.Get<UIPanel>() is var page && page != null ? page.depth : 0; // some pages must cover lists that were created later
        foreach (var panel in window.GetAllBelow<UIPanel>(alsoInactive: true)) panel.depth += depth;
        if (originalBg == null)
        {
            originalBg = windowBg;
            (originalWidth, originalHeight) = (windowBg.width, windowBg.height);
            windowBg.enabled = false;
        }
        windowBg = window.baseBg;
        windowBg.transform.localPosition = originalBg.transform.localPosition;
        windowBg.SetSize(originalWidth, originalHeight);
        headerLabel = window.titleLabel;
        bodyLabel = label != null ? label : window.bodyLabel;
        headerLabel.languageID = bodyLabel.languageID = "";
        window.bodyLabel.enabled = label == null;
        originalBodyY = bodyLabel.transform.localPosition.y;
        pageTween = root.sceneObject.Get<Tween>();
        AddTweenAlpha(window.transform);
        type = kind;
        return window;
    }

    /// <summary>Lets everything below the target fade together with the page.</summary>
    public void AddTweenAlpha(Transform target)
    {
        if (pageTween != null && pageTween.isAutoColors) pageTween.AddAlphaList(target.sceneObject.GetAllBelow<UIWidget>(true).ToArray());
    }

    // ---- buttons ------------------------------------------------------------------------------------------------

    /// <summary>A window's buttons are created only once. If their number changes, a new window is needed.</summary>
    public void SetNoButton(bool isThere)
    {
        if (isNoButton != isThere) DestoryWindow();
        isNoButton = isThere;
    }

    public virtual void CreateButton(Action onYesClick, Action onNoClick)
    {
        if (window == null || !isYesButton || window.CreateButton(isNoButton ? 2 : 1) is not { } buttons) return;
        var yes = buttons[^1];
        int aside = isNoButton ? yes.originalWidth / 2 + buttonSspanX : 0;
        yes.callback = onYesClick;
        Place(yes, aside);
        if (isNoButton)
        {
            buttons[0].callback = onNoClick;
            buttons[0].setting.SetButtonType(CommonButtonSetting.ButtonType.green, false);
            Place(buttons[0], -aside);
        }
    }

    /// <summary>Creates a row of buttons for the given actions, and below it a button that changes nothing.</summary>
    protected void CreateWays(Action stay, params Action[] ways)
    {
        const int gap = 16;
        if (window == null || window.CreateButton(ways.Length + 1) is not { } buttons) return;
        var (width, height) = (buttons[0].originalWidth, buttons[0].originalHeight);
        for (int i = 0; i < ways.Length; i++)
        {
            buttons[i].callback = ways[i];
            Place(buttons[i], (2 * i - ways.Length + 1) * (width + gap) / 2, height * 5 / 4);
        }
        buttons[^1].callback = stay;
        buttons[^1].setting.SetButtonType(CommonButtonSetting.ButtonType.green, false);
        Place(buttons[^1], 0);
    }

    /// <summary>Makes room for the second row of buttons, after the height has been adjusted to the text. Returns by how much the text was moved up.</summary>
    protected int MakeRoomForWays(int air = 0)
    {
        int height = window.buttons[0].originalHeight + air;
        windowBg.height = originalBg.height += height;
        bodyLabel.transform.localPosition += new Vector3(0, height / 2);
        return height / 2;
    }

    /// <param name="above">The distance above the normal position of the buttons.</param>
    protected void Place(CommonButton button, int x, int above = 0)
    {
        SetAnchorPoint(button.baseBg, windowBg.transform, button.originalWidth, button.originalHeight, verticalPoint.bottom, x,
            window.buttonOffsetY + above);
        AddTweenAlpha(button.transform);
    }

    /// <summary>Anchors a widget to the upper or lower edge of another one, at a horizontal distance from its centre.</summary>
    public static void SetAnchorPoint(UIWidget target, Transform parent, int width, int height, verticalPoint vertical, int posX, int posY)
    {
        var anchors = target.anchors;
        anchors.left.Set(parent, 0.5f, posX - width / 2);
        anchors.right.Set(parent, 0.5f, posX + width / 2);
        bool isBottom = vertical == verticalPoint.bottom;
        anchors.bottom.Set(parent, isBottom ? 0 : 1, isBottom ? posY : -posY - height);
        anchors.top.Set(parent, isBottom ? 0 : 1, isBottom ? posY + height : -posY);
        target.UpdateAnchors();
    }

    /// <summary>Removes the anchors.</summary>
    [Offered]
    public static void ResetAnchorPoint(UIWidget target, int originalWidth, int originalHeight)
    {
        var anchors = target.anchors;
        foreach (var edge in new[] { anchors.left, anchors.right, anchors.bottom, anchors.top }) edge.Set(null, 0, 0);
        (target.width, target.height) = (originalWidth, originalHeight);
        target.UpdateAnchors();
    }
}
