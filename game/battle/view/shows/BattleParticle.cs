/// <summary>
/// Sparks, bubbles and fire around a point. Each particle waits, flies, fades out and starts again.
/// If there is a collection point, each particle flies there at the end of its life.
/// </summary>
public partial class BattleParticle : Component
{
    public enum ParticleType { Emit, RiseUp, FallDown, Splash, RiseSplash, FallSplash, SlashX, SlashY }

    public enum AddCircleType { None, X, Y, YUp, XY, Screw }

    public enum TextureType { Bright, Dark, Clean, Fire, Flash, Poison, Bubble, Chakra, BlueFlame, FireFly, Defeat, Max }

    /// <summary>How the particles fly. Speeds are per frame.</summary>
    public class CustomParticle
    {
        /// <summary>The highest alpha.</summary>
        public float alpha = 1;
        public float minDist, maxDist = 100;
        public Vector2 emitOffset;
        public float minSize = 2, maxSize = 30, endScale = 1;
        public float minWait, maxWait = 0.25f, minTime = 0.5f, maxTime = 1;
        public float minScalar, maxScalar;
        public Vector2 texScale = Vector2.one, accelerate;
        public ParticleType emitType;
        public AddCircleType circleType;

        public CustomParticle Clone() => (CustomParticle)MemberwiseClone();
    }

    /// <summary>Whether to start an endless loop at once.</summary>
    public bool startLoop;
    public TextureType texType;
    public int maxEmit = 50;
    /// <summary>How often each particle still starts after <see cref="Stop"/>.</summary>
    public int stopEmitNum = 2;
    [NotKept] public int renderQueue = 3000;
    [NotKept] public CustomParticle customData = new();
    /// <summary>Where the particles start, in local coordinates. If there is an <see cref="emitTrans"/>, its position is used.</summary>
    [NotKept] public Vector3 emitPoint;
    [NotKept] public Transform emitTrans;
    /// <summary>Replaces the texture of <see cref="texType"/>.</summary>
    [NotKept] public Texture texture;

    private BattleParticlePart[] particles = [];
    private Vertex[] vertices = [];
    private MeshRenderer drawn;
    private TextureType shownType;
    private Action collectCall;
    private Vector2? collectPoint;
    private bool emitStop = true, fadeOutDestroy;
    private bool isUpdate = true;

    /// <summary>Whether no particles are left.</summary>
    public bool isAllStop => !isUpdate;

    public void Play(bool loop)
    {
        fadeOutDestroy = false;
        isUpdate = true;
        if (loop) emitStop = false;
        else Stop();
    }

    public void Stop()
    {
        emitStop = isUpdate = true;
        foreach (var particle in particles) particle.CountReset();
    }

    public void SetPlayEndDestroy(bool destroys) => fadeOutDestroy = destroys;

    /// <summary>The point where the particles gather, or null.</summary>
    public Vector3? collectP
    {
        get => collectPoint;
        set => collectPoint = value;
    }

    /// <summary>Sets what is called for each particle that arrives at the collection point.</summary>
    public void SetCollectCallback(Action callback) => collectCall = callback;

    // ---- frame update -------------------------------------------------------------------------------------------

    protected override void OnStart()
    {
        drawn = sceneObject.Add<MeshRenderer>();
        drawn.mesh = new Mesh();
        drawn.material = new Material("VJ/Custom/ParticleVtxColor");
        if (startLoop) Play(true);
    }

    protected override void OnFrame()
    {
        var battle = GameManager.instance;
        if (customData == null || (battle != null && battle.IsUpdatePause)) return;
        if (particles.Length != Math.Max(1, maxEmit)) SetMesh();
        if (emitTrans != null) emitPoint = emitTrans.localPosition;
        if (!isUpdate && !fadeOutDestroy) return;
        isUpdate = false;
        foreach (var particle in particles) particle.Update();
        drawn.enabled = isUpdate;
        if (isUpdate) Show();
        else if (fadeOutDestroy) Destroy(sceneObject);
    }

    private void SetMesh()
    {
        maxEmit = Math.Max(1, maxEmit);
        vertices = new Vertex[maxEmit * 4];
        particles = [.. Enumerable.Range(0, maxEmit).Select(i => new BattleParticlePart(this, i * 4))];
        drawn.mesh.triangles = GameUtility.QuadTriangles(maxEmit);
    }

    private void Show()
    {
        if (texType == TextureType.Max) texType = shownType;
        shownType = texType;
        drawn.mesh.vertices = vertices;
        drawn.material.mainTexture = texture != null ? texture : GetTexture(texType);
        drawn.material.renderQueue = renderQueue;
    }

    protected override void OnDestroyed()
    {
        if (drawn == null) return;
        Destroy(drawn.mesh);
        Destroy(drawn.material);
    }
}
