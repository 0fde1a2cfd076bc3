/// <summary>A unit among others: before whom it is drawn, and what is told of it.</summary>
public partial class CharacterUnit
{
    private const float Faded = 0.4f, FadesPerSecond = 5, HairToSign = 10, Tallest = 330;
    private static readonly Rect Face = new(-39, 70, 78, 76), BossFace = new(-55, -110 - HairToSign, 110, 110),
        BarBox = new(-68, -29, 98, 38), HeadSignBox = new(-27, 0, 54, 54);

    /// <summary>What stands at its feet, and the effects over its head.</summary>
    public readonly BattleCrowd.Sign sign = new(), notes = new();
    private readonly BattleCrowd.Sign headSign = new();

    /// <summary>Somebody aims at others.</summary>
    private bool isPassedOver;
    /// <summary>A finger rests on it.</summary>
    protected bool isInspected { get; private set; }
    protected float signAlpha { get; private set; } = 1;

    /// <summary>Of what stands at its feet, from there; empty where nothing does.</summary>
    protected virtual Rect signBox => hpBar != null && hpBar.sceneObject.isActive ? BarBox : default;

    /// <summary>Where its feet would be if it stood above its sign.</summary>
    protected virtual Vector2 signFeet => hpBar == null ? Vector2.zero : hpBar.transform.localPosition - GameUtility.cHpBarViewOffset;

    protected virtual int captionHeight => 0;

    /// <summary>As it lies on the canvas now.</summary>
    public Rect signArea => AreaAt(signFeet, signBox);

    /// <summary>Where the sign over its head would be if nobody stood behind it, in steps: heads are never quite still.</summary>
    private Vector2 headPoint
    {
        get
        {
            const float Step = 16;
            var point = ((Vector2)hudSprite.transform.localPosition - headSign.offset) * (1 / Step);
            return new Vector2(MathF.Round(point.x), MathF.Round(point.y)) * Step;
        }
    }

    private static Rect AreaAt(Vector2 point, Rect box) => new(point.x + box.x, point.y + box.y, box.width, box.height);

    /// <summary>Says what must be seen, and what gives way.</summary>
    public void JoinCrowd(BattleCrowd crowd)
    {
        if (!_isFieldMount || isBossParts) return;
        // Who is dragged, or would be pushed, is looked at where his shadow stands.
        if (isBoss && hudSprite != null && !isShadowUnit) crowd.AddFace(AreaAt(headPoint, BossFace));
        else crowd.AddFace(AreaAt(isShadowUnit ? clone_unit.transform.localPosition : ctrlPos, Face));
        var box = signBox;
        if (box.width > 0) crowd.AddSign(sign, AreaAt(ctrlPos, box with { height = box.height + captionHeight }));
        if (hudSprite != null && hudSprite.sceneObject.isActive) crowd.AddSign(headSign, AreaAt(headPoint, HeadSignBox));
    }

    // ---- until the next frame -----------------------------------------------------------------------------------

    public void FadeSign() => isPassedOver = true;

    public void Inspect() => isInspected = true;

    private void UpdateSign()
    {
        float step = FadesPerSecond * Time.delta;
        signAlpha += Math.Clamp((isPassedOver ? Faded : 1) - signAlpha, -step, step);
        if (hpBar != null) hpBar.alpha = signAlpha;
    }

    /// <summary>From its feet to its hair.</summary>
    public float height => hudSprite == null ? Tallest : headPoint.y - HairToSign - ctrlPos.y;

    // ---- depth --------------------------------------------------------------------------------------------------

    /// <param name="rank">Higher ones are drawn before all of lower rank, wherever they stand.</param>
    /// <param name="shadowRank">Of the one that walks ahead, or is pushed.</param>
    public void SetDrawRank(int rank, int shadowRank)
    {
        int queue = gm.renderQueue_centerPanel + rank;
        Put(controller, queue);
        Put(clone_unit, gm.renderQueue_centerPanel + shadowRank);
        Put(standEf, queue);
        Put(rareEf, queue);
        Put(chakraEf, queue);
        Put(healEf, queue);
        if (buffEffect != null) Put(buffEffect.Get<SpriteEffectController>(), queue);

        static void Put(SpriteController part, int queue)
        {
            if (part != null && part.GetRenderQueue() != queue) part.SetRenderQueue(queue);
        }
    }
}
