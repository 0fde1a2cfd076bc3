using static GameUtility;

/// <summary>An item that floats over the field. It rises while a unit is about to take it.</summary>
public abstract partial class BattleFieldItem : MarkerManager.IMarkerPoint, BattleSpeedIcon.IconAccessor
{
    protected const float Risen = 135;
    private const float Rest = 35, Bob = 5;
    private const float RiseSpeed = 5, BobSpeed = 0.5f, FadeSpeed = 2, GrowSpeed = 2, DimTime = 0.3f;
    private const float ShadowScale = 0.5f, ShadowDepth = 100, ParticleDepth = 0.1f;

    public Vector2 mapPosition;

    protected UISprite image;
    private UIPanel panel;
    private SpriteEffectController shadow;
    protected BattleParticle particle;
    /// <summary>Its sparks while it rises, and at all other times.</summary>
    protected BattleParticle.CustomParticle riseCP = new() { maxDist = 35, minSize = 30, maxSize = 50, maxScalar = 3,
        emitType = BattleParticle.ParticleType.RiseUp };
    protected BattleParticle.CustomParticle fallCP = new()
    {
        maxDist = 20, minSize = 25, maxSize = 30, maxScalar = 1.5f, alpha = 0.2f, emitType = BattleParticle.ParticleType.RiseUp,
    };

    private float offsetY = Rest, lerpT, riseT, rankUpT = 1;
    protected float alpha = 1;
    /// <summary>Its opacity, which is reduced while a technique is shown.</summary>
    private readonly CLerp blend = new(DimTime) { start = 1 };
    private bool active = true, riseUp, destroy;

    /// <summary>Its picture, for displays that copy it.</summary>
    public UIWidget getIcon => image;
    public Vector2 imagePosition => image == null ? Vector2.zero : (Vector2)image.transform.position;
    public Vector2 getMarkerTransPosition => imagePosition;

    public void SetResource(UISprite image, UIPanel panel, SpriteEffectController shadow, Func<BattleParticle> createParticle)
    {
        (this.image, this.panel, this.shadow) = (image, panel, shadow);
        particle = createParticle?.Invoke();
        if (shadow != null) shadow.SetActive(false); // the field may be visible before the first update
    }

    public abstract void UseItem();

    public abstract bool isUseItem();

    public abstract void TurnUpdate();

    public abstract bool IsHit(Vector2 point);

    /// <summary>Called when a unit comes near, and when it leaves again.</summary>
    public virtual void ProcessAfterApproachItem() { }

    public virtual void ProcessAfterLeaveItem() { }

    // ---- visibility ---------------------------------------------------------------------------------------------

    public void SetActive(bool enable) => active = enable;

    /// <summary>The same. Returns true once the change is complete.</summary>
    public bool SetActiveCheck(bool enable)
    {
        active = enable;
        return enable ? alpha >= 1 : alpha <= 0;
    }

    /// <summary>Fades in or out. SetViewFix does the same at once.</summary>
    public void SetView(bool isSeen) => blend.next = isSeen ? 1 : 0;

    public void SetViewFix(bool isSeen)
    {
        blend.start = isSeen ? 1 : 0;
        Update();
    }

    public void SetRiseUp(bool isLifted)
    {
        if (isLifted == riseUp) return;
        if (isLifted) ProcessAfterApproachItem();
        else ProcessAfterLeaveItem();
        riseUp = isLifted;
    }

    /// <summary>Lets it wobble after its level has risen.</summary>
    public void RankUpMotion()
    {
        if (rankUpT >= 1) rankUpT = 0;
    }

    // ---- removal ------------------------------------------------------------------------------------------------

    public void SetDestroy(bool destroys) => destroy = destroys;

    /// <summary>Destroys it if this was requested. Returns whether it was.</summary>
    public bool SafeDestroy()
    {
        if (destroy) Destroy();
        return destroy;
    }

    public virtual void Destroy()
    {
        foreach (var part in new Component[] { image, panel, shadow, particle })
        {
            if (part != null) LiveObject.Destroy(part.sceneObject);
        }
    }

    // ---- updates ------------------------------------------------------------------------------------------------

    /// <summary>Called every frame.</summary>
    public virtual void Update()
    {
        lerpT = (lerpT + Time.delta * BobSpeed) % 1;
        riseT = Approach(riseT, riseUp, RiseSpeed);
        offsetY = Lerp(Rest, Risen, EaseOutCubic(riseT));
        alpha = Approach(alpha, active, FadeSpeed);
        blend.time = 1;
        if (image == null) return;
        image.sceneObject.SetActive(alpha > 0);
        if (shadow != null) shadow.SetActive(alpha > 0);
        Fade(alpha * blend);
        Grow();
        Place();
    }

    private static float Approach(float t, bool isOn, float speed) => Math.Clamp(t + (isOn ? 1 : -1) * speed * Time.delta, 0, 1);

    private void Fade(float seen)
    {
        image.alpha = seen;
        if (shadow != null) shadow.mulColor = Color.white.WithAlpha(seen);
        if (particle == null) return;
        if (seen <= 0) particle.Stop();
        else particle.Play(true);
        particle.customData = riseT >= 1 ? riseCP : fallCP;
    }

    private void Grow()
    {
        if (rankUpT >= 1) return;
        rankUpT = Math.Min(1, rankUpT + GrowSpeed * Time.delta);
        image.transform.localScale = RankUpLerpToVec3(rankUpT);
    }

    /// <summary>Where it is drawn, without its height.</summary>
    protected Vector3 ground =>
        new(mirrorWorld ? -mapPosition.x : mapPosition.x, -mapPosition.y, -mapPosition.y / SystemConfig.virtualScreenHeight * cFieldYDepth);

    private float swing => MathF.Sin(2 * MathF.PI * lerpT);

    /// <summary>The same with its height, which is where its picture is.</summary>
    protected Vector3 above => ground + new Vector3(0, offsetY + Bob * swing, 0);

    private void Place()
    {
        var below = ground;
        below.z = Lerp(below.z, -cFieldYDepth, riseT);
        image.transform.localPosition = new(below.x, above.y, below.z);
        if (shadow != null)
        {
            shadow.transform.localPosition = below + new Vector3(0, 0, ShadowDepth);
            shadow.transform.localScale = Vector3.one * ((1 - 0.5f * riseT - 0.2f * swing) * ShadowScale);
        }
        if (particle == null) return;
        particle.emitPoint = above;
        particle.transform.localPosition = new(0, 0, below.z + ParticleDepth);
    }
}

[Offered]
public partial class BattleFieldItem
{
    public Vector2 mapViewPosition => mapPosition - new Vector2(0, offsetY);
    public bool IsDestroy => destroy;

    /// <summary>Moves its picture to another place until the next frame.</summary>
    public void TransUpdate(Vector2 point)
    {
        if (image != null) image.transform.localPosition = new(point.x, -point.y, -point.y / SystemConfig.virtualScreenHeight * cFieldYDepth);
    }
}
