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
