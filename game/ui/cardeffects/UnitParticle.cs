/// <summary>Sparks that rise from a card. They are drawn directly in front of it, and stop when it disappears.</summary>
public sealed class UnitParticle : Component
{
    private readonly List<TextureToParticles> ttps = [];
    private uint requestUnitId;
    private int requestCardImageId;
    private bool isInitialized = true;
    private Action<Material> requestCallback;

    public UITexture card { get; private set; }

    /// <param name="unitId">Some sparks only belong to certain units. 0 shows all of them.</param>
    /// <param name="made">Receives the material of each kind of sparks.</param>
    public void Initialize(uint unitId, int cardImageId, UITexture card, Action<Material> made = null)
    {
        DeleteParticle();
        requestCallback = made;
        (this.card, requestUnitId, requestCardImageId, isInitialized) = (card, unitId, cardImageId, false);
        sceneObject.GetOrAdd<PixelPerUnit>().ttp = this;
    }

    public void DeleteParticle()
    {
        foreach (var ttp in ttps)
            if (ttp != null) Destroy(ttp.sceneObject);
        ttps.Clear();
        isInitialized = true;
    }

    /// <summary>Creates the sparks as soon as all their resources are loaded.</summary>
    private void CreateParticles()
    {
        var resources = TtPResourceManager.instance;
        if (!resources.IsLoaded(requestCardImageId))
        {
            resources.LoadResources(requestCardImageId);
            return;
        }
        isInitialized = true;
        if (resources.GetTtPCard(requestCardImageId) is not { } colours || !colours.CheckCardPixels()) return;
        foreach (var effect in ResourceManager.instance.ttpDatas.GetValueOrDefault(requestCardImageId) ?? [])
        {
            var template = resources.GetPrefab(effect.TtPParameter.ParticleName);
            if (template == null || (requestUnitId != 0 && effect.UnitIds.Length > 0 && !effect.UnitIds.Contains(requestUnitId))) continue;
            var made = template.Copy(card.transform);
            made.layer = card.sceneObject.layer;
            made.transform.localPosition = new Vector3(0, 0, effect.TtPParameter.TtPType == TtPType.Blur ? -2 : -1); // blurring sparks are in front
            var ttp = made.Add<TextureToParticles>();
            ttp.Initialize(card, colours, effect.TtPParameter);
            ttp.Play();
            ttps.Add(ttp);
            requestCallback?.Invoke(ttp.material);
        }
    }

    /// <summary>Returns the render queue in which the card is drawn.</summary>
    private static int FindQueue(UITexture card)
    {
        if (card.panel == null) return 0;
        var batches = card.panel.batches;
        for (int i = 0; i < batches.Count; i++)
            if (batches[i].texture == card.mainTexture) return batches[i].queue;
        return card.panel.startingRenderQueue;
    }

    protected override void OnEnabled()
    {
        foreach (var ttp in ttps)
            if (ttp != null) ttp.Play();
    }

    protected override void OnDisabled()
    {
        foreach (var ttp in ttps)
        {
            if (ttp == null) continue;
            ttp.Stop();
            ttp.Clear();
        }
    }

    protected override void OnFrame()
    {
        if (isInitialized && ttps.Count == 0) return;
        if (card == null || card.mainTexture == null)
        {
            DeleteParticle();
            return;
        }
        if (!isInitialized) CreateParticles();
        if (ttps.Count == 0) return;
        int queue = FindQueue(card);
        foreach (var ttp in ttps) ttp.SetRenderQueue(queue);
    }
}
