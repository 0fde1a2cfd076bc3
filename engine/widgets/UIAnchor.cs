namespace Engine;

/// <summary>Keeps its object at an edge, a corner or the centre of another object or of the camera's view.</summary>
public class UIAnchor : Component
{
    public Pivot side = Pivot.Center;

    /// <summary>The object to follow. If null, it is the camera that draws the object.</summary>
    [Optional] public Transform container;

    /// <summary>An additional offset, as a share of the container's size.</summary>
    public Vector2 relativeOffset;

    /// <summary>An additional offset, in canvas units.</summary>
    public Vector2 pixelOffset;

    protected override void OnAfterFrame()
    {
        var camera = container == null ? Camera.Seeing(sceneObject.layer) : null;
        if (container == null && camera == null) return;
        var (min, max) = Anchors.WorldArea(camera == null ? container : camera.transform);
        var point = min + (max - min) * new Vector3(side.X() + relativeOffset.x, side.Y() + relativeOffset.y);
        if (transform.parent is not null) point = transform.parent.ToLocal(point);
        transform.localPosition = new Vector3(point.x + pixelOffset.x, point.y + pixelOffset.y, transform.localPosition.z);
    }
}
