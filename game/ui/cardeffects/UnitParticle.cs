using System.Collections;

/// <summary>Sparks that rise out of a card's picture, in its own colours. They lie right over the card, and stop when it goes.</summary>
public sealed class UnitParticle : Component
{
    /// <summary>Where sparks can begin, as parts of the card from its middle, and in which colour.</summary>
    private readonly List<(Vector2 Place, Color Colour)> cells = [];
    private readonly List<(Particles Sparks, TtPParameter Look)> emitters = [];
    private readonly List<float> owed = [];
    private int turn;

    public UITexture card { get; private set; }

    /// <param name="unitId">Some sparks are only for certain units; 0 takes them all.</param>
    public void Initialize(uint unitId, int cardImageId, UITexture card)
    {
        DeleteParticle();
        this.card = card;
        sceneObject.GetOrAdd<PixelPerUnit>().ttp = this;
        var wanted = (ResourceManager.instance.ttpDatas.GetValueOrDefault(cardImageId) ?? []).FindAll(effect => unitId == 0 || effect.UnitIds.Length == 0 || effect.UnitIds.Contains(unitId));
        if (wanted.Count > 0) ABRManager.instance.StartRoutine(Load(turn, cardImageId, wanted));
    }

    public void DeleteParticle()
    {
        turn++; // what is still on its way comes too late
        foreach (var (sparks, _) in emitters)
            if (sparks != null) Destroy(sparks.sceneObject);
        emitters.Clear();
        owed.Clear();
        cells.Clear();
    }

    private IEnumerator Load(int wanted, int cardImageId, List<TtPData> effects)
    {
        Texture colours = null;
        string name = $"ttpcard_{cardImageId:D5}";
        yield return ABRManager.instance.LoadTextureResourceCacheCoroutine($"ttp/ttpcardbin/{name}", name, found => colours = found);
        if (this == null || wanted != turn || colours == Texture.white) yield break;
        foreach (var look in effects.Select(static effect => effect.TtPParameter))
        {
            var template = Assets.Load<SceneObject>($"cards/{look.ParticleName}");
            if (template == null) continue;
            FindCells(colours.picture, look);
            var sparks = template.Copy(card.transform).Get<Particles>();
            sparks.sceneObject.layer = card.sceneObject.layer;
            sparks.transform.localPosition = new Vector3(0, 0, -1);
            sparks.material = new Material(sparks.material) { shader = $"TtP/{look.TtPType}" };
            emitters.Add((sparks, look));
            owed.Add(0);
        }
    }

    private void FindCells(Picture colours, TtPParameter look)
    {
        for (int i = 0; i < colours.width * colours.height; i++)
        {
            var pixel = colours.pixels.AsSpan(4 * i, 4);
            if (pixel[3] < 128) continue;
            var colour = new Color(pixel[0] / 255f, pixel[1] / 255f, pixel[2] / 255f);
            if (look.UseEmissionFromColor && !IsAbout(colour, look)) continue;
            cells.Add((new Vector2((i % colours.width + 0.5f) / colours.width - 0.5f, 0.5f - (i / colours.width + 0.5f) / colours.height), look.UsePixelSourceColor ? colour : Color.white));
        }
    }

    private static bool IsAbout(Color colour, TtPParameter look) => Math.Abs(colour.r - look.EmitFromColor.r) <= look.RedTolerance &&
        Math.Abs(colour.g - look.EmitFromColor.g) <= look.GreenTolerance && Math.Abs(colour.b - look.EmitFromColor.b) <= look.BlueTolerance;

    /// <summary>Where the card is drawn.</summary>
    private static int FindQueue(UITexture card)
    {
        if (card.panel == null) return 0;
        var batches = card.panel.batches;
        for (int i = 0; i < batches.Count; i++)
            if (batches[i].texture == card.mainTexture) return batches[i].queue;
        return card.panel.startingRenderQueue;
    }

    protected override void OnDisabled()
    {
        foreach (var (sparks, _) in emitters)
            if (sparks != null) sparks.Clear();
    }

    protected override void OnFrame()
    {
        if (emitters.Count == 0) return;
        if (card == null || card.mainTexture == null)
        {
            DeleteParticle();
            return;
        }
        int queue = FindQueue(card);
        for (int i = 0; i < emitters.Count && cells.Count > 0; i++)
        {
            var (sparks, look) = emitters[i];
            sparks.material.renderQueue = queue;
            owed[i] += look.EmissionRate * Time.delta;
            for (; owed[i] >= 1; owed[i]--)
            {
                var (place, colour) = cells[Dice.Range(0, cells.Count)];
                sparks.Emit(new Vector3(place.x * card.width, place.y * card.height), colour);
            }
        }
    }
}
