/// <summary>
/// Draws an effect on any number of widgets. Each widget gets four layers, which move with it and are destroyed with it. Nothing is shown until the effect is
/// loaded.
/// </summary>
public sealed partial class EffectController : Component
{
    /// <summary>A widget with its layers, the lowest first.</summary>
    private sealed record EffectSprite(UIImage target, UITexture[] layers);

    /// <summary>Below this alpha, the effect is hidden, so that it disappears first when a widget fades out.</summary>
    private const float blendAlphaLimit = 0.8f;

    private static readonly string[] Shaders = ["VJ/Effect/CustomEffectR", "VJ/Effect/CustomEffectG", "VJ/Effect/CustomBlur", "VJ/Effect/CustomEffectA"];

    private readonly Material[] materials = [.. Shaders.Select(static shader => new Material(shader) { mainTexture = Texture.white })];
    private readonly List<EffectSprite> spriteList = [];
    private Parameter param;
    private Texture mask;

    /// <summary>All textures that the effect uses.</summary>
    public IReadOnlyCollection<Texture> textures { get; private set; } = [];

    private Status[] layers = [];

    /// <summary>Whether no widget shows the effect any more.</summary>
    public bool isUnused => !spriteList.Exists(static sprite => sprite.target != null);

    /// <summary>Returns the widget's layers, the lowest first.</summary>
    public UITexture[] SetEffect(UIImage widget)
    {
        if (widget == null) return [];
        int known = spriteList.FindIndex(sprite => sprite.target == widget);
        if (known >= 0) return spriteList[known].layers;
        UITexture[] made = [.. materials.Select((material, i) => GetUITexture(widget, Shaders[i], material))];
        spriteList.Add(new(widget, made));
        return made;
    }

    /// <summary>Creates a layer over the picture, with a material of its own.</summary>
    private static UITexture GetUITexture(UIImage widget, string name, Material material)
    {
        var layer = new SceneObject(name) { layer = widget.sceneObject.layer }.Add<UITexture>();
        layer.transform.SetParent(widget.transform);
        (layer.transform.localPosition, layer.transform.localScale) = (Vector3.zero, Vector3.one);
        (layer.material, layer.enabled) = (material, false);
        return layer;
    }

    public bool RemoveEffect(UIImage widget)
    {
        if (widget == null) return false;
        int known = spriteList.FindIndex(sprite => sprite.target == widget);
        if (known < 0) return false;
        foreach (var layer in spriteList[known].layers)
            if (layer != null) Destroy(layer.sceneObject);
        spriteList.RemoveAt(known);
        return true;
    }

    /// <param name="pictures">The pictures of the layers.</param>
    /// <param name="shifts">The textures that distort the layers. Null for none.</param>
    public void SetProperty(Parameter param, Texture mask, Texture[] pictures, Texture[] shifts)
    {
        (this.param, this.mask, layers) = (param, mask, [param.blend1, param.blend2, param.blur, param.blend3]);
        textures = [mask, .. pictures, .. shifts];
        for (int i = 0; i < materials.Length; i++)
        {
            materials[i].SetTexture("_Mask", mask);
            materials[i].SetTexture("_Effect", pictures[i]);
            materials[i].SetTexture("_BlurEf", shifts[i]);
            layers[i].SetProperty(materials[i], shifts[i] != null);
        }
    }

    protected override void OnAfterFrame()
    {
        if (param == null) return;
        for (int i = spriteList.Count - 1; i >= 0; i--)
        {
            if (spriteList[i].target == null) spriteList.RemoveAt(i); // its layers were destroyed with it
            else Follow(spriteList[i]);
        }
        if (spriteList.Count == 0) return;
        for (int i = 0; i < materials.Length; i++)
        {
            if (!layers[i].on) continue;
            materials[i].SetVector("_UVScroll", layers[i].GetUV((float)Time.unscaledNow));
            materials[i].SetFloat("_Blink", layers[i].blink.ValueAt((float)Time.unscaledNow));
        }
    }

    private void Follow(EffectSprite sprite)
    {
        var (target, shown) = sprite;
        bool isSeen = target.isActiveAndEnabled && target.mainTexture != null && target.finalAlpha > blendAlphaLimit && IsOnWidget(target);
        for (int i = 0; i < shown.Length; i++)
        {
            var (layer, own) = (layers[i], shown[i]);
            if (own.enabled != (isSeen && layer.on)) own.enabled = isSeen && layer.on;
            if (!own.enabled) continue;
            own.transform.localPosition = layer.efTrans.Get3() with { z = 0 };
            own.transform.localScale = new Vector3(layer.efTrans.z, layer.efTrans.w, 1);
            own.transform.localRotation = Quaternion.AboutZ(-layer.rotate);
            own.SetSize(mask == null ? 2 : mask.width, mask == null ? 2 : mask.height);
            own.depth = target.depth + 4 * param.head.depth + i;
        }
    }

    /// <summary>Whether any part of a widget is on the screen, regardless of its rotation.</summary>
    private static bool IsOnWidget(UIImage target)
    {
        float shape = (float)Screen.width / Screen.height, high = Math.Max(1, SystemConfig.virtualScreenWidth / SystemConfig.virtualScreenHeight / shape);
        var (place, scale) = (target.transform.position, target.transform.worldScale);
        float reach = (Math.Abs(scale.x) * target.width + Math.Abs(scale.y) * target.height) / 2;
        return Math.Abs(place.x) - reach < high * shape && Math.Abs(place.y) - reach < high;
    }

    [Offered]
    public bool Diff(EffectController other) => !textures.SequenceEqual(other.textures) || param?.Diff(other.param) == true;

    protected override void OnDestroyed()
    {
        foreach (var material in materials) Destroy(material);
    }
}
