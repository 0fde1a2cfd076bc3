/// <summary>Shows how far a list has been pulled, and fades while it rests. The player can pull the knob too.</summary>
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

    /// <summary>The way that the knob has.</summary>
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

    /// <summary>Comes out of its fading.</summary>
    public void ResetScrollBar()
    {
        mStartedTween = false;
        foreach (var tween in mTweenAlphas)
        {
            tween.enabled = false;
            tween.ResetToBeginning();
        }
    }

    /// <summary>Puts the knob where the table is.</summary>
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

    /// <summary>The nearest place that the knob may have.</summary>
    public Vector3 SetPosition(float x, float y, float z) => new(x, Math.Clamp(y, -knobWay, 0), z);

    // ---- fingers ------------------------------------------------------------------------------------------------

    public void OnPress(bool isPressed)
    {
        if (!mTable.isMoving) return;
        (bar.width, knob.width) = isPressed ? ((int)(mBarWidth * Wider), (int)(mKnobWidth * Wider)) : (mBarWidth, mKnobWidth);
        if (isPressed) mTable.MovePositionPress(TakeKnob(), Power);
    }

    public void OnDrag()
    {
        if (mTable.isMoving) mTable.MovePosition(TakeKnob());
    }

    /// <summary>Brings the knob under the finger and tells the share of the list that it stands for.</summary>
    private float TakeKnob()
    {
        var touch = Touches.current;
        if (touch != null && touch.camera != null) SetKnob(transform.ToLocal(touch.camera.ToWorld(touch.position)).y + knob.height / 2);
        return knobWay > 0 ? -knob.transform.localPosition.y / knobWay : 0;
    }
}
