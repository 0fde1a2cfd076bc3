using System.Collections;

/// <summary>Shows a picture by its number in the list of common pictures. Unknown numbers are white.</summary>
[Offered]
public sealed class TextureCommon : BundledPicture
{
    public int imageID = -1;

    /// <summary>A picture that was created for this component. It is destroyed when the shown one is removed.</summary>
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
