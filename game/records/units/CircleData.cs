/// <summary>The area of a skill or attack, and how it knocks back.</summary>
public class CircleData
{
    public uint id;
    public string name = "_", langId = "_";
    /// <summary>1 box, 2 cross, 3 hole, any other a circle.</summary>
    public int type;
    public int width, param;
    public int circleAngle, circleOffsetX, circleOffsetY;
    /// <summary>How far it pushes; below 0 it pulls.</summary>
    public int blowScalar;
    public int blowProbability, blowOffsetX, blowOffsetY;
    /// <summary>A factor of 0 confines the push to the other axis.</summary>
    public float blowScaleX = 1, blowScaleY = 1;

    public CircleData Clone() => (CircleData)MemberwiseClone();

    public CircleData CloneRange()
    {
        var clone = Clone();
        clone.circleOffsetX = clone.circleOffsetY = 0;
        return clone;
    }

    public void Mirror()
    {
        circleAngle = -circleAngle;
        circleOffsetX = -circleOffsetX;
        blowOffsetX = -blowOffsetX;
    }

    public bool IsFindCircle() => width != 0 && param != 0;

    public Vector2 OffsetToVector2() => new(circleOffsetX, circleOffsetY);

    /// <summary>Where a hit sends the target. A pull ends at its origin, so that nobody flies past it.</summary>
    public Vector2 PointToBlowVector(Vector2 search, Vector2 target)
    {
        var away = target - (search + new Vector2(blowOffsetX, blowOffsetY) - OffsetToVector2());
        if (blowScaleY <= 0) return new Vector2(away.x <= 0 ? -1 : 1, 0) * Math.Max(-Math.Abs(away.x), blowScalar);
        if (blowScaleX <= 0) return new Vector2(0, away.y <= 0 ? -1 : 1) * Math.Max(-Math.Abs(away.y), blowScalar);
        var push = away.normalized * Math.Max(-away.length, blowScalar);
        return new Vector2(push.x * blowScaleX, push.y * blowScaleY);
    }
}
