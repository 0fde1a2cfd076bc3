using System.Collections;

/// <summary>Words and signs that are pictures, by the name of their file, in the player's language.</summary>
public sealed class TextureString : BundledPicture
{
    public string fileName = "";
    /// <summary>The widget becomes white with each picture.</summary>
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

    /// <summary>Without its picture it stays empty.</summary>
    protected override IEnumerator Load(Action<Texture> succeeded) =>
        ABRManager.instance.LoadStringTextureCoroutine(picture, loaded => succeeded(loaded == Texture.white ? null : loaded));
}
