/// <summary>
/// The table that carries a list's rows. The player pulls it up and down, it glides on after a flick, and it never leaves its range: at a
/// local y of 0 it shows the list's top. Rows hand on what they hear of fingers.
/// </summary>
public sealed class EndlessScroller : Component
{
    private const float UsualPower = 0.1f, LeastFlick = 30, NearlyThere = 5, WheelStep = 120;

    public float cellHeight = 135, windowHeight = 550;
    /// <summary>How many rows are made.</summary>
    public int viewCount = 6;

    /// <summary>The height of everything that can be pulled into the window.</summary>
    [NotKept] public float totalHeight;

    /// <summary>What is left to glide, downwards; 0 at rest.</summary>
    [NotKept] public float mDeltaScrollY;

    private float mScrollPower = UsualPower, mStartPosition, mDragStartPosition, mDragPosition;
    private double mCheckTime;
    private bool mIsDragging, mIsClickStart, isReleased;
    private bool _isMoving = true;

    /// <summary>The player may scroll.</summary>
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

    // ---- where it is --------------------------------------------------------------------------------------------

    public void SetPosition() => y = Math.Clamp(y, 0, maxY);

    public void Drop() => SetPosition();

    /// <summary>Back into its range; there a glide ends too.</summary>
    public void ResetPosition()
    {
        if (y >= 0 && y <= maxY) return;
        SetPosition();
        Stop();
    }

    /// <summary>To a share of its range, at once.</summary>
    public void MovePosition(float percente)
    {
        if (_isMoving) y = maxY * percente;
    }

    /// <summary>Glides there, by so great a part of the way in each frame.</summary>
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

    // ---- fingers ------------------------------------------------------------------------------------------------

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

    /// <summary>The finger, in the space in which the table moves.</summary>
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
