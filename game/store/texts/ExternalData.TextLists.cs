using static ResourceManager;

/// <summary>The lists of pictures, and of the files of figures.</summary>
public partial class ExternalData
{
    /// <summary>The files of a kind of figures. They are read at the first access.</summary>
    public class SpriteFileList(SpriteTextType type)
    {
        private List<string> cacheList;

        public List<string> GetList() => cacheList ??= [.. rm.LoadSpriteText(type).Split('\n', '\r')];

        public void CacheClear() => cacheList = null;
    }

    private static readonly SpriteFileList[] spriteFiles = Enumerable.Range(0, (int)SpriteTextType.Count)
        .Select(static type => new SpriteFileList((SpriteTextType)type)).ToArray();

    public static List<string> getSSUnitSpriteList => FilesOf(SpriteTextType.Sprite);
    public static List<string> getSSUnitMotionList => FilesOf(SpriteTextType.Motion);
    public static List<string> getSSUnitTextureList => FilesOf(SpriteTextType.Texture);
    public static List<string> getSSEffectList => FilesOf(SpriteTextType.Effect);
    public static List<string> getSSCutInTextureList => FilesOf(SpriteTextType.CutIn);
    public static List<string> getSSBgSpriteList => FilesOf(SpriteTextType.Bg);
    public static List<string> getSSGimmickSpriteList => FilesOf(SpriteTextType.Gimmick);

    public void SetTextList(DataAsset asset, TextureNamesType type, Action<bool> finished = null) =>
        Load(asset, TextAssetExtensions.GetTextUTF8, text => rm.LoadTextList(text, type), finished);

    public void SetSpriteTextList(DataAsset asset, SpriteTextType type, Action<bool> finished = null) =>
        Load(asset, TextAssetExtensions.GetTextUTF8, text => rm.LoadSpriteList(text, type), finished);

    public void SetAtlasSpriteList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadAtlasSpriteDatas, atlases => rm.atlasSpriteDatas = atlases, finished);

    public void SetStoryTextureList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadStoryTextureList, stories => rm.storyTextrueList = stories, finished);

    public void AddStageBannerEventPath(string path) => rm.AddStageBannerEventPath(path);

    /// <summary>Clears the lists, so that the next access reads their texts again.</summary>
    public static void spriteListCacheClear() => Array.ForEach(spriteFiles, static files => files.CacheClear());

    public void ClearCacheSpriteList() => spriteListCacheClear();

    private static List<string> FilesOf(SpriteTextType type) => spriteFiles[(int)type].GetList();
}
