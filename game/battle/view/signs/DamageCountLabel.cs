/// <summary>A number over the field, drawn with a texture of the ten digits, or a word. The owner calls <see cref="UpdateCounter"/> once a frame.</summary>
public partial class DamageCountLabel : Component
{
    private const int Digits = 10;

    /// <summary>The digits from 0 to 9, for damage and for hits.</summary>
    public Texture countTexture, hitTexture;
    [NotKept] public int startRenderQueue = 3000;
    /// <summary>Whether to use the digits for damage. If false, those for hits are used.</summary>
    [NotKept] public bool countSet = true;

    private UILabel label;
    private MeshRenderer digits;
    private Color renderColor = Color.white;
    private int _counter = -1, lastCounter = -1;
    private bool hasCounted;

    /// <summary>Whether the result is 0. Otherwise a 0 is hidden, because a number that counts up from 0 would look like a result.</summary>
    [NotKept] public bool isNothing;

    public int counter { get => _counter; set => _counter = Math.Max(0, value); }
    public Vector2 printedSize => label.printedSize;
    public string text { get => label.text; set => label.text = value; }
    public Color effectColor { get => label.effectColor; set => label.effectColor = value; }

    public Color color
    {
        get => label.color;
        set => label.color = renderColor = value;
    }

    /// <summary>The distance between two digits.</summary>
    public int size => label.fontSize;
    public float labelWidth => CountDigits(Math.Max(0, _counter)) * size;

    public float outline
    {
        [Offered] get => label.effectDistance.x;
        set
        {
            label.effect = LabelEffect.Outline;
            label.effectDistance = new(value, value);
        }
    }

    public static int CountDigits(int value) => value < Digits ? 1 : 1 + CountDigits(value / Digits);

    protected override void OnCreated()
    {
        label = sceneObject.GetOrAdd<UILabel>();
        label.pivot = Pivot.Bottom;
    }

    public void UpdateCounter()
    {
        if (digits != null) digits.material.color = renderColor;
        if (_counter == lastCounter) return;
        lastCounter = _counter;
        text = "";
        if (digits == null) Build();
        digits.enabled = (hasCounted |= _counter > 0) || isNothing;
        Write(_counter);
    }

    private void Build()
    {
        var strip = countSet ? countTexture : hitTexture;
        var child = new SceneObject("countMesh") { layer = sceneObject.layer };
        child.transform.SetParent(transform);
        child.transform.localPosition = Vector3.zero;
        child.transform.localScale = Vector3.one;
        digits = child.Add<MeshRenderer>();
        digits.mesh = new Mesh();
        digits.material = new Material("Sprites/Default") { mainTexture = strip, color = renderColor, renderQueue = startRenderQueue };
    }

    private void Write(int value)
    {
        var strip = digits.material.mainTexture;
        if (strip == null) return;
        float width = strip.width / Digits, halfHeight = strip.height / 2f;
        int length = CountDigits(value);
        var vertices = digits.mesh.vertices;
        if (vertices.Length != length * 4)
        {
            vertices = new Vertex[length * 4];
            digits.mesh.triangles = GameUtility.QuadTriangles(length);
        }
        for (int place = length - 1; place >= 0; place--, value /= Digits)
        {
            float left = place * size - length * size / 2f, u = value % Digits / (float)Digits;
            vertices[place * 4] = new(new(left, -halfHeight), new(u, 0), Color.white);
            vertices[place * 4 + 1] = new(new(left, halfHeight), new(u, 1), Color.white);
            vertices[place * 4 + 2] = new(new(left + width, -halfHeight), new(u + 1f / Digits, 0), Color.white);
            vertices[place * 4 + 3] = new(new(left + width, halfHeight), new(u + 1f / Digits, 1), Color.white);
        }
        digits.mesh.vertices = vertices;
    }

    /// <summary>Moves a number at the edge of the screen inwards until it can be read.</summary>
    protected override void OnFrame()
    {
        if (digits == null) return;
        var child = digits.transform;
        child.localPosition = Vector3.zero;
        var at = child.position;
        float half = child.worldScale.x * (labelWidth + size) / 2, room = Math.Max(0, VerticalResolution.seenWidth / SystemConfig.virtualScreenHeight - half);
        child.position = new(Math.Clamp(at.x, -room, room), at.y, 0);
    }

    protected override void OnDestroyed()
    {
        if (digits == null) return;
        Destroy(digits.mesh);
        Destroy(digits.material);
    }
}

[Offered]
public partial class DamageCountLabel
{
    public float alpha { get => label.alpha; set => label.alpha = value; }
    public int labelHeight => label.fontSize;
}
