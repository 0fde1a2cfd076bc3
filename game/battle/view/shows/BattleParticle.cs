/// <summary>
/// Sparks, bubbles and fire: each particle waits, flies and fades, and begins again, around a point. Where they shall gather, each flies
/// there at the end of its life instead.
/// </summary>
public partial class BattleParticle : Component
{
    public enum ParticleType { Emit, RiseUp, FallDown, Splash, RiseSplash, FallSplash, SlashX, SlashY }

    public enum AddCircleType { None, X, Y, YUp, XY, Screw }

    public enum TextureType { Bright, Dark, Clean, Fire, Flash, Poison, Bubble, Chakra, BlueFlame, FireFly, Defeat, Max }

    /// <summary>How they fly; speeds are for a frame.</summary>
    public class CustomParticle
    {
        /// <summary>At their brightest.</summary>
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

    /// <summary>Begins without end as soon as it is there.</summary>
    public bool startLoop;
    public TextureType texType;
    public int maxEmit = 50;
    /// <summary>How often each particle still begins after <see cref="Stop"/>.</summary>
    public int stopEmitNum = 2;
    [NotKept] public int renderQueue = 3000;
    [NotKept] public CustomParticle customData = new();
    /// <summary>Where they come from, in this object's measure; the transform's place if there is one.</summary>
    [NotKept] public Vector3 emitPoint;
    [NotKept] public Transform emitTrans;
    /// <summary>Takes the place of the one by <see cref="texType"/>.</summary>
    [NotKept] public Texture texture;

    private BattleParticlePart[] particles = [];
    private Vertex[] vertices = [];
    private MeshRenderer drawn;
    private TextureType shownType;
    private Action collectCall;
    private Vector2? collectPoint;
    private bool emitStop = true, fadeOutDestroy;
    private bool isUpdate = true;

    /// <summary>No more are under way.</summary>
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

    /// <summary>Where they gather; null lets them go.</summary>
    public Vector3? collectP
    {
        get => collectPoint;
        set => collectPoint = value;
    }

    /// <summary>Told for each one that arrives.</summary>
    public void SetCollectCallback(Action callback) => collectCall = callback;

    // ---- a frame ------------------------------------------------------------------------------------------------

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
