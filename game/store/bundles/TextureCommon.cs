using System.Collections;

/// <summary>A picture by its number in the list of common ones. Numbers without one are white.</summary>
[Offered]
public sealed class TextureCommon : BundledPicture
{
    public int imageID = -1;

    protected override string picture => imageID < 0 ? null : IdText.Of((ulong)imageID);

    protected override IEnumerator Load(Action<Texture> succeeded) => ABRManager.instance.LoadCommonTextureCoroutine(imageID, succeeded);
}
