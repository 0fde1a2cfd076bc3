/// <summary>
/// The table that contains the rows of a list. The player drags it up and down, and it glides on after a flick, but never beyond its range. At a local y of 0,
/// it shows the top of the list. Rows pass their touches on to it.
/// </summary>
public sealed class EndlessScroller : Component
{
    private const float UsualPower = 0.1f, LeastFlick = 30, NearlyThere = 5, WheelStep = 120;

    public float cellHeight = 135, windowHeight = 550;
    /// <summary>The number of rows that are created.</summary>
    public int viewCount = 6;

    /// <summary>The height of the whole content.</summary>
    [NotKept] public float totalHeight;

    /// <summary>The remaining distance of a glide, downwards. 0 at rest.</summary>
    [NotKept] public float mDeltaScrollY;

    private float mScrollPower = UsualPower, mStartPosition, mDragStartPosition, mDragPosition;
    private double mCheckTime;
    private bool mIsDragging, mIsClickStart, isReleased;
    private bool _isMoving = true;

    /// <summary>Whether the player can scroll.</summary>
    public bool isMoving => _isMoving;

    public float maxY => Math.Max(0, totalHeight - windowHeight);

    public float y
    {
        get => transform.localPosition.y;
        private set
        {
            var place = transform.localPosition;
            if (place.y != value) transform.localPosition = new Vector3(place.x, value, place.z);
        }
    }

    public void SetMoving(bool flag)
    {
        _isMoving = flag;
        SetTouchable(flag);
    }

    protected override void OnEnabled()
    {
        SetTouchable(_isMoving);
        Stop();
    }

    // ---- position -----------------------------------------------------------------------------------------------

    public void SetPosition() => y = Math.Clamp(y, 0, maxY);

    public void Drop() => SetPosition();

    /// <summary>Moves the table back into its range, which also ends a glide.</summary>
    public void ResetPosition()
    {
        if (y >= 0 && y <= maxY) return;
        SetPosition();
        Stop();
    }

    /// <summary>Jumps to a position, given as a fraction of the range.</summary>
    public void MovePosition(float percente)
    {
        if (_isMoving) y = maxY * percente;
    }

    /// <summary>Glides to a position. In each frame, it covers the given fraction of the remaining distance.</summary>
    public void MovePositionPress(float percente, float power)
    {
        if (_isMoving) (mScrollPower, mDeltaScrollY) = (power, y - maxY * percente);
    }

    private void Stop() => (mScrollPower, mDeltaScrollY) = (UsualPower, 0);

    protected override void OnFrame()
    {
        ResetPosition();
        if (!_isMoving) return;
        if (mDeltaScrollY != 0) Glide();
        if (!isReleased) return;
        isReleased = false;
        SetTouchable(true);
    }

    private void Glide()
    {
        float step = mDeltaScrollY * mScrollPower;
        y -= step;
        mDeltaScrollY -= step;
        SetPosition();
        if (Math.Abs(mDeltaScrollY) <= NearlyThere) Stop();
    }

    // ---- touches ------------------------------------------------------------------------------------------------

    public void OnPress(bool isPressed)
    {
        if (!_isMoving) return;
        mIsDragging = false;
        (mDragStartPosition, mStartPosition) = (TouchedY(), y);
        if (isPressed)
        {
            mIsClickStart = true;
            mCheckTime = Time.now;
            Stop();
            SetTouchable(false); // a second finger would pull it away from the first
            return;
        }
        isReleased = true;
        if (!mIsClickStart) Flick();
        mIsClickStart = false;
        SetPosition();
    }

    public void OnDrag()
    {
        if (!_isMoving) return;
        mIsClickStart = false;
        if (Touches.current is not { id: 0 or 1 }) return;
        if (mIsDragging) y = mStartPosition + TouchedY() - mDragStartPosition;
        else (mIsDragging, mDragPosition) = (true, TouchedY());
    }

    public void OnScroll(float steps)
    {
        if (!_isMoving) return;
        Stop();
        y -= steps * WheelStep;
        SetPosition();
    }

    private void Flick()
    {
        float way = mDragPosition - mDragStartPosition, time = (float)(Time.now - mCheckTime);
        if (Math.Abs(way) >= LeastFlick && time > 0) (mScrollPower, mDeltaScrollY) = (UsualPower, way * 0.5f / time);
    }

    /// <summary>Returns the finger's position in the coordinates of the table's parent.</summary>
    private float TouchedY()
    {
        var touch = Touches.current;
        if (touch == null || touch.camera == null) return mDragStartPosition;
        var point = touch.camera.ToWorld(touch.position);
        return transform.parent == null ? point.y : transform.parent.ToLocal(point).y;
    }

    private void SetTouchable(bool isTouchable)
    {
        var collider = Get<BoxCollider>();
        if (collider != null) collider.enabled = isTouchable;
    }
}
