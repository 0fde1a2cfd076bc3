/// <summary>
/// A bar with slanted ends, drawn as one mesh: the background, the HP that were lost or gained, the remaining HP, and a shadow at their end.
/// Each life has a band of the texture as its colour, and the next life is visible behind it.
/// </summary>
public partial class BattleVSGauge : Component, LifeGaugeAnimator.IGauge
{
    private const int V_COUNT = 10, PLATE_COUNT = 5, Corners = 4, Shade = 5;
    private const float V_RATE = 1f / (V_COUNT + 1);

    private enum Plate { Back, Sub, Main, Shade, Edge }

    [Optional("bands that it paints itself")] public Texture mainTexture;
    public int renderQueue = 3000;
    /// <summary>In canvas units. "rot" is the slant of the ends in degrees.</summary>
    public float textureWidth = 64, width = 500, height = 15, rot = 25;

    private readonly Vertex[] vertices = new Vertex[PLATE_COUNT * Corners];
    private MeshRenderer drawn;
    private float slant;

    protected override void OnCreated()
    {
        slant = MathF.Tan(Math.Clamp(rot, -89, 89) * MathF.PI / 180) * height;
        drawn = sceneObject.Add<MeshRenderer>();
        drawn.mesh = new Mesh { triangles = [.. Enumerable.Range(0, PLATE_COUNT)
            .SelectMany(static plate => new[] { 0, 2, 1, 3, 1, 2 }.Select(i => plate * Corners + i))] };
        drawn.material = new Material("Unlit/Transparent Colored") { mainTexture = mainTexture == null ? Bands() : mainTexture };
        for (var plate = Plate.Back; plate <= Plate.Edge; plate++)
        {
            var (left, right) = plate < Plate.Shade ? (Color.white, Color.white) : (Color.black, Color.black.WithAlpha(0));
            for (int i = 0; i < Corners; i++) vertices[(int)plate * Corners + i].color = i % 2 == 0 ? left : right;
            Span(plate, 0, plate < Plate.Shade ? width : 0);
        }
        SetGaugeSelect(0);
    }

    /// <summary>Creates the texture, with the colour for changes at the bottom, followed by those of the lives.</summary>
    private static Texture Bands()
    {
        Color[] colours =
        [
            new(0.95f, 0.93f, 0.86f), new(0.85f, 0.17f, 0.25f), new(0.9f, 0.5f, 0.14f), new(0.9f, 0.74f, 0.2f), new(0.35f, 0.6f, 0.25f),
            new(0.16f, 0.6f, 0.55f), new(0.16f, 0.49f, 0.8f), new(0.3f, 0.32f, 0.7f), new(0.5f, 0.27f, 0.62f), new(0.78f, 0.3f, 0.55f), new(0.45f, 0.4f, 0.45f),
        ];
        byte Byte(float part) => (byte)(part * 255);
        return new(new Picture(1, colours.Length, [.. colours.Reverse()
            .SelectMany(colour => new[] { Byte(colour.r), Byte(colour.g), Byte(colour.b), (byte)255 })]));
    }

    // ---- IGauge -------------------------------------------------------------------------------------------------

    /// <summary>Ignored, because the bands have their own colours.</summary>
    public Color backColor { set { } }

    /// <param name="id">The number of lives behind the current one.</param>
    public bool SetGaugeSelect(int id)
    {
        id = Math.Clamp(id, 0, V_COUNT);
        SetV(Plate.Main, Math.Min(id + 1, V_COUNT));
        SetV(Plate.Sub, 0);
        SetV(Plate.Back, id);
        Span(Plate.Back, 0, id > 0 ? width : 0);
        UpdateMesh();
        return true;
    }

    public void UpdateGauge(float main, float sub)
    {
        float end = width * main;
        Span(Plate.Main, 0, end);
        Span(Plate.Sub, 0, width * sub);
        Span(Plate.Shade, end, Math.Min(end + Math.Min(end, Shade), width));
        Span(Plate.Edge, end, Math.Max(end - 1, 0));
        UpdateMesh();
    }

    /// <summary>Fades together with everything around the field.</summary>
    public float alpha
    {
        set
        {
            if (drawn != null) drawn.material.color = Color.white.WithAlpha(value);
        }
    }

    private void SetV(Plate plate, int band)
    {
        for (int i = 0; i < Corners; i++) vertices[(int)plate * Corners + i].uv.y = (band + (i < 2 ? 0.25f : 0.75f)) * V_RATE;
    }

    private void Span(Plate plate, float from, float to)
    {
        for (int i = 0; i < Corners; i++)
        {
            ref var corner = ref vertices[(int)plate * Corners + i];
            bool isTop = i >= 2;
            float x = i % 2 == 0 ? from : to;
            corner.position = new(x + (isTop ? slant : -slant) / 2, (isTop ? height : -height) / 2);
            corner.uv.x = x / textureWidth;
        }
    }

    private void UpdateMesh() => drawn.mesh.vertices = vertices;

    protected override void OnFrame()
    {
        if (drawn.material.renderQueue != renderQueue) drawn.material.renderQueue = renderQueue;
    }

    protected override void OnDestroyed()
    {
        Destroy(drawn.mesh);
        Destroy(drawn.material);
    }
}
