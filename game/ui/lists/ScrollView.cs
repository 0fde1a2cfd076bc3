/// <summary>
/// The scroll position of a list. It glides on after a touch, stays within its ends, and can be changed by its bar. Its owner reports the touches, and calls
/// <see cref="Update"/> in each frame. All heights are measured downwards.
/// </summary>
[Offered]
public sealed class ScrollView
{
    private const float DISTANCE_SOUND = 25, ScreenWidth = 640, BAR_ENABLE_RANGE = 40, BAR_BASE_POS_Y = 260, Glide = 0.8f, Noticed = 0.2f;
    private const int DELAY_FRAME = 10;

    private readonly List<Transform> targetList = [];
    private readonly float barOffset;
    private float prevY, vy, ticky, delay;
    private bool dragEnable, isBarDelay;
    private int waitFrame;
    private Vector3 cacheStartMousePos;

    public float viewTop { get; }
    public float viewHeight { get; }
    /// <summary>How far the list can be scrolled.</summary>
    public float height;
    public float y;
    public float barHeightOffset;
    /// <summary>Whether the content repeats after <see cref="loopHeight"/>, starting at <see cref="loopTop"/>.</summary>
    public bool isLoop;
    public int loopTop, loopHeight;

    /// <summary>Whether the finger drags the bar.</summary>
    public bool BarActive { get; private set; }

    public ScrollView(Transform target, float viewTop, float viewHeight, float height, float y, float barOffset)
    {
        targetList.Add(target);
        (this.viewTop, this.viewHeight, this.height, this.y, this.barOffset, prevY, ticky) = (viewTop, viewHeight, Math.Max(0, height), y, barOffset, y, y);
    }

    public Transform target => targetList[0];
    public bool isEnable => height > 0;
    public float top => viewTop + barOffset;
    public float size => viewHeight + barHeightOffset;

    /// <summary>The positions of the view's ends, as fractions of the whole.</summary>
    public float start => y / (height + viewHeight);
    public float end => (y + viewHeight) / (height + viewHeight);

    public int repeatCount => ((int)MathF.Floor(y) - loopTop) / loopHeight;

    /// <summary>Adds other objects that are moved together with the list.</summary>
    public void AddFollow(params Transform[] others) => targetList.AddRange(others.Where(static other => other != null));

    // ---- touches ------------------------------------------------------------------------------------------------

    /// <param name="canvas">Converts the position of the list to the finger's units.</param>
    public void StartTouch(VirtualResolution canvas, float x, float touchY)
    {
        BarDisable();
        float edge = -canvas.TransformToVirtual(target.parent.position).y;
        bool isInside = edge < touchY && touchY <= edge + viewHeight;
        bool isOnBar = x > ScreenWidth - BAR_ENABLE_RANGE;
        (dragEnable, isBarDelay, delay) = (isInside && !isOnBar, isInside && isOnBar, 0);
        if (isBarDelay) (waitFrame, cacheStartMousePos) = (DELAY_FRAME, new Vector3(x, touchY));
    }

    public void Move(Vector3 touch, float dy)
    {
        if (!isEnable) return;
        if (BarActive || isBarDelay) BarMove(touch, dy);
        else Move(dy);
    }

    public void Move(float dy) => y -= dy;

    /// <summary>Called when the finger leaves, with its speed.</summary>
    public void Scroll(float dy)
    {
        if (!isEnable) return;
        if (BarActive || isBarDelay) BarDisable();
        else if (dragEnable) vy = dy;
    }

    /// <summary>The middle of the thumb follows the finger. If the finger is already moving, the delay of the bar is skipped.</summary>
    public void BarMove(Vector3 touch, float dy)
    {
        if (isBarDelay && dy == 0) return;
        if (isBarDelay) waitFrame = 0;
        float thumb = size * viewHeight / (viewHeight + height), way = size - thumb;
        if (way > 0) y = height * Math.Clamp(touch.y - (BAR_BASE_POS_Y - top) - thumb / 2, 0, way) / way;
    }

    public void BarDisable() => (waitFrame, BarActive, isBarDelay) = (0, false, false);

    // ---- updates ------------------------------------------------------------------------------------------------

    public void Update()
    {
        y += vy;
        vy *= Glide;
        height = Math.Max(0, height);
        y = Math.Clamp(y, 0, height);
        float place = isLoop ? loopTop + ((int)MathF.Floor(y) - loopTop) % loopHeight : y;
        foreach (var moved in targetList) moved.localPosition = new Vector3(0, place);
        Tick(Math.Abs(y - prevY));
        prevY = y;
        if (!isBarDelay || --waitFrame > 0) return;
        (BarActive, isBarDelay) = (true, false);
        BarMove(cacheStartMousePos, 0);
    }

    /// <summary>Adds up the distance that was scrolled.</summary>
    private void Tick(float distance)
    {
        if (distance < Noticed) return;
        ticky += distance;
        delay -= Time.delta;
        if (delay <= 0 && ticky >= DISTANCE_SOUND) ticky = 0;
    }
}
