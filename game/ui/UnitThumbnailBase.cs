/// <summary>A unit's small picture, as battles show it.</summary>
public sealed class UnitThumbnailBase : ListedPicture
{
    private const int IconDepth = 15;

    [Awaiting("thumbnails that are dimmed")]
    public void SetColor(float r, float g, float b, float a) => texture.color = new Color(r, g, b, a);

    public void SetUV(int imageId) => Show(imageId, succeeded => ABRManager.instance.LoadUnitThumbnailTextureCoroutine(imageId, true, succeeded), () => texture.depth = IconDepth);
}
