/// <summary>
/// The flickering line between the units of a bond. It grows with each new point up to its full length, then follows its head,
/// and is removed from its tail.
/// </summary>
public class ConnectLine : TrailEffect
{
    private const float Flicker = 0.8f, Tremble = 0.2f;

    /// <summary>The textures are used in turn.</summary>
    public Texture[] lineTextures = [];

    private int currentIndex, texIndex;

    protected override string shaderPath => "VJ/Custom/ParticleVtxColor";

    public void SetStartPosition(Vector2 start)
    {
        Initialize();
        texIndex = Dice.Range(0, lineTextures.Length);
        material.textureOffset = new(Dice.value, 0);
        SetTexture();
        currentIndex = 0;
        Array.Fill(positions, start);
        for (int i = 0; i < vertices.Length; i++) vertices[i] = new(start, new(0, i % 2), Color.white.WithAlpha(0));
        CommitMesh();
    }

    public void SetTexture()
    {
        if (lineTextures.Length == 0) return;
        material.mainTexture = lineTextures[texIndex];
        material.mainTexture.wrap = TextureWrap.Repeat;
        texIndex = (texIndex + 1) % lineTextures.Length;
    }

    /// <summary>Moves the head of the line to a new point.</summary>
    public void UpdatePoint(Vector2 head)
    {
        SetTexture();
        currentIndex = Math.Min(currentIndex + 1, POSITION_COUNT);
        vertices[0].color.a = 1 - Dice.value * Flicker;
        vertices[1].color.a = 1 - Dice.value * Flicker;
        for (int i = currentIndex - 1; i > 0; i--)
        {
            (positions[i], sizes[i]) = (positions[i - 1], sizes[i - 1]);
            TakeOver(2 * i);
            TakeOver(2 * i + 1);
        }
        float way = Vector2.Distance(head, positions[0]);
        positions[0] = head;
        sizes[0] = startWidth * (Dice.value - 0.5f) * Tremble;
        SetSideAlpha(0, 0);
        var texture = material.mainTexture;
        if (texture != null) vertices[0].uv.x = vertices[1].uv.x += way * texture.height / texture.width / startWidth;
        TransformMesh();
    }

    /// <summary>Copies the look of the previous vertex on the same side.</summary>
    private void TakeOver(int vertex)
    {
        vertices[vertex].uv.x = vertices[vertex - 2].uv.x;
        vertices[vertex].color.a = vertices[vertex - 2].color.a;
    }

    /// <summary>Removes the last point. Returns true if none was left.</summary>
    public bool EndRemove()
    {
        if (currentIndex < 1) return true;
        SetTexture();
        if (currentIndex < POSITION_COUNT) SetAlpha(currentIndex, 0);
        SetAlpha(--currentIndex, 0);
        CommitMesh();
        return false;
    }
}
