using System.Collections;
using static ResourceManager;
using static ResourceManager.TextureNamesType;

/// <summary>
/// Pictures by their kind and number. Whoever asks for one always gets one: a white one where there is none. Pictures stay at hand until
/// the scene changes, so that what several screens show is loaded once.
/// </summary>
public partial class ABRManager
{
    private static ResourceManager rm => ResourceManager.instance;

    public IEnumerator LoadTextureCoroutine(string assetPath, string assetName, Action<Texture> succeeded) =>
        LoadTexture(assetPath, assetName, true, succeeded);

    /// <summary>Doesn't keep its bundle on the device.</summary>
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

    /// <param name="place">Under which it is kept, if its bundle has several.</param>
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

    // ---- a bundle for each picture ------------------------------------------------------------------------------

    /// <summary>A scout's large picture, cut out on transparent ground.</summary>
    public IEnumerator LoadUnitCardTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(TextureNamesType.Card, imageId, succeeded);

    /// <summary>A scout who has won.</summary>
    public IEnumerator LoadUnitVictoryTextureCoroutine(int imageId, Action<Texture> succeeded) =>
        LoadTextureResourceCacheCoroutine($"unit/home/{imageId}", $"img_victory_{imageId}", succeeded);

    public IEnumerator LoadUnitGashaBgTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(UnitGashaBg, imageId, succeeded);

    /// <summary>What a drawn letter looks like, from 1 to 6 by how rare its sender is.</summary>
    public IEnumerator LoadGashaLetterTextureCoroutine(int look, Action<Texture> succeeded) =>
        LoadTextureResourceCacheCoroutine($"uxtexture/rare_{look:D2}.png", $"rare_{look:D2}.png", succeeded);

    public IEnumerator LoadMapObjTextureCoroutine(int mapObjImageId, Action<Texture> succeeded) =>
        LoadSingle(TextureNamesType.MapObj, mapObjImageId, succeeded);
    /// <summary>For whoever has shown it last.</summary>
    public void UnloadMapObjTexture(int mapObjImageId) =>
        LiveObject.Destroy(rm.GetDownLoadResourceCache(rm.GetTextureAssetName(TextureNamesType.MapObj, mapObjImageId)));

    private static string WithEnding(string file) => file.Contains(".png") ? file : $"{file}.png";

    public IEnumerator LoadCommonTextureCoroutine(int imageId, Action<Texture> succeeded, bool isCache = true) => isCache
        ? LoadSingle(CommonTextures, imageId, succeeded)
        : LoadTextureNoCacheCoroutine(rm.GetTextureAssetName(CommonTextures, imageId),
            Path.GetFileName(rm.GetTextureAssetName(CommonTextures, imageId)), succeeded);

    /// <summary>One after the other. A text opens at once if its pictures are here.</summary>
    public IEnumerator LoadAllHelpTextures(Action loaded) => LoadAll(HomeHelp, loaded);

    /// <summary>Texts name pictures of explanations, of the help and of tasks by their files.</summary>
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

    /// <summary>A picture with words in it, in the player's language.</summary>
    public IEnumerator LoadStringTextureCoroutine(string assetName, Action<Texture> succeeded)
    {
        string file = WithEnding(assetName);
        var ed = ExternalData.instance;
        string folder = ed.IsBootLanguageTexture(file) ? "boot/" : ed.IsDownloadLanguageTexture(file) ? "download/" : "";
        return LoadTextureResourceCacheCoroutine($"language/{ed.languageName}/stringtextures/{folder}{file}", file, succeeded);
    }

    // ---- a bundle for all pictures of a kind --------------------------------------------------------------------

    private const string Icons = "iconlist/iconlist", Thumbnails = "thumbnaillist/thumbnaillist", GaidenBanners = "stagebannergaidenlist/stagebannergaidenlist";
    private const string StoryBanners = "stagebannerstoryimages/stagebannerstoryimages", GimmickSymbols = "gimmicksymbollist/gimmicksymbollist";

