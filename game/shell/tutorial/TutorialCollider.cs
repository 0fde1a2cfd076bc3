using static TutorialManager;

/// <summary>Blocks touches outside of an area.</summary>
public sealed class TutorialCollider : Component
{
    public void SetCollider(Vector2 centre, Vector2 size)
    {
        foreach (var (at, extent) in Around(centre, size))
        {
            var wall = sceneObject.Add<BoxCollider>();
            (wall.center, wall.size) = (at, extent);
        }
    }

    /// <summary>Returns the four areas around the given one.</summary>
    public static IEnumerable<(Vector2 centre, Vector2 size)> Around(Vector2 centre, Vector2 size)
    {
        const float right = TutorialWidth / 2f, top = TutorialHeight / 2f;
        Vector2 low = centre - size * 0.5f, high = centre + size * 0.5f;
        yield return (new(0, (top + high.y) / 2), new(TutorialWidth, Math.Max(0, top - high.y)));
        yield return (new(0, (low.y - top) / 2), new(TutorialWidth, Math.Max(0, low.y + top)));
        yield return (new((low.x - right) / 2, centre.y), new(Math.Max(0, low.x + right), size.y));
        yield return (new((right + high.x) / 2, centre.y), new(Math.Max(0, right - high.x), size.y));
    }
}
