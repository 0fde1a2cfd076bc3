/// <summary>
/// Lets a line that is longer than its place run: it leaves to the left, comes back from the right and rests. The label stands on its left
/// end, in a panel that cuts it off and has its origin in the middle.
/// </summary>
public class LabelScroller : Component
{
    public UILabel targetLabel;

    /// <summary>In units of the world each second: on the way out, and on the way back in.</summary>
    public float speed = 0.1f, fastSpeed = 1;

    /// <summary>Seconds before the first run, and of rest after each.</summary>
    public float delayTime = 3, pauseTime = 1;

    /// <summary>How much of the line can be seen, and how wide the place is from whose right edge it comes back.</summary>
    public float width = 750, screenWidth = 750;

    /// <summary>How much further it goes than its own length.</summary>
    public float space;

    private Vector3 startPosition;
    private string text = "";
    private int length;
    private float timer = 1;

    /// <summary>What must be hidden before it may come back.</summary>
    protected virtual float extent => length;
    protected virtual float way => extent + space;

    protected override void OnStart()
    {
        if (targetLabel != null) startPosition = targetLabel.transform.localPosition;
        Setup();
        timer = delayTime;
    }

    /// <summary>A new text begins at its start, and can be read before it moves.</summary>
    public virtual void Setup()
    {
        if (targetLabel == null || targetLabel.text == text && targetLabel.width == length) return;
        targetLabel.transform.localPosition = startPosition;
        (targetLabel.overflow, targetLabel.maxLineCount) = (LabelOverflow.ResizeFreely, 1);
        (text, length, timer) = (targetLabel.text, targetLabel.width, Math.Max(timer, pauseTime));
    }

    protected override void OnFrame()
    {
        Setup();
        if (targetLabel == null || width >= extent) return;
        if (timer > 0)
        {
            timer -= Time.delta;
            return;
        }
        var place = targetLabel.transform;
        bool isComingBack = place.localPosition.x > startPosition.x;
        place.MoveAlong((isComingBack ? fastSpeed : speed) * Time.delta);
        if (isComingBack && place.localPosition.x <= startPosition.x) (place.localPosition, timer) = (startPosition, pauseTime);
        else if (place.localPosition.x < -way) place.localPosition = startPosition with { x = screenWidth / 2 };
    }
}

/// <summary>The same for a label whose drawn size counts.</summary>
public sealed class LabelScroller_JewelShop : LabelScroller
{
    public float scrollWidth = 500;

    protected override float extent => targetLabel.printedSize.x + targetLabel.fontSize / 2f;
    protected override float way => extent + scrollWidth;
}

internal static class RunningLabels
{
    /// <summary>To the left by a distance of the world.</summary>
    public static void MoveAlong(this Transform place, float distance) =>
        place.localPosition -= new Vector3(distance / place.parent.worldScale.x, 0);
}
