using static GameUtility;

/// <summary>
/// The lives of a side in a league battle, in a row. Sparks fly from a defeated unit to the life that is lost.
/// A ring pulses over the last life.
/// </summary>
public class BattleRemain : Component
{
    private const float AlertTime = 0.7f;

    public UISprite plate, alert;
    public UISprite[] back, life;
    public BattleParticle.TextureType pTexType = BattleParticle.TextureType.Dark;
    /// <summary>Played when the sparks leave and when they arrive. Can be empty.</summary>
    public string startSE = "", endSE = "";
    [NotKept] public Func<BattleParticle> particleCreate;

    private readonly CLerp alertT = new(AlertTime) { start = 0, next = 1, easing = EaseOutCubic };
    private int currentLife, viewLife;
    private string plateSpriteName = "";
    private Vector3 plateBasePosition;

    public bool plateEnabled { get => !string.IsNullOrEmpty(plate.spriteName); set => plate.spriteName = value ? plateSpriteName : ""; }

    public void SetSE(string startSE, string endSE) => (this.startSE, this.endSE) = (startSE, endSE);

    public void Initialize(GameManager.Remain remain)
    {
        viewLife = currentLife = Math.Min(remain.Max, life.Length);
        for (int i = 0; i < life.Length; i++) life[i].enabled = back[i].enabled = i < viewLife;
        alert.enabled = false;
        plateSpriteName = plate.spriteName;
        plateBasePosition = plate.transform.localPosition;
    }

    /// <summary>Called once a frame.</summary>
    public void BattleUpdate()
    {
        alert.enabled = viewLife == 1;
        if (viewLife != 1) return;
        alertT.repeat = 1;
        alert.alpha = 1 - alertT;
        alert.transform.localScale = Vector3.one * (1 + 2 * alertT);
    }

    public void RemoveLife(CharacterUnit unit)
    {
        if (currentLife > 0) GameManager.instance.AddTask(new ParticleMode(this, life[--currentLife], unit.platePosition));
    }

    /// <summary>Shows the number of remaining lives at once.</summary>
    public void RemoveLifeImmediate(int nextLife)
    {
        if (currentLife == 0) return;
        nextLife = Math.Clamp(nextLife, 0, currentLife);
        for (int i = nextLife; i < currentLife; i++) life[i].enabled = false;
        viewLife = currentLife = nextLife;
    }

    private static void Sound(string cue)
    {
        if (cue != "") Play(cue);
    }

    /// <summary>The flight of the sparks, in an arc.</summary>
    private class ParticleMode(BattleRemain owner, UISprite life, Vector2 from) : GameManager.ITask
    {
        private const float CURVE_RANGE = 500, FlightTime = 1.5f;

        private readonly CLerp lerp = new(FlightTime) { start = 0, next = 1 };
        private readonly BattleParticle.CustomParticle custom = new()
        {
            minDist = 5, maxDist = 30, minSize = 80, maxSize = 100, minWait = 0, maxWait = 0.01f, minTime = 0.1f, maxTime = 0.35f, minScalar = 10,
            maxScalar = 10, emitType = BattleParticle.ParticleType.Splash,
        };
        private Vector2 way, normal;
        private BattleParticle particle;

        public bool isEnd => lerp.isEnd;

        public void Setup()
        {
            way = (Vector2)life.transform.position * (SystemConfig.virtualScreenHeight / 2) - from;
            normal = new Vector2(way.y, -way.x).normalized;
            Sound(owner.startSE);
            particle = owner.particleCreate?.Invoke();
            if (particle == null) return;
            (particle.customData, particle.texType) = (custom, owner.pTexType);
            particle.Play(true);
        }

        public void UpdateReset() { }

        public void Update()
        {
            // The sparks burst out of the unit first, and then leave a trail.
            if (lerp.t > 0) custom.emitType = BattleParticle.ParticleType.Emit;
            lerp.time = 1;
            if (particle != null) particle.emitPoint = from + way * lerp + normal * (EaseQuadRoundTrip(lerp) * CURVE_RANGE);
        }

        public void Final()
        {
            if (!isEnd) return; // the battle was left before the end
            GameManager.instance.AddTask(new LifeUpdate(owner, life));
            Sound(owner.endSE);
            if (particle == null) return;
            particle.Stop();
            particle.SetPlayEndDestroy(true);
        }
    }

    /// <summary>The lost life bursts, and the plate shakes.</summary>
    private class LifeUpdate(BattleRemain owner, UISprite life) : GameManager.ITask
    {
        private readonly CLerp lerp = new(0.5f) { start = 0, next = 1, easing = EaseOutQuad };

        public bool isEnd => lerp.isEnd;

        public void Setup() { }

        public void UpdateReset() { }

        public void Update()
        {
            lerp.time = 1;
            float grown = lerp, rest = 1 - grown;
            life.alpha = rest;
            life.transform.localScale = new(1 + grown, 1 + grown, 1);
            owner.plate.transform.localPosition = owner.plateBasePosition + new Vector3(Dice.value - 0.5f, Dice.value - 0.5f) * rest;
        }

        public void Final()
        {
            life.enabled = false;
            owner.viewLife--;
        }
    }
}
