/// <summary>
/// Selects one of several items in a ring by dragging, and calculates a smooth position between them. Its owner reports the touches, calls <see cref="Update"/>
/// in each frame, and reads the position.
/// </summary>
[Offered]
public abstract class FlickBase(int count, float indexWidth, float min, float max)
{
    public enum Phase { Wait, Drag, Keep, Reduction }

    private const float resist = 0.9f, flickMinD = 10, minV = 10, duration = 0.9f, FlickPower = 200, AlmostHalf = 0.5f, Enough = 0.15f;

    public int index, count = count;
    /// <summary>The position between the items, from 0 to their number.</summary>
    public float dispIndex;

    private int dragIndex;
    private float drag, velocity;
    private bool isDrag, dragEnable;

    /// <summary>The distance that the finger moves per item.</summary>
    public float indexWidth = indexWidth;
    /// <summary>The limits at a right angle to the movement. Touches that begin outside are ignored.</summary>
    public float validRangeMin = min, validRangeMax = max;
    /// <summary>The fraction of the speed that remains after each passed item.</summary>
    public float pduration = 1;

    public Phase phase { get; private set; }

    /// <summary>Whether it follows vertical movements.</summary>
    protected virtual bool isVertical => false;

    private float ComputeD(Vector2 way) => isVertical ? way.y : way.x;

    public void Renew(int count) => (index, this.count, dispIndex, drag, dragEnable) = (0, Math.Max(1, count), 0, 0, false);

    public void Move(Vector2 distance) => Follow(ComputeD(distance));

    private void Follow(float way)
    {
        if (!dragEnable) return;
        drag -= way;
        int step = drag > indexWidth / 2 ? 1 : drag < -indexWidth / 2 ? -1 : 0;
        if (step != 0) velocity *= pduration;
        index = Wrap(index + step);
        drag -= step * indexWidth;
        dispIndex = Wrap(index + drag / indexWidth);
    }

    public void Update()
    {
        if (isDrag) return;
        if (Math.Abs(velocity) > minV)
        {
            Follow(velocity);
            velocity *= resist;
            if (Math.Abs(velocity) > minV) return;
            Settle();
            phase = Phase.Reduction;
        }
        else if (Math.Abs(Rest) > 1e-5f) dispIndex = Wrap(index + duration * Rest);
        else (dispIndex, phase) = (index, Phase.Wait);
    }

    /// <summary>The distance from the selected item to the position, in the shorter direction.</summary>
    private float Rest => Wrap(dispIndex - index + count / 2f) - count / 2f;

    /// <summary>
    /// After a short flick that has gone far enough, the next item is selected, unless the finger flicked in the opposite direction at the end.
    /// </summary>
    private void Settle()
    {
        if (index == dragIndex && Rest * velocity < 0 && Math.Abs(Rest) is > Enough and < AlmostHalf) index = Wrap(index + Math.Sign(Rest));
    }

    private int Wrap(int place) => (place % count + count) % count;
    private float Wrap(float place) => (place % count + count) % count;

    public void ChangePhase(Phase next) => phase = next;

    public void Renew(int count, float indexWidth, float min, float max)
    {
        (this.indexWidth, validRangeMin, validRangeMax) = (indexWidth, min, max);
        Renew(count);
    }

    public void StartTouch(Vector2 position)
    {
        float beside = isVertical ? position.x : position.y;
        dragEnable = validRangeMin < beside && beside < validRangeMax;
        (drag, isDrag, phase, velocity, dragIndex) = (0, true, Phase.Drag, 0, index);
    }

    public void ResetTouch() => dragEnable = false;

    /// <summary>Called when the finger leaves. After a quick movement, the ring continues to turn.</summary>
    public void Flick(Vector2 distance)
    {
        (isDrag, phase) = (false, Phase.Reduction);
        if (!dragEnable) return;
        float way = ComputeD(distance);
        velocity = Math.Abs(way) < flickMinD ? 0 : way * FlickPower / indexWidth;
        if (Math.Abs(velocity) > minV) phase = Phase.Keep;
    }
}

[Offered]
public sealed class FlickView(int count, float indexWidth, float min, float max) : FlickBase(count, indexWidth, min, max);

[Offered]
public sealed class YFlickView(int count, float indexWidth, float min, float max) : FlickBase(count, indexWidth, min, max)
{
    protected override bool isVertical => true;
}

/// <summary>For menus whose buttons rotate around an axis.</summary>
[Offered]
public abstract class FlickMenuBase(int count, float indexWidth, float min, float max) : FlickBase(count, indexWidth, min, max);

[Offered]
public sealed class FlickMenuRotX(int count, float indexWidth, float min, float max) : FlickMenuBase(count, indexWidth, min, max)
{
    protected override bool isVertical => true;
}

[Offered]
public sealed class FlickMenuRotY(int count, float indexWidth, float min, float max) : FlickMenuBase(count, indexWidth, min, max);
[Offered]
public sealed class FlickMenuRotZ(int count, float indexWidth, float min, float max) : FlickMenuBase(count, indexWidth, min, max);
