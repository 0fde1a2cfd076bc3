using System.Collections;

/// <summary>A picture by its number in the list of common ones. Numbers without one are white.</summary>
[Offered]
public sealed class TextureCommon : BundledPicture
{
    public int imageID = -1;

    /// <summary>A picture that somebody has made for it: it goes with the one that is shown.</summary>
    [NotKept] public Texture target;

    protected override string picture => imageID < 0 ? null : IdText.Of((ulong)imageID);

    public override void ResetTexture()
    {
        base.ResetTexture();
        DestroyImmediate(target);
        target = null;
    }

    protected override IEnumerator Load(Action<Texture> succeeded) => ABRManager.instance.LoadCommonTextureCoroutine(imageID, succeeded);
}
