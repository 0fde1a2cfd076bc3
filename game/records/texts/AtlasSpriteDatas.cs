/// <summary>The sprites of the atlases that arrive in bundles.</summary>
public class AtlasSpriteDatas
{
    public List<AtlasSpriteData> spriteDatas = [];
}

public class AtlasSpriteData
{
    public int atlasId;
    public List<AtlasSprite> spriteList = [];
}
