namespace Engine;

/// <summary>Looks at the world along z and draws what is on its layers. Cameras draw in the order of their depths.</summary>
public sealed class Camera : Component
{
    internal static readonly List<Camera> on = [];

    public float depth;

    /// <summary>A bit for each layer that the camera sees.</summary>
    public int layers = -1;

    /// <summary>Its part of the window, from 0 to 1, from the lower left corner.</summary>
    public Rect viewport = new(0, 0, 1, 1);

    /// <summary>Half the height that it sees, in world units.</summary>
    public float orthographicSize = 1;

    /// <summary>Fills its part of the window before it draws.</summary>
    public bool clears;

    public Color background = Color.black;

    /// <summary>Draws into this texture instead of the window.</summary>
    public Texture target;

    /// <summary>What the camera saw at the last <see cref="Drawing.Collect"/>.</summary>
    public DrawList drawList { get; } = new();

    internal override void SwitchedOn() => on.Add(this);
    internal override void SwitchedOff() => on.Remove(this);

    /// <summary>The first active camera that sees a layer, or null.</summary>
    public static Camera Seeing(int layer)
    {
        foreach (var camera in on)
            if (camera.Sees(layer)) return camera;
        return null;
    }

    public bool Sees(int layer) => (layers & 1 << layer) != 0;

    /// <summary>The camera's part of the window, or its target, in pixels.</summary>
    public Rect pixels
    {
        get
        {
            float width = target != null ? target.width : Screen.width, height = target != null ? target.height : Screen.height;
            return new Rect(viewport.x * width, viewport.y * height, viewport.width * width, viewport.height * height);
        }
    }

    public float aspect => pixels is var area && area.height > 0 ? area.width / area.height : 1;

    /// <summary>From the world to the camera's own space, where -1 to 1 fills its picture.</summary>
    public Matrix view
    {
        get
        {
            float height = orthographicSize == 0 ? 0 : 1 / orthographicSize;
            return Matrix.Place(Vector3.zero, Quaternion.identity,
                new Vector3(height / aspect, height, 1)) * Matrix.Place(transform.position, transform.rotation, Vector3.one).inverse;
        }
    }

    /// <summary>Where a point of the world is in the window, in pixels from its lower left corner.</summary>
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