    public IEnumerator LoadUnitIconTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) => LoadListed(Icon, Icons, imageId, isKeep, succeeded);
    public IEnumerator LoadUnitThumbnailTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadListed(Thumbnail, Thumbnails, imageId, isKeep, succeeded);
    public IEnumerator LoadStageBannerGaidenTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadListed(StageBannerGaiden, GaidenBanners, imageId, isKeep, succeeded);
    public IEnumerator LoadStageBannerStoryTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadListed(StageBannerStory, StoryBanners, imageId, isKeep, succeeded);
    public IEnumerator LoadGimmickSymbolTextureCoroutine(int imageId, bool isKeep, Action<Texture> succeeded) =>
        LoadListed(TextureNamesType.GimmickSymbol, GimmickSymbols, imageId, isKeep, succeeded);

    public void LoadUnitThumbnailTexture(List<int> imageIds, Action<Dictionary<string, Texture>> succeeded) =>
        LoadListed(Thumbnail, Thumbnails, imageIds, succeeded);
    /// <summary>The pictures of all chapters, for a screen that lists them.</summary>
    public void LoadStageBannerStoryTextures() => LoadListed(StageBannerStory, StoryBanners, rm.GetTextureIds(StageBannerStory), static _ => { });

    /// <summary>The name of a picture in the list of its kind.</summary>
    private static string NameInList(string picture) => Path.GetFileNameWithoutExtension(picture).ToLowerInvariant();

    private IEnumerator LoadListed(TextureNamesType type, string bundle, int imageId, bool isKeep, Action<Texture> succeeded)
    {
        string picture = rm.GetTextureAssetName(type, imageId);
        if (picture != "" && !rm.IsDownLoadResourceCache(picture))
            yield return ResourceLoadCoroutine<Texture>(bundle, NameInList(picture), true, isKeep, true,
                texture => rm.AddDownLoadResourceCache(picture, texture), null);
        succeeded?.Invoke(rm.IsDownLoadResourceCache(picture) ? rm.GetDownLoadResourceCache(picture) : Texture.white);
    }

    private void LoadListed(TextureNamesType type, string bundle, List<int> imageIds, Action<Dictionary<string, Texture>> succeeded)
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

    /// <summary>Within the call, if it is on the device; else a white one.</summary>
    public void LoadCommonTexture(int imageId, Action<Texture> succeeded)
    {
        string path = rm.GetTextureAssetName(CommonTextures, imageId);
        if (path == "") succeeded(Texture.white);
        else DirectResourceLoad(path, Path.GetFileName(path), succeeded, _ => succeeded(Texture.white));
    }

    public IEnumerator LoadAchievementsTextureCoroutine(int imageId, Action<Texture> succeeded) => LoadSingle(AchievementsTextures, imageId, succeeded);
    public IEnumerator LoadStoryEditorTextureCoroutine(TextureNamesType type, int imageId, Action<Texture> succeeded) => LoadSingle(type, imageId, succeeded);

    /// <summary>By the picture's name, or a part of it.</summary>
    public IEnumerator LoadStoryEditorTextureCoroutine(string name, Action<Texture> succeeded)
    {
        string path = rm.GetTextureAssetName(name);
        return LoadStoryTextureCoroutine(path, Path.GetFileName(path), succeeded);
    }

    public IEnumerator LoadAllDescriptionTextures(Action loaded) => LoadAll(Description, loaded);
    public IEnumerator LoadAllAchievementsTextures(Action loaded) => LoadAll(AchievementsTextures, loaded);

    /// <summary>Within the call, by the pictures' names. What isn't on the device yet is white.</summary>
    public void LoadUnitIconTexture(List<int> imageIds, Action<Dictionary<string, Texture>> succeeded) => LoadListed(Icon, Icons, imageIds, succeeded);

    public void LoadStageBannerGaidenTexture(List<int> imageIds, Action<Dictionary<string, Texture>> succeeded) =>
        LoadListed(StageBannerGaiden, GaidenBanners, imageIds, succeeded);

    public void LoadGimmickSymbolTexture(List<int> imageIds, Action<Dictionary<string, Texture>> succeeded) =>
        LoadListed(TextureNamesType.GimmickSymbol, GimmickSymbols, imageIds, succeeded);

    public void LoadUnitIconTexture(int imageId, Action<Dictionary<string, Texture>> succeeded) => LoadUnitIconTexture([imageId], succeeded);
    public void LoadUnitThumbnailTexture(int imageId, Action<Dictionary<string, Texture>> succeeded) => LoadUnitThumbnailTexture([imageId], succeeded);
    public void LoadStageBannerGaidenTexture(int imageId, Action<Dictionary<string, Texture>> succeeded) =>
        LoadStageBannerGaidenTexture([imageId], succeeded);
    public void LoadGimmickSymbolTexture(int imageId, Action<Dictionary<string, Texture>> succeeded) => LoadGimmickSymbolTexture([imageId], succeeded);
}
