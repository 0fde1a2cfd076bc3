/// <summary>Shows a title and a text while it is pressed.</summary>
public class PopupMsgButton : Component
{
    public Popup popupPrefab;
    [NotKept] public string titleText = "", contentText = "";

    private Popup popup;

    public void OnPress(bool isDown)
    {
        if (isDown && popup == null) popup = popupPrefab.Copy(transform);
        if (popup == null) return;
        if (isDown) popup.Initialize(titleText, contentText, Vector3.zero);
        else popup.Fade();
    }

    protected override void OnDisabled()
    {
        if (popup != null) popup.sceneObject.SetActive(false);
    }

    /// <summary>The next touch creates a new one.</summary>
    public void End()
    {
        if (popup != null) Destroy(popup.sceneObject);
    }
}

/// <summary>
/// A small window that explains the object below it. Its size depends on the text, it stays within the screen, and it remains readable for a while after a tap.
/// </summary>
public class Popup : LanguageUtil
{
    private const int Above = 60, Rim = 30, Side = 40, Gap = 5;

    private const double FadeSeconds = 3;

    private static Popup last;

    public UISprite Bg;
    public UILabel Title, Des;

    private double end;

    /// <param name="place">The position of the explained object, relative to the window's parent.</param>
    public void Initialize(string title, string text, Vector3 place)
    {
        if (last != null && last != this) last.sceneObject.SetActive(false);
        last = this;
        end = double.MaxValue;
        Get<UIPanel>().alpha = 1;
        sceneObject.SetActive(true);
        (Title.text, Des.text) = (title, text);
        int titleHeight = title == "" ? 0 : Title.height + Gap;
        Bg.SetSize((int)Math.Max(Title.printedSize.x, Des.printedSize.x) + 2 * Side, titleHeight + Des.height + 2 * Rim);
        Title.transform.localPosition = new Vector3(0, (Bg.height - Title.height) / 2f - Rim);
        Des.transform.localPosition = new Vector3(0, (Des.height - Bg.height) / 2f + Rim);
        transform.localPosition = place + new Vector3(0, Above + Bg.height / 2f);
        float unit = (transform.ToWorld(new(1, 0)) - transform.position).x; // scenes are much smaller than their canvas
        var most = new Vector3((VirtualWidth - Bg.width) / 2f, (VirtualHeight - Bg.height) / 2f) * unit;
        var stands = transform.position;
        transform.position = new Vector3(Math.Clamp(stands.x, -most.x, most.x), Math.Clamp(stands.y, -most.y, most.y), stands.z);
    }

    /// <summary>Called when the finger has left the object.</summary>
    public void Fade() => end = Time.unscaledNow + FadeSeconds;

    protected override void OnFrame()
    {
        double left = end - Time.unscaledNow;
        if (left <= 0) sceneObject.SetActive(false);
        else if (left < FadeSeconds) Get<UIPanel>().alpha = (float)(left * 2);
    }

    private const float VirtualWidth = 750, VirtualHeight = 1334;
}
