using System.Collections;
using static ResourceManager;
using static ResourceManager.TextureNamesType;

/// <summary>
/// Loads pictures by their kind and number. Missing pictures are replaced by a white one. Pictures are kept until the scene changes, so that several screens
/// can share them.
/// </summary>
public partial class ABRManager
{
    private static ResourceManager rm => ResourceManager.instance;

    public IEnumerator LoadTextureCoroutine(string assetPath, string assetName, Action<Texture> succeeded) =>
        LoadTexture(assetPath, assetName, true, succeeded);

    /// <summary>Doesn't store the bundle on the device.</summary>
    public IEnumerator LoadTextureNoCacheCoroutine(string assetPath, string assetName, Action<Texture> succeeded) =>
        LoadTexture(assetPath, assetName, false, succeeded);

    private IEnumerator LoadTexture(string assetPath, string assetName, bool isCache, Action<Texture> succeeded)
    {
        Texture found = null;
        if (!string.IsNullOrEmpty(assetName))
            yield return ResourceLoadCoroutine<Texture>(assetPath, assetName, isCache, false, true, texture => found = texture, null);
        if (found != null) found.name = assetPath;
        succeeded?.Invoke(found != null ? found : Texture.white);
    }

    /// <param name="place">The key under which the picture is kept, if its bundle contains several.</param>
    public IEnumerator LoadTextureResourceCacheCoroutine(string assetPath, string assetName, Action<Texture> succeeded, string place = null)
    {
        place ??= assetPath;
        if (!rm.IsDownLoadResourceCache(place))
            yield return LoadTextureCoroutine(assetPath, assetName, texture =>
            {
                if (texture != Texture.white) rm.AddDownLoadResourceCache(place, texture);
            });
        succeeded?.Invoke(rm.IsDownLoadResourceCache(place) ? rm.GetDownLoadResourceCache(place) : Texture.white);
    }

    // ---- one bundle per picture ---------------------------------------------------------------------------------

    /// <summary>Loads the large picture of a unit, with a transparent background.</summary>
    public IEnumerator LoadUnitCardTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(TextureNamesType.Card, imageId, succeeded);

    /// <summary>Loads the picture of a unit that has won.</summary>
    public IEnumerator LoadUnitVictoryTextureCoroutine(int imageId, Action<Texture> succeeded) =>
        LoadTextureResourceCacheCoroutine($"unit/home/{imageId}", $"img_victory_{imageId}", succeeded);

    public IEnumerator LoadUnitGashaBgTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(UnitGashaBg, imageId, succeeded);

    /// <summary>Loads the picture of a drawn letter. The look is a number from 1 to 6, depending on the rarity of the sender.</summary>
    public IEnumerator LoadGashaLetterTextureCoroutine(int look, Action<Texture> succeeded) =>
        LoadTextureResourceCacheCoroutine($"uxtexture/rare_{look:D2}.png", $"rare_{look:D2}.png", succeeded);

    public IEnumerator LoadMapObjTextureCoroutine(int mapObjImageId, Action<Texture> succeeded) =>
        LoadSingle(TextureNamesType.MapObj, mapObjImageId, succeeded);
    /// <summary>Called by the last object that has shown the picture.</summary>
    public void UnloadMapObjTexture(int mapObjImageId) =>
        LiveObject.Destroy(rm.GetDownLoadResourceCache(rm.GetTextureAssetName(TextureNamesType.MapObj, mapObjImageId)));

    private static string WithEnding(string file) => file.Contains(".png") ? file : $"{file}.png";

    public IEnumerator LoadCommonTextureCoroutine(int imageId, Action<Texture> succeeded, bool isCache = true) => isCache
        ? LoadSingle(CommonTextures, imageId, succeeded)
        : LoadTextureNoCacheCoroutine(rm.GetTextureAssetName(CommonTextures, imageId),
            Path.GetFileName(rm.GetTextureAssetName(CommonTextures, imageId)), succeeded);

    /// <summary>Loads all pictures one after another. Help texts whose pictures are loaded open without delay.</summary>
    public IEnumerator LoadAllHelpTextures(Action loaded) => LoadAll(HomeHelp, loaded);

