/// <summary>A dark area that covers the screen from the right, with an uneven and soft edge, and leaves to the left.</summary>
public partial class BattleWipe : Component
{
    public enum WipeType { In, InEnd, Out, OutEnd }

    private const int cutWipe = 72, Columns = 3;
    private const float Shortest = 0.1f;

    /// <summary>The colours of the edge and of the area.</summary>
    public Color wipeBlend = new(0.5f, 0.5f, 0.5f, 0), wipeBackColor = Color.black;

    public int startRenderQueue = 3000;

    /// <summary>The canvas that it covers.</summary>
    [Optional("the one above")] public VirtualResolution vrRoot;

    /// <summary>Each is called once, at the end of the movement.</summary>
    public Action wipeInEndCallBack, wipeOutEndCallBack;

    /// <summary>Which of the four speeds each row has.</summary>
    private readonly int[] wipeTs = new int[cutWipe];
    private readonly float[] widths = new float[4];

    private MeshRenderer curtain;
    private WipeType type = WipeType.OutEnd;
    private float width, halfWidth, blendWidth, wipeTime, wipeTimeInv = 1;
    private int seenScreen;

    public bool isWipeIdle => isWipeInEnd || isWipeOutEnd;
    public bool isWipeIn => type == WipeType.In;
    public bool isWipeInEnd => type == WipeType.InEnd;
    public bool isWipeOut => type == WipeType.Out;
    public bool isWipeOutEnd => type == WipeType.OutEnd;

    /// <summary>Covers the screen. Returns false if it is already covered or the wipe is moving.</summary>
    public bool WipeIn(float time) => SetWipeAction(time, WipeType.In, WipeType.OutEnd);

    /// <summary>Uncovers the screen. Returns false if it isn't fully covered.</summary>
    public bool WipeOut(float time) => SetWipeAction(time, WipeType.Out, WipeType.InEnd);

    /// <summary>Covers the screen at once.</summary>
    public void Shut()
    {
        if (WipeIn(Shortest)) Pass(Shortest);
    }

    private bool SetWipeAction(float time, WipeType wipeType, WipeType endType)
    {
        if (type != endType) return false;
        if (curtain == null) Build();
        Measure();
        type = wipeType;
        wipeTime = Math.Max(Shortest, time);
        wipeTimeInv = 1 / wipeTime;
        ChooseSpeeds();
        Colour();
        Place();
        curtain.enabled = true;
        return true;
    }

    protected override void OnFrame()
    {
        if (wipeTime > 0) Pass(Time.delta);
    }

    /// <summary>While the screen is covered, something is loading, and the player may resize the window. The canvas has already been updated here.</summary>
    protected override void OnAfterFrame()
    {
        if (!isWipeInEnd || seenScreen == Screen.version) return;
        seenScreen = Screen.version;
        Measure();
        Place();
    }

    private void Pass(float time)
    {
        wipeTime = Math.Max(0, wipeTime - time);
        Place();
        if (wipeTime > 0) return;
        if (type == WipeType.Out)
        {
            curtain.enabled = false;
            type = WipeType.OutEnd;
            Tell(ref wipeOutEndCallBack);
        }
        else
        {
            type = WipeType.InEnd;
            Tell(ref wipeInEndCallBack);
        }
    }

    private static void Tell(ref Action callback)
    {
        var told = callback;
        callback = null;
        told?.Invoke();
    }

    protected override void OnDestroyed()
    {
        if (curtain == null) return;
        Destroy(curtain.mesh);
        Destroy(curtain.material);
    }

    // ---- the mesh -----------------------------------------------------------------------------------------------

    private void Build()
    {
        if (vrRoot == null) vrRoot = sceneObject.GetAbove<VirtualResolution>();
        var triangles = new List<int>();
        for (int r = 0; r < (cutWipe - 1) * Columns; r += Columns)
        {
            int s = r + Columns;
            triangles.AddRange([r, s, r + 1, s + 1, r + 1, s, r + 1, s + 2, r + 2, s + 2, r + 1, s + 1]);
        }
        curtain = sceneObject.Add<MeshRenderer>();
        curtain.mesh = new Mesh { vertices = new Vertex[cutWipe * Columns], triangles = [.. triangles] };
        curtain.material = new Material("Unlit/Transparent Colored") { mainTexture = Texture.white, renderQueue = startRenderQueue };
    }

    /// <summary>The window may have been resized since the last time.</summary>
    private void Measure()
    {
        float height = vrRoot == null ? SystemConfig.virtualScreenHeight : vrRoot.virtualHeight;
        float seen = VerticalResolution.seenWidth / SystemConfig.virtualScreenHeight * height;
        (width, halfWidth, blendWidth) = (1.5f * seen, 0.5f * seen, 0.5f * seen);
        var vertices = curtain.mesh.vertices;
        for (int i = 0; i < vertices.Length; i++) vertices[i].position.y = height / 2 - i / Columns * height / (cutWipe - 1);
    }

    /// <summary>Three rows in succession never have the same speed. The fourth speed is only used after two equal ones.</summary>
    private void ChooseSpeeds()
    {
        int last = 0;
        bool isRepeated = false;
        for (int row = 0; row < cutWipe; row++)
        {
            int speed = isRepeated ? (last + Dice.Range(1, 3)) % widths.Length : Dice.Range(0, 3);
            isRepeated = speed == last;
            wipeTs[row] = last = speed;
        }
    }

    private void Colour()
    {
        int soft = type == WipeType.In ? 0 : Columns - 1;
        var vertices = curtain.mesh.vertices;
        for (int i = 0; i < vertices.Length; i++) vertices[i].color = i % Columns == soft ? wipeBlend : wipeBackColor;
    }

    private void Place()
    {
        float rest = wipeTime * wipeTimeInv, way = 1 - rest * rest, advance = width * way;
        for (int speed = 0; speed < widths.Length; speed++) widths[speed] = advance *= way;

        var vertices = curtain.mesh.vertices;
        for (int row = 0; row < cutWipe; row++)
        {
            float left, front, right, passed = widths[wipeTs[row]];
            if (type is WipeType.In or WipeType.InEnd)
            {
                right = width - halfWidth;
                front = right - passed;
                left = front - blendWidth;
            }
            else
            {
                left = halfWidth - width;
                front = halfWidth - passed;
                right = front + blendWidth;
            }
            int i = row * Columns;
            vertices[i].position.x = left;
            vertices[i + 1].position.x = front;
            vertices[i + 2].position.x = right;
        }
        curtain.mesh.vertices = vertices;
    }
}
