/// <summary>The area of a skill or attack, and how it pushes units back.</summary>
public class CircleData
{
    public uint id;
    public string name = "_", langId = "_";
    /// <summary>1 is a box, 2 a cross, 3 a hole, and any other value a circle.</summary>
    public int type;
    public int width, param;
    public int circleAngle, circleOffsetX, circleOffsetY;
    /// <summary>How far it pushes. Below 0, it pulls.</summary>
    public int blowScalar;
    public int blowProbability, blowOffsetX, blowOffsetY;
    /// <summary>A factor of 0 limits the push to the other axis.</summary>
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

    /// <summary>Returns the movement of a unit that is hit. A pull ends at its origin, so that the unit doesn't move past it.</summary>
    public Vector2 PointToBlowVector(Vector2 search, Vector2 target)
    {
        var away = target - (search + new Vector2(blowOffsetX, blowOffsetY) - OffsetToVector2());
        if (blowScaleY <= 0) return new Vector2(away.x <= 0 ? -1 : 1, 0) * Math.Max(-Math.Abs(away.x), blowScalar);
        if (blowScaleX <= 0) return new Vector2(0, away.y <= 0 ? -1 : 1) * Math.Max(-Math.Abs(away.y), blowScalar);
        var push = away.normalized * Math.Max(-away.length, blowScalar);
        return new Vector2(push.x * blowScaleX, push.y * blowScaleY);
    }
}
