using System.Collections;

/// <summary>Shows a picture as soon as it has come from the bundles, in its own size. Whoever asks for the same one shares it.</summary>
public abstract class BundledPicture : Component
{
    /// <summary>The widget beside it unless another one is named.</summary>
    [Optional("its own object")] public UITexture texture;

    private string wanted, shown;

    /// <summary>Clear without a widget.</summary>
    public Color color
    {
        get => texture == null ? Color.clear : texture.color;
        set
        {
            if (texture != null) texture.color = value;
        }
    }

    /// <summary>Which picture; null for none.</summary>
    protected abstract string picture { get; }

    protected abstract IEnumerator Load(Action<Texture> succeeded);

    protected virtual bool isRepainted => true;
    protected virtual bool isResized => true;

    protected override void OnEnabled() => SetTexture();

    /// <summary>One that comes after another was asked for isn't shown.</summary>
    public void SetTexture(ResourceManager.ShaderFormat format = ResourceManager.ShaderFormat.RGBA)
    {
        string next = picture;
        if (next == null || !isActiveAndEnabled) return;
        if (texture == null) texture = Get<UITexture>();
        if (texture == null || shown == next && texture.mainTexture != null) return;
        ResetTexture();
        wanted = next;
        StartRoutine(Load(loaded =>
        {
            if (wanted == next && loaded != null && texture != null) Show(loaded, format);
        }));
    }

    private void Show(Texture loaded, ResourceManager.ShaderFormat format)
    {
        shown = wanted;
        texture.mainTexture = loaded;
        texture.shader = format == ResourceManager.ShaderFormat.RGB ? "Unlit/Texture" : "Unlit/Transparent Colored";
        if (isResized) texture.SetSize(loaded.width, loaded.height);
        if (isRepainted) texture.color = Color.white;
    }

    public virtual void ResetTexture()
    {
        wanted = shown = null;
        if (texture != null) texture.mainTexture = null;
    }

    /// <summary>The widget may be another object's, which stays.</summary>
    protected override void OnDestroyed() => ResetTexture();
}
