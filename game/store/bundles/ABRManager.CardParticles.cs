using System.Collections;

/// <summary>Loads the sparks on cards: their colours, prefabs and textures.</summary>
public partial class ABRManager
{
    private const string TtPPrefabs = "ttp/ttpprefabbin/ttpprefabbin", TtPTextures = "ttp/ttptexturebin/ttptexturebin", TtPTemplate = "cards/ttp";

    /// <summary>Loads the colours of a card's sparks, one for each place that they can rise from. Null if the card has none.</summary>
    public IEnumerator LoadUnitCardTtPCardCoroutine(int imageId, Action<TtPCard> succeeded)
    {
        string name = $"ttpcard_{imageId:D5}.bytes";
        return LoadObfuscatedTextCoroutine($"ttp/ttpcardbin/{name}", name, true, false, true, text => succeeded(Json.ReadOrDefault<TtPCard>(text)), _ => succeeded(null));
    }

    public IEnumerator LoadTtPPrefabCoroutine(string prefabName, Action<SceneObject> succeeded) =>
        ResourceLoadCoroutine(TtPPrefabs, $"{TtPTemplate}{prefabName.ToLowerInvariant()}", true, false, true, succeeded, null);

    public IEnumerator LoadTtPTextureCoroutine(string textureName, Action<Texture> succeeded) =>
        ResourceLoadCoroutine(TtPTextures, textureName.ToLowerInvariant(), true, false, true, succeeded, null);
}

[Offered]
public partial class ABRManager
{
    /// <summary>The result contains each prefab under the requested name.</summary>
    public IEnumerator LoadTtPPrefabCoroutine(List<string> prefabNames, Action<Dictionary<string, SceneObject>> succeeded)
    {
        var prefabs = new Dictionary<string, SceneObject>();
        foreach (string name in prefabNames) yield return LoadTtPPrefabCoroutine(name, found => prefabs[name] = found);
        succeeded?.Invoke(prefabs);
    }

    public void LoadTtPPrefab(string prefabName, Action<SceneObject> succeeded) =>
        LoadTtPPrefab([prefabName], found => succeeded(found.Values.FirstOrDefault()));

    public void LoadTtPTexture(string textureName, Action<Texture> succeeded) =>
        LoadTtPTexture([textureName], found => succeeded(found.Values.FirstOrDefault()));

    /// <summary>Loads synchronously. The result contains the assets by their lower-case names, and null for those that aren't on the device.</summary>
    public void LoadTtPPrefab(List<string> prefabNames, Action<Dictionary<string, SceneObject>> succeeded) =>
        LoadSparks(TtPPrefabs, TtPTemplate, prefabNames, succeeded);

    public void LoadTtPTexture(List<string> textureNames, Action<Dictionary<string, Texture>> succeeded) =>
        LoadSparks(TtPTextures, "", textureNames, succeeded);

    private void LoadSparks<T>(string bundle, string prefix, List<string> names, Action<Dictionary<string, T>> succeeded) where T : LiveObject =>
        DirectResourceLoadSubAsset<T>(bundle, Path.GetFileName(bundle), names.ConvertAll(name => prefix + name.ToLowerInvariant()),
            found => succeeded(found.ToDictionary(each => each.Key[prefix.Length..], static each => each.Value)),
            _ => succeeded(names.ToDictionary(static name => name.ToLowerInvariant(), static _ => (T)null)));
}
