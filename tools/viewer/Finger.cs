namespace Viewer;

/// <summary>Touches objects by their names, in the place where a player would.</summary>
internal static class Finger
{
    /// <summary>Rows can't be touched while they are flying in. This takes less than a second.</summary>
    private const int Patience = 90;

    /// <summary>
    /// Clicks NAME, PARENT/NAME or NAME:2 for the second one, or a point X,Y from the top left. Returns null if it was hit, otherwise the reason for the
    /// failure.
    /// </summary>
    public static string Click(string path, Action<int> passFrames)
    {
        if (path.Split(',') is [var x, var y] && float.TryParse(x, out float across) && float.TryParse(y, out float down))
        {
            Tap(new Vector2(across, Screen.height - down), passFrames);
            return null;
        }
        for (int frames = 0; frames < Patience && World.FindAll<PageMenuSlideIn>().Exists(static rows => rows.enabled); frames++) passFrames(1);
        string[] parts = path.Split(':');
        string[] names = parts[0].Split('/');
        int place = parts.Length > 1 && int.TryParse(parts[1], out int given) ? Math.Max(1, given) : 1;
        var targets = World.FindAll<BoxCollider>().Where(collider => IsCalled(collider.transform, names)).ToList();
        if (targets.Count < place)
            return $"{path} can't be touched; these can: {string.Join(", ", World.FindAll<BoxCollider>().Where(IsInFront).Select(static collider => collider.sceneObject.name).Distinct())}";

        var target = targets[place - 1];
        var point = PointOf(target);
        var hit = TouchTarget.At(point, out _);
        if (hit != target.sceneObject) return hit == null ? $"{path} can't be touched" : $"{hit.name} covers {path}";
        Tap(point, passFrames);
        return null;
    }

    private static void Tap(Vector2 point, Action<int> passFrames)
    {
        Touches.Press(0, point);
        passFrames(4);
        Touches.Release(0, point);
        passFrames(1);
    }

    /// <summary>The last name is that of the object itself. The others belong to objects above it, in the same order.</summary>
    private static bool IsCalled(Transform at, string[] names)
    {
        if (!Has(at, names[^1])) return false;
        int left = names.Length - 1;
        for (var above = at.parent; above is not null && left > 0; above = above.parent)
            if (Has(above, names[left - 1])) left--;
        return left == 0;
    }

    /// <summary>Objects that were copied from a layout have its folder in their names.</summary>
    private static bool Has(Transform at, string name) => at.sceneObject.name == name || at.sceneObject.name.EndsWith("/" + name);

    /// <summary>Whether nothing covers the centre of the object.</summary>
    public static bool IsInFront(BoxCollider collider) => TouchTarget.At(PointOf(collider), out _) == collider.sceneObject;

    public static Vector2 PointOf(BoxCollider collider)
    {
        var camera = Camera.Seeing(collider.sceneObject.layer);
        return camera == null ? new Vector2(-1, -1) : camera.ToScreen(collider.transform.ToWorld(collider.center));
    }
}
