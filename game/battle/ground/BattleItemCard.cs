using static BattleParticle;

/// <summary>The card of a defeated enemy. It is shown for a moment, and then flies to the player's other cards.</summary>
public sealed class BattleItemCard : BattleFieldItem
{
    private const float SeenFor = 2, FlightTime = 0.5f, Scale = 2 / 3f;

    private enum CollectPhase { Visible, Collect, Delete }

    private readonly GameUtility.CLerp flight = new(FlightTime);
    /// <summary>It flies along one of two curves.</summary>
    private readonly bool isCurvedAcross = Dice.value < 0.5f;
    private Action collectCall;
    private CollectPhase phase;
    private float viewCardTime = SeenFor;
    private Vector2 collectFrom, collectVec;

    /// <param name="collected">Called once, even if the battle ends before.</param>
    public BattleItemCard(UISprite picture, BattleParticle sparks, Vector2 point, Action collected)
    {
        SetResource(picture, null, null, () => sparks);
        (mapPosition, collectCall) = (point, collected);
        riseCP = fallCP = new() { maxDist = 20, maxWait = 0.5f, maxTime = 0.5f, minSize = 30, maxSize = 60, maxScalar = 4, emitType = ParticleType.Splash };
        if (sparks != null) (sparks.texType, sparks.maxEmit, sparks.emitPoint) = (TextureType.Flash, 20, ground);
    }

    /// <summary>No unit takes it: it is collected by itself.</summary>
    public override bool isUseItem() => true;

    public override bool IsHit(Vector2 point) => false;

    public override void TurnUpdate() { }

    public override void UseItem()
    {
        SetRiseUp(true);
        Play("SE_90_card_drop");
        if (image != null) image.transform.localScale = Vector3.one * Scale;
    }

    public override void Update()
    {
        switch (phase)
        {
            case CollectPhase.Visible:
                base.Update();
                viewCardTime -= Time.delta;
                if (viewCardTime <= 0 && SetActiveCheck(false)) Collect();
                break;
            case CollectPhase.Collect:
                Fly();
                break;
            case CollectPhase.Delete when particle == null:
                SetDestroy(true);
                break;
        }
    }

    /// <summary>Only its sparks fly.</summary>
    private void Collect()
    {
        phase = CollectPhase.Collect;
        collectFrom = (Vector2)ground + new Vector2(0, Risen);
        collectVec = GameManager.instance.GetDropPoint() - collectFrom;
        flight.next = 1;
        if (particle == null) return;
        (riseCP.maxTime, riseCP.maxWait, riseCP.emitType) = (0.3f, 0, ParticleType.Emit);
        particle.Play(true);
    }

    private void Fly()
    {
        flight.time = 1;
        float straight = flight, curved = GameUtility.EaseInBack(straight);
        if (particle != null)
            particle.emitPoint = collectFrom + (isCurvedAcross ? new Vector2(collectVec.x * curved, collectVec.y * straight)
                : new(collectVec.x * straight, collectVec.y * curved));
        if (!flight.isEnd) return;
        phase = CollectPhase.Delete;
        Count();
        if (particle == null) return;
        riseCP.emitType = ParticleType.Splash;
        particle.Stop();
        particle.SetPlayEndDestroy(true);
    }

    private void Count()
    {
        collectCall?.Invoke();
        collectCall = null;
    }

    public override void Destroy()
    {
        base.Destroy();
        Count();
    }
}
