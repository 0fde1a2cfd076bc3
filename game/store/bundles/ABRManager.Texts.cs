using System.Collections;

/// <summary>Loads tables and texts, which are stored obfuscated, and decodes them. Unreadable files are handled like those that can't be loaded.</summary>
public partial class ABRManager
{
    public IEnumerator LoadObfuscatedTextCoroutine(string assetPath, string assetName, bool isCache, bool isKeep, bool isRetry, Action<string> succeeded,
        Action<string> failed) =>
        ResourceLoadCoroutine<DataAsset>(assetPath, assetName, isCache, isKeep, isRetry, Read(assetPath, ObfuscatedText.Decode, succeeded, failed), failed);

    public IEnumerator LoadObfuscatedPackingTextCoroutine(string assetPath, string assetName, string dataId, bool isCache, bool isKeep, bool isRetry,
        Action<string> succeeded, Action<string> failed) =>
        ResourceLoadPackingCoroutine<DataAsset>(assetPath, assetName, dataId, isCache, isKeep, isRetry,
            Read(assetPath, ObfuscatedText.Decode, succeeded, failed), failed);

    private static Action<DataAsset> Read<T>(string assetPath, Func<byte[], T> decode, Action<T> succeeded, Action<string> failed) => asset =>
    {
        T content;
        try { content = decode(asset.bytes); }
        catch (Exception exception)
        {
            Log.Error($"{assetPath} can't be read", exception);
            failed?.Invoke(assetPath);
            return;
        }
        succeeded?.Invoke(content);
    };

    // ---- templates ----------------------------------------------------------------------------------------------

    /// <summary>Names an asset after its path, which shows later where it came from.</summary>
    private static Action<T> Named<T>(string assetPath, Action<T> succeeded) where T : LiveObject => asset =>
    {
        asset.name = assetPath;
        succeeded?.Invoke(asset);
    };

    public IEnumerator LoadObfuscatedTransformCoroutine(string assetPath, string assetName, bool isCache, bool isKeep, bool isRetry,
        Action<Transform> succeeded, Action<string> failed) =>
        ResourceLoadCoroutine(assetPath, assetName, isCache, isKeep, isRetry,
            Named<SceneObject>(assetPath, template => succeeded?.Invoke(template.transform)), failed);

    public IEnumerator LoadObfuscatedStoryCoroutine(uint story_id, Action<Transform> succeeded, Action<string> failed) =>
        LoadObfuscatedTransformCoroutine($"story/mission_story_{story_id}.prefab", $"story/mission_story_{story_id}", true, false, true, succeeded, failed);

    // ---- single records -----------------------------------------------------------------------------------------

    public IEnumerator LoadMapInfo(uint mapId, Action<MapInfo> succeeded, Action<string> failed) =>
        LoadRecord(MapInfo.GetPackingBinPath(), MapInfo.GetPackingBinName(), $"{mapId}", succeeded, failed);

    public IEnumerator LoadMapBgInfo(uint mapBgId, Action<MapBgInfo> succeeded, Action<string> failed) =>
        LoadRecord(MapBgInfo.GetPackingBinPath(), MapBgInfo.GetPackingBinName(), $"{mapBgId}", succeeded, failed);

    public IEnumerator LoadEnemySetData(int enemySetId, Action<EnemySetData> succeeded, Action<string> failed) =>
        LoadRecord(EnemySetData.GetPackingBinPath(), EnemySetData.GetPackingBinName(), $"{enemySetId}", succeeded, failed);

    /// <summary>Loads the data of the first battle. If it can't be read, the record is empty.</summary>
    public IEnumerator LoadInAppGameData(Action<InAppGameData> succeeded, Action<string> failed) =>
        LoadObfuscatedTextCoroutine(InAppGameDataAsset.GetAssetBundlePath, InAppGameDataAsset.GetAssetBundleName, true, false, true,
            text => succeeded?.Invoke(text.JsonToObject<InAppGameData>() ?? new()), failed);