    /// <summary>Loads a picture that a text refers to by its file name. It may belong to the explanations, the help or the tasks.</summary>
    public IEnumerator LoadPictureOfText(string name, Dictionary<string, Texture> pictures)
    {
        foreach (var kind in (TextureNamesType[])[Description, HomeHelp, AchievementsTextures])
        foreach (int id in rm.GetTextureIds(kind))
        {
            if (Path.GetFileNameWithoutExtension(rm.GetTextureAssetName(kind, id)) != name) continue;
            yield return LoadSingle(kind, id, picture => pictures[name] = picture);
            yield break;
        }
    }

    private IEnumerator LoadAll(TextureNamesType type, Action loaded)
    {
        foreach (int id in rm.GetTextureIds(type)) yield return LoadSingle(type, id, null);
        loaded?.Invoke();
    }

    private IEnumerator LoadSingle(TextureNamesType type, int imageId, Action<Texture> succeeded)
    {
        string path = rm.GetTextureAssetName(type, imageId);
        return LoadTextureResourceCacheCoroutine(path, Path.GetFileName(path), succeeded);
    }

    /// <summary>Loads a picture that contains words, in the player's language.</summary>
    public IEnumerator LoadStringTextureCoroutine(string assetName, Action<Texture> succeeded)
    {
        string file = WithEnding(assetName);
        var ed = ExternalData.instance;
        string folder = ed.IsBootLanguageTexture(file) ? "boot/" : ed.IsDownloadLanguageTexture(file) ? "download/" : "";
        return LoadTextureResourceCacheCoroutine($"language/{ed.languageName}/stringtextures/{folder}{file}", file, succeeded);
    }

    // ---- one bundle for all pictures of a kind ------------------------------------------------------------------

    private const string Icons = "iconlist/iconlist", Thumbnails = "thumbnaillist/thumbnaillist", GaidenBanners = "stagebannergaidenlist/stagebannergaidenlist";
    private const string StoryBanners = "stagebannerstoryimages/stagebannerstoryimages", GimmickSymbols = "gimmicksymbollist/gimmicksymbollist";

    public IEnumerator LoadUnitIconTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadSubAssetTextureResourceCacheCoroutine(Icon, Icons, imageId, isKeep, succeeded);
    public IEnumerator LoadUnitThumbnailTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadSubAssetTextureResourceCacheCoroutine(Thumbnail, Thumbnails, imageId, isKeep, succeeded);
    public IEnumerator LoadStageBannerGaidenTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadSubAssetTextureResourceCacheCoroutine(StageBannerGaiden, GaidenBanners, imageId, isKeep, succeeded);
    public IEnumerator LoadStageBannerStoryTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadSubAssetTextureResourceCacheCoroutine(StageBannerStory, StoryBanners, imageId, isKeep, succeeded);
    public IEnumerator LoadGimmickSymbolTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadSubAssetTextureResourceCacheCoroutine(TextureNamesType.GimmickSymbol, GimmickSymbols, imageId, isKeep, succeeded);

    public void LoadUnitThumbnailTexture(List<int> imageIds, Action<Dictionary<string, Texture>> succeeded) =>
        LoadSubAssetTextureResourceCache(Thumbnail, Thumbnails, imageIds, succeeded);
    /// <summary>Loads the pictures of all chapters, for a screen that lists them.</summary>
    public void LoadStageBannerStoryTextures() =>
        LoadSubAssetTextureResourceCache(StageBannerStory, StoryBanners, rm.GetTextureIds(StageBannerStory), static _ => { });

    /// <summary>Returns the name of a picture in the bundle of its kind.</summary>
    private static string NameInList(string picture) => Path.GetFileNameWithoutExtension(picture).ToLowerInvariant();

    private IEnumerator LoadSubAssetTextureResourceCacheCoroutine(TextureNamesType type, string bundle, int imageId, bool isKeep, Action<Texture> succeeded)
    {
        string picture = rm.GetTextureAssetName(type, imageId);
        if (picture != "" && !rm.IsDownLoadResourceCache(picture))
            yield return ResourceLoadCoroutine<Texture>(bundle, NameInList(picture), true, isKeep, true,
                texture => rm.AddDownLoadResourceCache(picture, texture), null);
        succeeded?.Invoke(rm.IsDownLoadResourceCache(picture) ? rm.GetDownLoadResourceCache(picture) : Texture.white);
    }

