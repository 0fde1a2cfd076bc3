using System.Collections;

/// <summary>What sparks on cards are made of.</summary>
public partial class ABRManager
{
    private const string TtPPrefabs = "ttp/ttpprefabbin/ttpprefabbin", TtPTextures = "ttp/ttptexturebin/ttptexturebin";

    /// <summary>The colours of a card, one for each place that sparks can rise from; null when it has none.</summary>
    public IEnumerator LoadUnitCardTtPCardCoroutine(int imageId, Action<Texture> succeeded)
    {
        string name = $"ttpcard_{imageId:D5}";
        return LoadTextureResourceCacheCoroutine($"ttp/ttpcardbin/{name}", name, found => succeeded(found == Texture.white ? null : found));
    }

    public IEnumerator LoadTtPPrefabCoroutine(string prefabName, Action<SceneObject> succeeded) =>
        ResourceLoadCoroutine(TtPPrefabs, $"cards/{prefabName.ToLowerInvariant()}", true, false, true, succeeded, null);

    public IEnumerator LoadTtPTextureCoroutine(string textureName, Action<Texture> succeeded) =>
        ResourceLoadCoroutine(TtPTextures, textureName.ToLowerInvariant(), true, false, true, succeeded, null);
}

[Offered]
public partial class ABRManager
{
    /// <summary>Each under the name by which it was wanted.</summary>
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

    /// <summary>Within the call, by their names in small letters. What isn't on the device yet is missing or null.</summary>
    public void LoadTtPPrefab(List<string> prefabNames, Action<Dictionary<string, SceneObject>> succeeded) =>
        LoadSparks(TtPPrefabs, "cards/", prefabNames, succeeded);

    public void LoadTtPTexture(List<string> textureNames, Action<Dictionary<string, Texture>> succeeded) =>
        LoadSparks(TtPTextures, "", textureNames, succeeded);

    private void LoadSparks<T>(string bundle, string folder, List<string> names, Action<Dictionary<string, T>> succeeded) where T : LiveObject =>
        DirectResourceLoadSubAsset<T>(bundle, Path.GetFileName(bundle), names.ConvertAll(name => folder + name.ToLowerInvariant()),
            found => succeeded(found.ToDictionary(static each => Path.GetFileName(each.Key), static each => each.Value)), _ => succeeded(new()));
}
