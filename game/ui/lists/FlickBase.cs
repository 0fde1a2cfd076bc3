/// <summary>
/// Turns a finger's way into one of several things in a ring, and a place between them that follows it softly. Its owner tells it of the
/// finger, lets it go on in each frame, and reads where it is.
/// </summary>
[Offered]
public abstract class FlickBase(int count, float indexWidth, float min, float max)
{
    public enum Phase { Wait, Drag, Keep, Reduction }

    private const float resist = 0.9f, flickMinD = 10, minV = 10, duration = 0.9f, FlickPower = 200, AlmostHalf = 0.5f, Enough = 0.15f;

    public int index, count = count;
    /// <summary>Between the things: from 0 to their number.</summary>
    public float dispIndex;

    private int dragIndex;
    private float drag, velocity;
    private bool isDrag, dragEnable;

    /// <summary>The finger's way that is worth one thing.</summary>
    public float indexWidth = indexWidth;
    /// <summary>Beside the way that counts: a finger that comes down outside is nobody's.</summary>
    public float validRangeMin = min, validRangeMax = max;
    /// <summary>What each thing that it passes leaves of its speed.</summary>
    public float pduration = 1;

    public Phase phase { get; private set; }

    /// <summary>It follows the finger upwards and downwards.</summary>
    protected virtual bool isVertical => false;

    private float Along(Vector2 way) => isVertical ? way.y : way.x;

    public void Renew(int count) => (index, this.count, dispIndex, drag, dragEnable) = (0, Math.Max(1, count), 0, 0, false);

    public void Move(Vector2 distance) => Follow(Along(distance));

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

    /// <summary>From the chosen thing to where it is, the short way round.</summary>
    private float Rest => Wrap(dispIndex - index + count / 2f) - count / 2f;

    /// <summary>A short flick that has come far enough takes the next one after all, unless the finger has flicked it back.</summary>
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

    /// <summary>The finger leaves. Quick ones let it glide on.</summary>
    public void Flick(Vector2 distance)
    {
        (isDrag, phase) = (false, Phase.Reduction);
        if (!dragEnable) return;
        float way = Along(distance);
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

/// <summary>For menus whose buttons turn about an axis.</summary>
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
