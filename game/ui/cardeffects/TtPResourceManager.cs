using System.Collections;

/// <summary>Loads the resources of the sparks on cards, one card after another. They are kept until the scene changes.</summary>
public sealed class TtPResourceManager : SingleObject<TtPResourceManager>
{
    public const string BlurNormalMap = "BlurNormalMap";

    private const int CardImageIdQueueSize = 8;

    private readonly Queue<int> loadCardImageIds = new();
    private readonly Dictionary<int, TtPCard> particleTtPCards = [];
    private readonly Dictionary<string, SceneObject> particlePrefabs = [];
    private readonly Dictionary<string, Texture> particleTextures = [];
    private bool isLoading;
    private int releases;

    /// <summary>The back key is disabled while this is true.</summary>
    public bool IsLoading => isLoading || loadCardImageIds.Count > 0;

    /// <summary>Returns false if the queue is full, and the resources aren't loaded.</summary>
    public bool LoadResources(int cardImageId)
    {
        if (IsLoaded(cardImageId) || loadCardImageIds.Contains(cardImageId)) return true;
        if (loadCardImageIds.Count == CardImageIdQueueSize) return false;
        loadCardImageIds.Enqueue(cardImageId);
        return true;
    }

    public bool IsLoaded(int cardImageId) => particleTtPCards.ContainsKey(cardImageId);

    /// <summary>Returns the card's colours. Null if it has no sparks.</summary>
    public TtPCard GetTtPCard(int cardImageId) => particleTtPCards.GetValueOrDefault(cardImageId);

    public SceneObject GetPrefab(string name) => particlePrefabs.GetValueOrDefault(name);

    public Texture GetTexture(string name) => particleTextures.GetValueOrDefault(name) is var texture && texture == null ? Texture.white : texture;

    public void DestroyResources()
    {
        releases++;
        particleTtPCards.Clear();
        particlePrefabs.Clear();
        ExternalData.FreeTexture2D(particleTextures);
    }

    protected override void OnFrame()
    {
        if (isLoading || !loadCardImageIds.TryDequeue(out int id)) return;
        isLoading = true;
        StartRoutine(Load(id, ResourceManager.instance.ttpDatas.GetValueOrDefault(id) ?? []));
    }

    private IEnumerator Load(int cardImageId, List<TtPData> effects)
    {
        var (abr, begun) = (ABRManager.instance, releases);
        foreach (var look in effects.Select(static effect => effect.TtPParameter))
        {
            if (!particlePrefabs.ContainsKey(look.ParticleName))
                yield return abr.LoadTtPPrefabCoroutine(look.ParticleName, found => particlePrefabs[look.ParticleName] = found);
            string first = look.TtPType == TtPType.Blur ? BlurNormalMap : look.TypeParameters.ElementAtOrDefault(0);
            foreach (string name in (string[])[first, look.TypeParameters.ElementAtOrDefault(1)])
                if (!string.IsNullOrEmpty(name) && !particleTextures.ContainsKey(name))
                    yield return abr.LoadTtPTextureCoroutine(name, found => particleTextures[name] = found);
        }
        TtPCard card = null;
        if (effects.Count > 0) yield return abr.LoadUnitCardTtPCardCoroutine(cardImageId, found => card = found);
        if (begun == releases) particleTtPCards[cardImageId] = card; // otherwise, some of its resources are gone, and it is loaded again
        isLoading = false;
    }
}