    /// <summary>The result is null if the record can't be read.</summary>
    private IEnumerator LoadRecord<T>(string path, string name, string id, Action<T> succeeded, Action<string> failed) =>
        LoadObfuscatedPackingTextCoroutine(path, name, id, true, false, true, text => succeeded?.Invoke(text.JsonToObject<T>()), failed);
}

[Offered]
public partial class ABRManager
{
    public IEnumerator LoadObfuscatedSSControllerCoroutine(string assetPath, string assetName, bool isCache, bool isKeep, bool isRetry,
        Action<SSController> succeeded, Action<string> failed) =>
        ResourceLoadPackingCoroutine(assetPath, assetName, "", isCache, isKeep, isRetry,
            Named<SceneObject>(assetPath, template => succeeded?.Invoke(template.Get<SSController>())), failed);

    public IEnumerator LoadObfuscatedBinaryCoroutine(string assetPath, string assetName, bool isCache, bool isKeep, bool isRetry, Action<byte[]> succeeded,
        Action<string> failed) =>
        ResourceLoadCoroutine<DataAsset>(assetPath, assetName, isCache, isKeep, isRetry,
            Read(assetPath, ObfuscatedText.DecodeToBin, succeeded, failed), failed);

    /// <summary>Despite the names of these methods, pictures and templates aren't obfuscated, and are returned as they are.</summary>
    public IEnumerator LoadObfuscatedTextureCoroutine(string assetPath, string assetName, bool isCache, bool isKeep, bool isRetry, Action<Texture> succeeded, Action<string> failed) =>
        ResourceLoadCoroutine(assetPath, assetName, isCache, isKeep, isRetry, Named(assetPath, succeeded), failed);

    public IEnumerator LoadObfuscatedSubAssetTextureCoroutine(string assetPath, string assetName, string subAssetName, bool isCache, bool isKeep, bool isRetry,
        Action<Texture> succeeded, Action<string> failed) =>
        ResourceLoadSubAssetCoroutine(assetPath, assetName, subAssetName, isCache, isKeep, isRetry, Named(assetPath, succeeded), failed);

    public IEnumerator LoadObfuscatedSubAssetPrefabCoroutine(string assetPath, string assetName, string subAssetName, bool isCache, bool isKeep, bool isRetry,
        Action<SceneObject> succeeded, Action<string> failed) =>
        ResourceLoadSubAssetCoroutine(assetPath, assetName, subAssetName, isCache, isKeep, isRetry, Named(assetPath, succeeded), failed);

    public void DirectLoadObfuscatedTexture(string assetPath, string assetName, Action<Texture> succeeded, Action<string> failed) =>
        DirectResourceLoad(assetPath, assetName, Named(assetPath, succeeded), failed);

    public void DirectLoadObfuscatedSubAssetTexture(string assetPath, string assetName, List<string> wanted, Action<Dictionary<string, Texture>> succeeded, Action<string> failed) =>
        DirectResourceLoadSubAsset(assetPath, assetName, wanted, NamedAsWanted(succeeded), failed);

    public void DirectLoadObfuscatedSubAssetPrefab(string assetPath, string assetName, List<string> wanted, Action<Dictionary<string, SceneObject>> succeeded, Action<string> failed) =>
        DirectResourceLoadSubAsset(assetPath, assetName, wanted, NamedAsWanted(succeeded), failed);

    private static Action<Dictionary<string, T>> NamedAsWanted<T>(Action<Dictionary<string, T>> succeeded) where T : LiveObject => found =>
    {
        foreach (var (name, asset) in found)
            if (asset != null) asset.name = name;
        succeeded?.Invoke(found);
    };

    public IEnumerator LoadMissionInfo(uint missionId, Action<MissionInfo> succeeded, Action<string> failed) =>
        LoadRecord(MissionInfo.GetPackingAssetBinPath(), $"{MissionInfo.GetPackingAssetName()}.bytes", $"{missionId}", succeeded, failed);
}
