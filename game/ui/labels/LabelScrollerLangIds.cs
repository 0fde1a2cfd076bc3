/// <summary>Shows several texts one after the other in a single line. Each enters from the right, pauses, and leaves to the left.</summary>
[Offered]
public sealed class LabelScrollerLangIds : Component
{
    public UILabel targetLabel;
    public float speed = 0.1f, fastSpeed = 1, delayTime = 3, pauseTime = 1, width = 750, screenWidth = 750, space;

    /// <summary>The keys of the texts.</summary>
    public List<string> dispLangIds = [];

    private int dispLangIdIndex, length;
    private Vector3 startPosition, scrollStartPosition;
    private string text = "";
    private float timer = 1;

    /// <summary>A single text that fits doesn't move.</summary>
    public bool IsScroll => dispLangIds.Count != 1 || width < length;

    /// <summary>Whether the text is still entering.</summary>
    public bool IsReachStartPoint => targetLabel.transform.localPosition.x > startPosition.x;

    protected override void OnStart()
    {
        if (targetLabel == null) return;
        if (dispLangIds.Count == 0) targetLabel.text = "";
        startPosition = targetLabel.transform.localPosition;
        scrollStartPosition = startPosition with { x = screenWidth / 2 };
        (targetLabel.overflow, targetLabel.maxLineCount) = (LabelOverflow.ResizeFreely, 1);
        Setup();
        timer = delayTime;
    }

    private void Setup()
    {
        if (dispLangIdIndex < dispLangIds.Count) targetLabel.text = ExternalData.instance.GetLanguageData(dispLangIds[dispLangIdIndex]);
        if (targetLabel.text == text && targetLabel.width == length) return;
        (text, length) = (targetLabel.text, targetLabel.width);
        targetLabel.transform.localPosition = IsScroll ? scrollStartPosition : startPosition;
    }

    protected override void OnFrame()
    {
        if (targetLabel == null || dispLangIds.Count == 0) return;
        Setup();
        if (!IsScroll || IsPauseScroll()) return;
        bool isComingBack = IsReachStartPoint;
        targetLabel.transform.MoveAlong((isComingBack ? fastSpeed : speed) * Time.delta);
        if (isComingBack)
        {
            if (!IsReachStartPoint) (targetLabel.transform.localPosition, timer) = (startPosition, Math.Max(timer, pauseTime));
        }
        else if (targetLabel.transform.localPosition.x < -(space + length))
        {
            targetLabel.transform.localPosition = scrollStartPosition;
            ChangeLanguage();
        }
    }

    /// <summary>Must be called only once a frame, since each call also shortens the pause.</summary>
    public bool IsPauseScroll()
    {
        if (timer <= 0) return false;
        timer -= Time.delta;
        return true;
    }

    /// <summary>Shows the next text. If there is only one, nothing happens.</summary>
    public void ChangeLanguage()
    {
        if (dispLangIds.Count < 2) return;
        dispLangIdIndex = (dispLangIdIndex + 1) % dispLangIds.Count;
        Setup();
        targetLabel.transform.localPosition = scrollStartPosition;
    }

    public void AddLangId(string id) => dispLangIds.Add(id);

    public void ResetLangId()
    {
        dispLangIds.Clear();
        dispLangIdIndex = 0;
    }
}
