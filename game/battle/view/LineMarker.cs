/// <summary>The line of a move with the area at its end. Draws nothing until it is built.</summary>
public partial class LineMarker
{
    /// <summary>Over the units.</summary>
    public bool topView;
    public bool lastBack;
    public bool skill;
    public Color color = Color.white;
    public BattleRangeBlock.TextureType blockTexType;

    public void ClearPoint() { }

    public void ClearLine() { }

    public void StartFadeOut() { }

    public void SetColor(Color color, float alpha) => this.color = color.WithAlpha(alpha);

    public void SetLastPoint(Vector2 point) { }

    public void AddPoint(Vector2 point, bool toNext = true) { }

    public void AddRangeCircle_Custom(Vector2 point, float rotation, CircleData circle, float scale) { }

    public void AddRangeCircle_Simple(Vector2 point, CircleData circle, float scale) { }
}
