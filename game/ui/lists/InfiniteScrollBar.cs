/// <summary>Shows the position of a list, and fades out while it rests. The player can also drag the knob.</summary>
public sealed class InfiniteScrollBar : Component
{
    private const int LeastKnob = 10;
    private const float Wider = 1.25f, Power = 0.1f;

    public UISprite bar, knob;

    private EndlessScroller mTable;
    private TweenAlpha[] mTweenAlphas = [];
    private float mWindowHeight, mTotalHeight, mPrevPosY;
    private int mKnobMotionRange, mBarWidth, mKnobWidth;
    private bool mStartedTween, isInit;

    /// <summary>The distance that the knob can move.</summary>
    private float knobWay => mWindowHeight - knob.height;

    public void Initalize(EndlessScroller table, float windowHeight)
    {
        (mTable, mWindowHeight, mTotalHeight, mPrevPosY) = (table, windowHeight, table.totalHeight, 0);
        (mBarWidth, mKnobWidth, mKnobMotionRange) = (bar.width, knob.width, (int)windowHeight - 2);
        var collider = sceneObject.GetOrAdd<BoxCollider>();
        // Wide enough for a finger, and in front of the rows.
        (collider.size, collider.center) = (new Vector3(mBarWidth * 4, windowHeight, 1), new Vector3(0, -windowHeight / 2, -100));
        mTweenAlphas = [.. new[] { bar.Get<TweenAlpha>(), knob.Get<TweenAlpha>() }.Where(static tween => tween != null)];
        bar.height = (int)windowHeight;
        knob.height = Math.Max(LeastKnob, (int)(Math.Min(1, windowHeight / mTotalHeight) * windowHeight));
        isInit = true;
        ResetScrollBar();
    }

    /// <summary>Makes the bar visible again.</summary>
    public void ResetScrollBar()
    {
        mStartedTween = false;
        foreach (var tween in mTweenAlphas)
        {
            tween.enabled = false;
            tween.ResetToBeginning();
        }
    }

    /// <summary>Moves the knob to the table's position.</summary>
    [Offered]
    public void NobPosReset() => OnFrame();

    protected override void OnFrame()
    {
        if (!isInit || knob == null) return;
        float way = mTotalHeight - mWindowHeight, share = way > 0 ? mTable.y / way : 0;
        if (share != mPrevPosY)
        {
            mPrevPosY = share;
            ResetScrollBar();
            PlaceKnob(share);
        }
        else if (!mStartedTween)
        {
            mStartedTween = true;
            PlaceKnob(share);
            foreach (var tween in mTweenAlphas) tween.PlayForward();
        }
    }

    private void PlaceKnob(float share)
    {
        if (knob.height != mKnobMotionRange) SetKnob(-share * (mKnobMotionRange - knob.height));
    }

    private void SetKnob(float y) => knob.transform.localPosition = SetPosition(knob.transform.localPosition.x, y, 0);

    /// <summary>Returns the closest position that the knob can have.</summary>
    public Vector3 SetPosition(float x, float y, float z) => new(x, Math.Clamp(y, -knobWay, 0), z);

    // ---- touches ------------------------------------------------------------------------------------------------

    public void OnPress(bool isPressed)
    {
        if (!mTable.isMoving) return;
        (bar.width, knob.width) = isPressed ? ((int)(mBarWidth * Wider), (int)(mKnobWidth * Wider)) : (mBarWidth, mKnobWidth);
        if (isPressed) mTable.MovePositionPress(TakeKnob(), Power);
    }

    public void OnDrag()
    {
        if (!mTable.isMoving) return;
        mTable.mDeltaScrollY = 0; // the glide after the press would pull the list away from the finger
        mTable.MovePosition(TakeKnob());
    }

    public void OnScroll(float steps) => mTable.OnScroll(steps);

    /// <summary>Moves the knob to the finger, and returns its position as a fraction of the list.</summary>
    private float TakeKnob()
    {
        var touch = Touches.current;
        if (touch != null && touch.camera != null) SetKnob(transform.ToLocal(touch.camera.ToWorld(touch.position)).y + knob.height / 2);
        return knobWay > 0 ? -knob.transform.localPosition.y / knobWay : 0;
    }
}
