/// <summary>Draws arrows, areas and pins on the field. They are laid out in every frame, with reused objects.</summary>
public partial class MarkerManager : RoutineManagerBase
{
    public enum LineType { Arrow, Circle, Box, Cross, Hole, Support, PolyLine }

    /// <summary>An object that a pin can be attached to.</summary>
    public interface IMarkerPoint
    {
        Vector2 getMarkerTransPosition { get; }
    }

    public readonly UseObjectList<UISprite> frontArrows = new(), backArrows = new(), backSArrows = new();
    public readonly UseObjectList<BattleRangeBlock> frontBlocks = new(), backBlocks = new();
    public readonly UseObjectList<PolyLine> polyLines = new();

    private readonly LineMarker marker = new();

    /// <summary>Returns the marker that touches and actions draw with.</summary>
    public LineMarker GetMarker() => marker;

    /// <summary>Prepares the objects of a battle. Other screens set the creators themselves.</summary>
    public void Initialize()
    {
        var gm = GameManager.instance;
        var container = gm.container;
        frontArrows.creator = () => gm.CreateUIArrow(container.panelRoot, "06_yajirushi_yellow");
        backArrows.creator = () => gm.CreateUIArrow(container.panelBgRoot, "06_yajirushi_bk");
        backSArrows.creator = () => gm.CreateUIArrow(container.panelBgRoot, "06_yajirushi_kunai");
        frontBlocks.creator = () =>
        {
            var block = gm.CreateUIRangeBlock(container.panelCenter, gm.renderQueue_centerPanel);
            if (block != null && container.reachRoot != null) block.transform.parent = container.reachRoot;
            return block;
        };
        backBlocks.creator = () =>
        {
            var block = gm.CreateUIRangeBlock(container.panelBg, gm.renderQueue_bgPanel);
            block.sortingOrder = GameUtility.GetOrderLayerValue(GameUtility.OrderLayer.Back);
            return block;
        };
        polyLines.creator = gm.CreatePolyLine;
    }

    public void Destroy()
    {
        foreach (var arrows in new[] { frontArrows, backArrows, backSArrows }) arrows.Destroy();
        backBlocks.Destroy();
        frontBlocks.Destroy();
        polyLines.Destroy();
    }

    public void Clear() => marker.ClearPoint();

    public void Update(bool isBlindField)
    {
        foreach (var arrows in new[] { frontArrows, backArrows, backSArrows }) arrows.Begin();
        backBlocks.Begin();
        frontBlocks.Begin();
        polyLines.Begin();
        foreach (var line in marker.Advance()) Draw(line);
        polyLines.End();
        frontBlocks.End();
        backBlocks.End();
        foreach (var arrows in new[] { backSArrows, backArrows, frontArrows }) arrows.End();
        UpdateCommunication(!isBlindField);
    }

    private void Draw(LineMarker.LineDetail line)
    {
        switch (line.type)
        {
            case LineType.Arrow:
                var arrow = (line.top ? frontArrows : line.skill ? backSArrows : backArrows).Get();
                marker.LoopUpdate(line, arrow);
                break;
            case LineType.PolyLine:
                marker.LoopUpdate(line, polyLines.Get());
                break;
            case not LineType.Support when line.hasArea:
                marker.LoopUpdate(line, (line.top ? frontBlocks : backBlocks).Get());
                break;
        }
    }
}
