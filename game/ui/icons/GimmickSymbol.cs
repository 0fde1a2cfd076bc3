/// <summary>The symbol of a field effect, from the sheet that all these symbols share.</summary>
[Offered]
public sealed class GimmickSymbol : Component
{
    private const int Size = 64;

    private UITexture texture;

    public void Initialize(uint imageId, int depth)
    {
        var sheet = ExternalData.rm.gimmickSymbolTextureCombiner;
        texture = sceneObject.GetOrAdd<UITexture>();
        (texture.width, texture.height, texture.depth, texture.material) = (Size, Size, depth, sheet.GetMaterial(imageId));
        var (place, cells) = (sheet.GetUV(imageId), sheet.cells);
        if (sheet.isExist(imageId)) texture.uvRect = new Rect(place.x, place.y, (float)Size / cells.atlasWidth, (float)Size / cells.atlasHeight);
    }

    public void SetEnable(bool isEnabled) => texture.color = isEnabled ? Color.white : Color.grey;
}
