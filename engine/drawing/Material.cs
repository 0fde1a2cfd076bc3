namespace Engine;

/// <summary>The factors that the drawn colour and the colour behind it are multiplied by. Effects store these numbers in their materials.</summary>
public enum BlendFactor
{
    Zero = 0, One = 1, TargetColor = 2, SourceColor = 3, OneMinusTargetColor = 4, SourceAlpha = 5,
    OneMinusSourceColor = 6, TargetAlpha = 7, OneMinusTargetAlpha = 8, OneMinusSourceAlpha = 10,
}

/// <summary>How a surface is drawn: a shader's name and its parameters. Materials are cheap, so create as many as needed.</summary>
public sealed class Material(string shader) : LiveObject
{
    private readonly List<(string name, Vector4 value)> ownValues = [];
    private readonly List<(string name, Texture texture)> ownTextures = [];
    private readonly List<string> ownKeywords = [];

    internal IReadOnlyList<(string name, Vector4 value)> values => ownValues;
    internal IReadOnlyList<(string name, Texture texture)> textures => ownTextures;
    internal IReadOnlyList<string> keywords => ownKeywords;

    public Material(Material other) : this(other.shader)
    {
        mainTexture = other.mainTexture;
        textureOffset = other.textureOffset;
        textureScale = other.textureScale;
        renderQueue = other.renderQueue;
        blend = other.blend;
        ownValues.AddRange(other.ownValues);
        ownTextures.AddRange(other.ownTextures);
        ownKeywords.AddRange(other.ownKeywords);
    }

    public string shader { get; set; } = shader;
    public Texture mainTexture { get; set; }
    public Vector2 textureOffset { get; set; }
    public Vector2 textureScale { get; set; } = Vector2.one;

    /// <summary>Lower queues are drawn first, behind the others.</summary>
    public int renderQueue { get; set; } = 3000;

    /// <summary>Replaces the shader's own blending if set.</summary>
    public (BlendFactor source, BlendFactor target)? blend { get; set; }

    public Color color { get => GetColor("_Color"); set => SetColor("_Color", value); }

    public void SetVector(string name, Vector4 value)
    {
        for (int i = 0; i < ownValues.Count; i++)
        {
            if (ownValues[i].name != name) continue;
            ownValues[i] = (name, value);
            return;
        }
        ownValues.Add((name, value));
    }

    public void SetColor(string name, Color value) => SetVector(name, new Vector4(value.r, value.g, value.b, value.a));
    public void SetFloat(string name, float value) => SetVector(name, new Vector4(value, 0, 0, 0));

    public bool TryGetVector(string name, out Vector4 value)
    {
        foreach (var own in ownValues)
        {
            if (own.name != name) continue;
            value = own.value;
            return true;
        }
        value = default;
        return false;
    }

    /// <summary>Returns the colour of that name, or white if it isn't set.</summary>
    public Color GetColor(string name) => TryGetVector(name, out var value) ? new Color(value.x, value.y, value.z, value.w) : Color.white;

    public void SetTexture(string name, Texture texture)
    {
        ownTextures.RemoveAll(own => own.name == name);
        ownTextures.Add((name, texture));
    }

    public Texture GetTexture(string name)
    {
        foreach (var own in ownTextures)
            if (own.name == name) return own.texture;
        return null;
    }

    public void SetKeyword(string keyword, bool isOn)
    {
        ownKeywords.Remove(keyword);
        if (isOn) ownKeywords.Add(keyword);
    }

    public bool HasKeyword(string keyword) => ownKeywords.Contains(keyword);

    /// <summary>Adds all parameters to a <see cref="Fingerprint"/>.</summary>
    internal void AddTo(ref HashCode mark)
    {
        foreach (var (name, value) in ownValues)
        {
            mark.Add(name);
            Fingerprint.Add(ref mark, value);
        }
        foreach (var (name, texture) in ownTextures)
        {
            mark.Add(name);
            Fingerprint.Add(ref mark, texture);
        }
        foreach (string keyword in ownKeywords) mark.Add(keyword);
    }
}
