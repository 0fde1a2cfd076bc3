/// <summary>Darkens the canvas around an area.</summary>
public sealed class TutorialMask : Component
{
    /// <param name="maskAlpha">From 0 to 255.</param>
    public void SetMask(Vector2 centre, Vector2 size, float maskAlpha)
    {
        (centre, size) = OnWholeUnits(centre, size);
        foreach (var (at, extent) in TutorialCollider.Around(centre, size))
        {
            var piece = new SceneObject("piece") { layer = sceneObject.layer };
            piece.transform.parent = transform;
            piece.transform.localPosition = at;
            piece.transform.localScale = Vector3.one;
            var dark = piece.Add<UITexture>();
            (dark.mainTexture, dark.color) = (Texture.white, Color.black.WithAlpha(maskAlpha / 255));
            dark.SetSize((int)extent.x, (int)extent.y);
        }
    }

    /// <summary>Extends the area to whole units, because pieces that end between two pixels leave a light line.</summary>
    private static (Vector2 centre, Vector2 size) OnWholeUnits(Vector2 centre, Vector2 size)
    {
        Vector2 low = centre - size * 0.5f, high = centre + size * 0.5f;
        (low, high) = (new(MathF.Floor(low.x), MathF.Floor(low.y)), new(MathF.Ceiling(high.x), MathF.Ceiling(high.y)));
        return ((low + high) * 0.5f, high - low);
    }
}
