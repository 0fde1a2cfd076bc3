/// <summary>Arrows, areas and pins on the field. Draws nothing until it is built.</summary>
public partial class MarkerManager : RoutineManagerBase
{
    private readonly LineMarker marker = new();

    /// <summary>What a pin can hang on.</summary>
    public interface IMarkerPoint
    {
        Vector2 getMarkerTransPosition { get; }
    }

    /// <summary>The one that a touch and the actions draw with.</summary>
    public LineMarker GetMarker() => marker;

    public void Initialize() { }

    public void Destroy() { }

    public void Update(bool isBlindField) { }

    public void Clear() => marker.ClearPoint();
}
