using System.Collections;

/// <summary>Shows a picture in its own size as soon as it has been loaded from its bundle. Components with the same picture share it.</summary>
public abstract class BundledPicture : Component
{
    /// <summary>If it isn't set, the widget of the same object is used.</summary>
    [Optional("its own object")] public UITexture texture;

    private string wanted, shown;

    /// <summary>Transparent if there is no widget.</summary>
    public Color color
    {
        get => texture == null ? Color.clear : texture.color;
        set
        {
            if (texture != null) texture.color = value;
        }
    }

    /// <summary>The name of the picture. Null if there is none.</summary>
    protected abstract string picture { get; }

    protected abstract IEnumerator Load(Action<Texture> succeeded);

    protected virtual bool isRepainted => true;
    protected virtual bool isResized => true;

    protected override void OnEnabled() => SetTexture();

    /// <summary>Loads and shows the picture, unless another one is requested in the meantime.</summary>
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

    /// <summary>Only clears the widget, since it may belong to another object.</summary>
    protected override void OnDestroyed() => ResetTexture();
}
