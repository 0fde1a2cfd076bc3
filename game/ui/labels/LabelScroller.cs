/// <summary>
/// Scrolls a line that is too long for its place: it leaves to the left, returns from the right and pauses. The label's position is its left end. It must be in
/// a panel that clips it and has its origin in the middle.
/// </summary>
public class LabelScroller : Component
{
    public UILabel targetLabel;

    /// <summary>The speeds of leaving and of returning, in world units per second.</summary>
    public float speed = 0.1f, fastSpeed = 1;

    /// <summary>Seconds before the first movement, and of the pause after each one.</summary>
    public float delayTime = 3, pauseTime = 1;

    /// <summary>The visible width of the line, and the width of the area from whose right edge it returns.</summary>
    public float width = 750, screenWidth = 750;

    /// <summary>How far the line moves beyond its own length.</summary>
    public float space;

    private Vector3 startPosition;
    private string text = "";
    private int length;
    private float timer = 1;

    /// <summary>The length that has to disappear before the line can return.</summary>
    protected virtual float extent => length;
    protected virtual float way => extent + space;

    protected override void OnStart()
    {
        if (targetLabel != null) startPosition = targetLabel.transform.localPosition;
        Setup();
        timer = delayTime;
    }

    /// <summary>A new text starts at its beginning, and can be read before it moves.</summary>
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

/// <summary>A scroller that uses the printed size of the label.</summary>
public sealed class LabelScroller_JewelShop : LabelScroller
{
    public float scrollWidth = 500;

    protected override float extent => targetLabel.printedSize.x + targetLabel.fontSize / 2f;
    protected override float way => extent + scrollWidth;
}

internal static class RunningLabels
{
    /// <summary>Moves to the left by a distance in world units.</summary>
    public static void MoveAlong(this Transform place, float distance) =>
        place.localPosition -= new Vector3(distance / place.parent.worldScale.x, 0);
}
