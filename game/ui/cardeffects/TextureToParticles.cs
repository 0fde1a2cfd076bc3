using System.Globalization;

/// <summary>Emits sparks from a card: from all of it or only from places of a certain colour, in white or in the card's colours.</summary>
public sealed class TextureToParticles : Component
{
    private const float UsualDistortion = 5;

    private readonly List<(Vector2 Place, Color Colour)> cells = [];
    private Particles particlesSystem;
    private UITexture card;
    private TtPParameter look;
    private float ParticlesToEmitThisFrame;

    public bool isPlaying { get; private set; }

    public void Initialize(UITexture card, TtPCard colours, TtPParameter look)
    {
        (this.card, this.look, particlesSystem) = (card, look, Get<Particles>());
        particlesSystem.limit = Math.Max(particlesSystem.limit, (int)MathF.Ceiling(look.EmissionRate));
        var textures = TtPResourceManager.instance;
        particlesSystem.material = MakeMaterial(look.TtPType == TtPType.Blur ? TtPResourceManager.BlurNormalMap
            : look.TypeParameters.ElementAtOrDefault(0));
        if (look.TypeParameters.ElementAtOrDefault(1) is { Length: > 0 } trail) particlesSystem.trailMaterial = MakeMaterial(trail);
        CacheTexture(colours);

        Material MakeMaterial(string texture)
        {
            var made = new Material($"TtP/{look.TtPType}");
            if (look.TtPType == TtPType.Blur)
            {
                bool isKnown = float.TryParse(look.TypeParameters.ElementAtOrDefault(0), NumberStyles.Float, CultureInfo.InvariantCulture,
                    out float distortion);
                made.SetFloat("_BumpAmt", isKnown ? distortion : UsualDistortion);
                made.SetTexture("_BumpMap", textures.GetTexture(texture));
            }
            else
            {
                made.SetColor("_TintColor", look.TtPType == TtPType.Add ? new(0.5f, 0.5f, 0.5f, 0.5f) : Color.white);
                made.mainTexture = textures.GetTexture(texture ?? "");
            }
            return made;
        }
    }

    private void CacheTexture(TtPCard colours)
    {
        int columns = colours.columns;
        foreach (var (i, colour) in colours.GetPixels().Index())
        {
            if (colour.a == 0) continue;
            if (look.UseEmissionFromColor && !IsAbout(colour)) continue;
            cells.Add((new Vector2((i % columns + 0.5f) / columns - 0.5f, 0.5f - (i / columns + 0.5f) / colours.rows),
                look.UsePixelSourceColor ? colour : Color.white));
        }
    }

    private bool IsAbout(Color colour) => Math.Abs(colour.r - look.EmitFromColor.r) <= look.RedTolerance &&
        Math.Abs(colour.g - look.EmitFromColor.g) <= look.GreenTolerance && Math.Abs(colour.b - look.EmitFromColor.b) <= look.BlueTolerance;

    public void Play()
    {
        if (particlesSystem.isPaused) particlesSystem.Play();
        isPlaying = true;
    }

    /// <summary>Existing sparks continue.</summary>
    public void Stop() => isPlaying = false;

    /// <summary>Also pauses the existing sparks.</summary>
    public void Pause()
    {
        if (isPlaying) particlesSystem.Pause();
        isPlaying = false;
    }

    /// <summary>Starts again with a card whose colours may have changed.</summary>
    [Offered]
    public void Reinitialize(TtPCard colours)
    {
        Clear();
        cells.Clear();
        isPlaying = false;
        CacheTexture(colours);
    }

    /// <summary>The material of its sparks.</summary>
    public Material material => particlesSystem.material;

    public void Clear() => particlesSystem.Clear();

    /// <summary>Draws the sparks directly in front of the card, and clips them together with it.</summary>
    public void SetRenderQueue(int queue)
    {
        particlesSystem.panel = card.panel;
        particlesSystem.material.renderQueue = queue;
        if (particlesSystem.trailMaterial != null) particlesSystem.trailMaterial.renderQueue = queue;
    }

    protected override void OnFrame()
    {
        if (!isPlaying || cells.Count == 0) return;
        bool isFlippedX = card.flip is Flip.Horizontally or Flip.Both, isFlippedY = card.flip is Flip.Vertically or Flip.Both;
        ParticlesToEmitThisFrame += look.EmissionRate * Time.delta;
        for (; ParticlesToEmitThisFrame >= 1; ParticlesToEmitThisFrame--)
        {
            var (place, colour) = cells[Dice.Range(0, cells.Count)];
            particlesSystem.Emit(new Vector3(place.x * card.width * (isFlippedX ? -1 : 1), place.y * card.height * (isFlippedY ? -1 : 1)), colour);
        }
    }
}
