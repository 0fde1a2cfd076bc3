using static BattleRangeBlock;
using static GameUtility;

/// <summary>
/// The lines that a touch or an action draws on the field: arrows, areas and curved lines.
/// Points are in field coordinates. The first point only sets where the next line starts.
/// </summary>
public partial class LineMarker
{
    /// <summary>Whether to draw over the units.</summary>
    public bool topView;
    public bool enable = true;
    /// <summary>Whether the last arrow is shortened, to leave space for its target.</summary>
    public bool lastBack;
    /// <summary>The number of lines at the start that aren't drawn.</summary>
    public int skipIndex;
    public Color color = Color.white;
    /// <summary>Whether the arrows belong to a technique.</summary>
    public bool skill;
    /// <summary>How far above their first point curved lines start.</summary>
    public float polyStartY;
    public TextureType blockTexType;

    private List<LineDetail> details = [];
    private int pMax;
    private Vector2? startP;
    private Vector2 lastP;
    private float mulAlpha = 1, fadeAlpha;

    [Offered]
    public bool isStartPoint => startP != null;
    public bool isFadeOutAnimation => fadeAlpha > 0;
    public bool isUpdate => enable && pMax > 0;

    public void ClearPoint()
    {
        startP = null;
        enable = true;
        ClearLine();
    }

    /// <summary>Removes all lines and starts again at the first point.</summary>
    public void ClearLine()
    {
        pMax = skipIndex = 0;
        (mulAlpha, fadeAlpha) = (1, 0);
        lastP = startP ?? Vector2.zero;
    }

    public void SetColor(Color color, float alpha) => this.color = color.WithAlpha(alpha);

    public void StartFadeOut() => fadeAlpha = 1;

    [Offered]
    public LineMarker Clone()
    {
        var clone = (LineMarker)MemberwiseClone();
        clone.details = details.ConvertAll(line => line.Clone());
        return clone;
    }

    // ---- lines --------------------------------------------------------------------------------------------------

    public void SetLastPoint(Vector2 point)
    {
        lastP = ToPanel(point);
        startP ??= lastP;
    }

    /// <param name="toNext">Whether the next line starts where this one ends.</param>
    public void AddPoint(Vector2 point, bool toNext = true)
    {
        if (startP == null)
        {
            SetLastPoint(point);
            return;
        }
        var line = Add(MarkerManager.LineType.Arrow, lastP);
        line.nextP = ToPanel(point);
        var way = line.nextP - lastP;
        line.len = way.length;
        line.rot = Quaternion.AboutZ(MathF.Atan2(way.y, way.x) * 180 / MathF.PI);
        line.last = lastBack;
        if (toNext) lastP = line.nextP;
    }

    /// <summary>Adds a curved arrow. The width is a factor for its end.</summary>
    public void AddLinePoint(Vector2 point, PolyLine.ArrowType type, float width)
    {
        var end = ToPanel(point);
        if (startP == null) startP = end;
        else
        {
            var line = Add(MarkerManager.LineType.PolyLine, lastP);
            (line.nextP, line.lineType, line.len) = (end, type, width);
        }
        lastP = end;
    }

    private static Vector2 ToPanel(Vector2 point) => new(mirrorWorld ? -point.x : point.x, -point.y);

    private LineDetail Add(MarkerManager.LineType type, Vector2 point)
    {
        if (pMax == details.Count) details.Add(new());
        var line = details[pMax++];
        (line.type, line.point, line.top, line.color, line.skill) = (type, point, topView, color, skill);
        return line;
    }

    // ---- areas --------------------------------------------------------------------------------------------------

    /// <param name="angle">Clockwise, in degrees.</param>
    public void AddPreset(MarkerManager.LineType type, Vector2 point, float angle, int param1, int param2, float scale)
    {
        var area = Add(type, ToPanel(point));
        area.rot = Quaternion.AboutZ(mirrorWorld ? angle : -angle);
        (area.param1, area.param2, area.len, area.texType) = (param1, param2, scale, blockTexType);
    }

    /// <summary>Adds an area whose position and angle are final.</summary>
    public void AddRangeCircle_Custom(Vector2 point, float angle, CircleData circle, float scale)
    {
        if (circle.type is >= 0 and <= 3) AddPreset(circle.type + MarkerManager.LineType.Circle, point, angle, circle.width, circle.param, scale);
    }

    /// <param name="circle">Null for the attack's own area.</param>
    public void AddRangeCircle_Custom(Vector2 point, float angle, CharacterUnit.AttackParamInfo attack, CircleData circle, float scale) =>
        AddRangeCircle_Custom(LayerOf(point, !attack.compute.isGimmickList), angle, circle ?? attack.circle, scale);

    /// <summary>Adds an area around a point, with the offset and angle of its data.</summary>
    public void AddRangeCircle_Simple(Vector2 point, CircleData circle, float scale) =>
        AddRangeCircle_Custom(point + circle.OffsetToVector2().FlipY(), circle.circleAngle, circle, scale);

    public void AddRangeCircle_Simple(Vector2 point, CircleData circle, float scale, bool topView) =>
        AddRangeCircle_Simple(LayerOf(point, topView), circle, scale);

    public void AddRangeCircle_Simple(Vector2 point, CharacterUnit.AttackParamInfo attack, CircleData circle, float scale) =>
        AddRangeCircle_Simple(point, circle ?? attack.circle, scale, !attack.compute.isGimmickList);

    /// <summary>Areas of things that stay on the ground are drawn on the ground, behind the units.</summary>
    private Vector2 LayerOf(Vector2 point, bool isTop)
    {
        topView = isTop;
        return isTop ? point : point - cCenterOffset;
    }
}
