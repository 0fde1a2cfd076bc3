namespace Engine;

/// <summary>
/// Finds the foremost object at a point: by the depth of the cameras, then the z of the colliders, then the drawing order of panels and widgets.
/// </summary>
internal static class TouchTarget
{
    /// <summary>Objects with a lower alpha can't be touched.</summary>
    private const float LeastAlpha = 0.001f;

    private static readonly List<Camera> Cameras = [];

    /// <param name="alsoShut">Whether to include objects of panels that don't take touches any more, but are still visible.</param>
    public static SceneObject At(Vector2 screen, out Camera through, bool alsoShut = false)
    {
        Cameras.Clear();
        foreach (var taking in UICamera.on)
        {
            var camera = taking.Get<Camera>();
            if (camera == null || !camera.isOn || camera.target != null || !camera.pixels.Contains(screen)) continue;
            int place = 0; // with equal depths, the camera that draws last comes first
            while (place < Cameras.Count && Cameras[place].depth > camera.depth) place++;
            Cameras.Insert(place, camera);
        }
        foreach (var camera in Cameras)
        {
            var found = Front(camera, camera.ToWorld(screen), alsoShut);
            if (found == null) continue;
            through = camera;
            return found.sceneObject;
        }
        through = null;
        return null;
    }

    private static BoxCollider Front(Camera camera, Vector3 point, bool alsoShut)
    {
        BoxCollider front = null;
        (int nearness, int panelDepth, int panelAge, long widget) best = default;
        foreach (var collider in BoxCollider.on.all)
        {
            if (!camera.Sees(collider.sceneObject.layer) || !collider.Contains(point) || AlphaOf(collider) < LeastAlpha
                || !alsoShut && IsShut(collider.transform) || IsCutOff(collider, point)) continue;
            var rank = Rank(collider);
            if (front != null && rank.CompareTo(best) < 0) continue;
            (front, best) = (collider, rank);
        }
        return front;
    }

    public static float AlphaOf(SceneObject target) => target?.Get<BoxCollider>() is { } collider ? AlphaOf(collider) : 0;

    private static float AlphaOf(BoxCollider collider)
    {
        var widget = collider.Get<UIWidget>();
        if (widget != null) return widget.finalAlpha;
        var panel = collider.Get<UIPanel>();
        return panel != null ? panel.finalAlpha : UIPanel.AlphaAbove(collider.transform);
    }

    /// <summary>Whether a panel above doesn't take touches.</summary>
    public static bool IsShut(Transform at)
    {
        for (; at is not null; at = at.parent)
            if (at.sceneObject.Get<UIPanel>() is { takesTouches: false }) return true;
        return false;
    }

    /// <summary>Whether a panel above clips the object at this point.</summary>
    private static bool IsCutOff(BoxCollider collider, Vector3 point)
    {
        for (var panel = UIPanel.Find(collider.transform); panel != null; panel = panel.transform.parent == null ? null : UIPanel.Find(panel.transform.parent))
            if (panel.clips && !panel.clipArea.Contains(panel.transform.ToLocal(point))) return true;
        return false;
    }

    private static (int, int, int, long) Rank(BoxCollider collider)
    {
        float z = collider.transform.ToWorld(collider.center).z;
        var widget = collider.Get<UIWidget>();
        var panel = UIPanel.Find(collider.transform);
        // Rounded, so that differences below a tenth of a pixel don't count.
        return ((int)MathF.Round(-z * 10000), panel == null ? 0 : panel.depth, panel == null ? 0 : panel.sceneObject.age,
            widget == null ? long.MinValue : widget.order);
    }
}
