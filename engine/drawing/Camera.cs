namespace Engine;

/// <summary>Draws the objects on its layers, looking along z. Cameras draw in the order of their depths.</summary>
public sealed class Camera : Component
{
    internal static readonly List<Camera> on = [];

    public float depth;

    /// <summary>The layers that the camera draws, one bit for each.</summary>
    public int layers = -1;

    /// <summary>The part of the window that the camera draws to, from 0 to 1, starting at the lower left corner.</summary>
    public Rect viewport = new(0, 0, 1, 1);

    /// <summary>Half the visible height, in world units.</summary>
    public float orthographicSize = 1;

    /// <summary>Whether the camera fills its viewport with the background colour before it draws.</summary>
    public bool clears;

    public Color background = Color.black;

    /// <summary>The texture that the camera draws into; null for the window.</summary>
    public Texture target;

    /// <summary>What the camera draws, as of the last <see cref="Drawing.Collect"/>.</summary>
    public DrawList drawList { get; } = new();

    internal override void SwitchedOn() => on.Add(this);
    internal override void SwitchedOff() => on.Remove(this);

    /// <summary>Returns the first active camera that draws a layer, or null.</summary>
    public static Camera Seeing(int layer)
    {
        foreach (var camera in on)
            if (camera.Sees(layer)) return camera;
        return null;
    }

    public bool Sees(int layer) => (layers & 1 << layer) != 0;

    /// <summary>The camera's viewport in the window or its target, in pixels.</summary>
    public Rect pixels
    {
        get
        {
            float width = target != null ? target.width : Screen.width, height = target != null ? target.height : Screen.height;
            return new Rect(viewport.x * width, viewport.y * height, viewport.width * width, viewport.height * height);
        }
    }

    public float aspect => pixels is var area && area.height > 0 ? area.width / area.height : 1;

    /// <summary>Converts from world space to the camera's space, where -1 to 1 fills the viewport.</summary>
    public Matrix view
    {
        get
        {
            float height = orthographicSize == 0 ? 0 : 1 / orthographicSize;
            return Matrix.Place(Vector3.zero, Quaternion.identity,
                new Vector3(height / aspect, height, 1)) * Matrix.Place(transform.position, transform.rotation, Vector3.one).inverse;
        }
    }

    /// <summary>Converts a point in the world to the window's pixels, from the lower left corner.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        var area = pixels;
        var point = view.Point(world);
        return new Vector3(area.x + (point.x + 1) / 2 * area.width, area.y + (point.y + 1) / 2 * area.height, point.z);
    }

    public Vector3 ToWorld(Vector3 screen)
    {
        var area = pixels;
        return view.inverse.Point(new Vector3((screen.x - area.x) / area.width * 2 - 1, (screen.y - area.y) / area.height * 2 - 1, screen.z));
    }
}