    private void LoadSubAssetTextureResourceCache(TextureNamesType type, string bundle, List<int> imageIds, Action<Dictionary<string, Texture>> succeeded)
    {
        var pictures = imageIds.Select(id => rm.GetTextureAssetName(type, id)).Distinct().ToList();
        var missing = pictures.Where(static picture => picture != "" && !rm.IsDownLoadResourceCache(picture)).ToDictionary(NameInList);
        if (missing.Count > 0)
            DirectResourceLoadSubAsset<Texture>(bundle, Path.GetFileName(bundle), [.. missing.Keys], found =>
            {
                foreach (var (name, texture) in found)
                    if (texture != null) rm.AddDownLoadResourceCache(missing[name], texture);
            }, null);
        succeeded(pictures.ToDictionary(NameInList,
            static picture => rm.IsDownLoadResourceCache(picture) ? rm.GetDownLoadResourceCache(picture) : Texture.white));
    }
}

[Offered]
public partial class ABRManager
{
    public IEnumerator LoadStoryTextureCoroutine(string assetPath, string assetName, Action<Texture> succeeded) =>
        LoadTextureResourceCacheCoroutine(assetPath.ToLowerInvariant(), assetName, succeeded);

    public IEnumerator LoadHomeHelpTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(HomeHelp, imageId, succeeded);
    public IEnumerator LoadHelpTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(HomeHelp, imageId, succeeded);
    public IEnumerator LoadDescriptionTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(Description, imageId, succeeded);

    public IEnumerator LoadCommonUXTextureCoroutine(string assetName, Action<Texture> succeeded) =>
        LoadTextureResourceCacheCoroutine($"uxtexture/{WithEnding(assetName)}", WithEnding(assetName), succeeded);

    /// <summary>Loads synchronously. If the picture isn't on the device, it is white.</summary>
    public void LoadCommonTexture(int imageId, Action<Texture> succeeded)
    {
        string path = rm.GetTextureAssetName(CommonTextures, imageId);
        if (path == "") succeeded(Texture.white);
        else DirectResourceLoad(path, Path.GetFileName(path), succeeded, _ => succeeded(Texture.white));
    }

    public IEnumerator LoadAchievementsTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(AchievementsTextures, imageId, succeeded);
    public IEnumerator LoadStoryEditorTextureCoroutine(TextureNamesType type, int imageId, Action<Texture> succeeded) => LoadSingle(type, imageId, succeeded);

    /// <summary>Finds the picture by its name, or a part of it.</summary>
    public IEnumerator LoadStoryEditorTextureCoroutine(string name, Action<Texture> succeeded)
    {
        string path = rm.GetTextureAssetName(name);
        return LoadStoryTextureCoroutine(path, Path.GetFileName(path), succeeded);
    }

    public IEnumerator LoadAllDescriptionTextures(Action loaded) => LoadAll(Description, loaded);
    public IEnumerator LoadAllAchievementsTextures(Action loaded) => LoadAll(AchievementsTextures, loaded);

    /// <summary>Loads synchronously. The result contains the pictures by their names. Those that aren't on the device are white.</summary>
    public void LoadUnitIconTexture(List<int> imageIds, Action<Dictionary<string, Texture>> succeeded) =>
        LoadSubAssetTextureResourceCache(Icon, Icons, imageIds, succeeded);

    public void LoadStageBannerGaidenTexture(List<int> imageIds, Action<Dictionary<string, Texture>> succeeded) =>
        LoadSubAssetTextureResourceCache(StageBannerGaiden, GaidenBanners, imageIds, succeeded);

    public void LoadGimmickSymbolTexture(List<int> imageIds, Action<Dictionary<string, Texture>> succeeded) =>
        LoadSubAssetTextureResourceCache(TextureNamesType.GimmickSymbol, GimmickSymbols, imageIds, succeeded);

    public void LoadUnitIconTexture(int imageId, Action<Dictionary<string, Texture>> succeeded) => LoadUnitIconTexture([imageId], succeeded);
    public void LoadUnitThumbnailTexture(int imageId, Action<Dictionary<string, Texture>> succeeded) => LoadUnitThumbnailTexture([imageId], succeeded);
    public void LoadStageBannerGaidenTexture(int imageId, Action<Dictionary<string, Texture>> succeeded) =>
        LoadStageBannerGaidenTexture([imageId], succeeded);
    public void LoadGimmickSymbolTexture(int imageId, Action<Dictionary<string, Texture>> succeeded) => LoadGimmickSymbolTexture([imageId], succeeded);
}
