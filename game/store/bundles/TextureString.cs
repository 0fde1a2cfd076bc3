using System.Collections;

/// <summary>Shows a picture with words or signs in the player's language, by the name of its file.</summary>
public sealed class TextureString : BundledPicture
{
    public string fileName = "";
    /// <summary>Whether each new picture resets the widget's colour to white.</summary>
    public bool isInitializeColor = true;

    [Offered]
    public Pivot pivot => texture == null ? Pivot.Center : texture.pivot;

    protected override string picture => string.IsNullOrEmpty(fileName) ? null : fileName.ToLowerInvariant();

    protected override bool isRepainted => isInitializeColor;

    public void SetTexture(string file)
    {
        fileName = file;
        SetTexture();
    }

    /// <summary>If the picture is missing, nothing is shown.</summary>
    protected override IEnumerator Load(Action<Texture> succeeded) =>
        ABRManager.instance.LoadStringTextureCoroutine(picture, loaded => succeeded(loaded == Texture.white ? null : loaded));
}
