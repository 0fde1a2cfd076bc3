/// <summary>The sprites of the atlases that are in bundles.</summary>
public class AtlasSpriteDatas
{
    public List<AtlasSpriteData> spriteDatas = [];

    public AtlasSpriteDatas Clone() => new() { spriteDatas = [.. spriteDatas] };
}

public class AtlasSpriteData
{
    public int atlasId;
    public List<AtlasSprite> spriteList = [];

    public AtlasSpriteData Clone() => new() { atlasId = atlasId, spriteList = [.. spriteList] };
}
