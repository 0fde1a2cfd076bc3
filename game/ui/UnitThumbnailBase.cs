/// <summary>A unit's small picture, as battles show it.</summary>
public sealed class UnitThumbnailBase : ListedPicture
{
    private const int IconDepth = 15;

    public void SetUV(int imageId) => Show(imageId, succeeded => ABRManager.instance.LoadUnitThumbnailTextureCoroutine(imageId, true, succeeded), () => texture.depth = IconDepth);
}
