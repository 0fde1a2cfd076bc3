/// <summary>Shows what its camera sees in only a few colours. The camera must be able to see the object's own layer.</summary>
public sealed class PixelArtRenderer : Renderer
{
    private static readonly Geometry Whole = new()
    {
        vertices = [new(new(-1, -1), default, Color.white), new(new(-1, 1), default, Color.white), new(new(1, 1), default, Color.white),
            new(new(1, -1), default, Color.white)],
        vertexCount = 4,
    };

    private Material material;
    private Texture palette;

    protected override void OnCreated()
    {
        material = new Material("Unlit/UseRGBTexture");
        BitSet(4);
    }

    /// <summary>Sets the number of levels for red, green and blue: two for 1, four for 2, and so on, plus the full intensity.</summary>
    public void BitSet(int shift)
    {
        if (palette != null) Destroy(palette);
        int steps = 1 << shift;
        byte[] pixels = new byte[4 * (steps + 1)];
        Array.Fill(pixels, (byte)255);
        for (int i = 0; i < steps; i++) pixels.AsSpan(4 * i, 3).Fill((byte)(i * (256 >> shift)));
        palette = new Texture(new Picture(steps + 1, 1, pixels)) { filter = TextureFilter.Point };
        material.SetTexture("_PaletteTex", palette);
    }

    protected override void Draw(DrawList list)
    {
        var camera = Get<Camera>();
        list.Add(new Batch
        {
            geometry = Whole, indexCount = 6, material = material, sortingOrder = int.MaxValue,
            place = Matrix.Place(transform.position, transform.rotation, new Vector3(camera.orthographicSize * camera.aspect, camera.orthographicSize, 1)),
        });
    }

    protected override void OnDestroyed()
    {
        Destroy(material);
        Destroy(palette);
    }
}
