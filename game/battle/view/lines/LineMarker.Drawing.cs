using static GameUtility;
using static MarkerManager;

public partial class LineMarker
{
    private const float ArrowDepth = -20, AreaDepth = 50;
    private const int RoomAtEnd = 40;

    /// <summary>A line or area in panel coordinates, where y points up.</summary>
    public class LineDetail
    {
        public LineType type;
        public PolyLine.ArrowType lineType;
        /// <summary>The length of an arrow, the scale of an area, or the factor by which a curved line is wider at its end.</summary>
        public float len;
        public int param1, param2;
        public Quaternion rot;
        public Vector2 point, nextP;
        public bool top, last, skill;
        public Color color;
        public BattleRangeBlock.TextureType texType;

        public bool hasArea => type == LineType.Hole ? param1 > 0 || param2 > 0 : param1 >= 1 && param2 > 0;

        [Offered]
        public LineDetail Clone() => (LineDetail)MemberwiseClone();
    }

    /// <summary>Advances the fade-out and returns the lines to draw in this frame.</summary>
    public IEnumerable<LineDetail> Advance()
    {
        if (!isUpdate) yield break;
        if (fadeAlpha > 0)
        {
            fadeAlpha = Math.Max(0, fadeAlpha - Time.delta);
            mulAlpha = EaseInQuad(fadeAlpha);
        }
        for (int i = Math.Max(0, skipIndex); i < pMax; i++) yield return details[i];
    }

    private Color Faded(LineDetail line) => line.color.WithAlpha(line.color.a * mulAlpha);

    public void LoopUpdate(LineDetail line, UISprite arrow)
    {
        int width = (int)line.len - (line.last && line == details[pMax - 1] ? RoomAtEnd : 0);
        arrow.SetSize(width, arrow.height);
        arrow.color = Faded(line);
        arrow.transform.localPosition = new(line.point.x, line.point.y, ArrowDepth);
        arrow.transform.localRotation = line.rot;
        arrow.transform.localScale = new(Math.Clamp((float)width / Math.Max(1, arrow.minWidth), 0, 1), line.top ? 1 : 0.5f, 1);
    }

    public void LoopUpdate(LineDetail line, BattleRangeBlock area)
    {
        area.SetBlock((BattleRangeBlock.BlockType)line.type, line.param1, line.param2, line.len, line.texType);
        area.color = Faded(line);
        area.transform.localPosition = new(line.point.x, line.point.y, AreaDepth);
        area.transform.localRotation = line.rot;
    }

    public void LoopUpdate(LineDetail line, PolyLine curve)
    {
        curve.SetArrowType(line.lineType);
        (curve.startWidth, curve.endWidth) = (cPolyLineWidth, cPolyLineWidth * line.len);
        curve.UpdateArrow(line.point + new Vector2(0, polyStartY), line.nextP);
    }
}
