/// <summary>Shows the whole battle through a material, if there is one.</summary>
[Offered]
public sealed class BattlePostEffect : Component
{
    /// <summary>Covers the picture of this object's camera, on a layer that this camera doesn't draw.</summary>
    public UITexture screen;

    /// <summary>A separate camera that draws into the texture, because such a camera receives no touches.</summary>
    private Camera seen;

    [NotKept] public Material renderMat;

    public void ResetMaterial()
    {
        Destroy(renderMat);
        renderMat = null;
    }

    public void InitDangerMaterial() => ResetMaterial();

    protected override void OnFrame()
    {
        bool isShown = renderMat != null;
        screen.enabled = isShown;
        if (seen != null) seen.enabled = isShown;
        if (!isShown) return;
        var own = Get<Camera>();
        if (seen == null)
        {
            seen = new SceneObject("seen").Add<Camera>();
            seen.transform.parent = transform;
        }
        (seen.layers, seen.orthographicSize, seen.depth) = (own.layers, own.orthographicSize, own.depth);
        var (width, height) = ((int)own.pixels.width, (int)own.pixels.height);
        if (seen.target == null || seen.target.width != width || seen.target.height != height)
        {
            Destroy(seen.target);
            seen.target = new Texture(width, height);
        }
        (screen.material, screen.mainTexture) = (renderMat, seen.target);
    }

    protected override void OnDestroyed()
    {
        ResetMaterial();
        if (seen != null) Destroy(seen.target);
    }
}
