/// <summary>A unit among others: its drawing order, and the space for its signs.</summary>
public partial class CharacterUnit
{
    private const float Faded = 0.4f, FadesPerSecond = 5, HairToSign = 10, Tallest = 330;
    private static readonly Rect Face = new(-39, 70, 78, 76), BossFace = new(-55, -110 - HairToSign, 110, 110),
        BarBox = new(-68, -29, 98, 38), HeadSignBox = new(-27, 0, 54, 54);

    /// <summary>The sign at the unit's feet, and the effects that are listed over its head.</summary>
    public readonly BattleCrowd.Sign sign = new(), notes = new();
    private readonly BattleCrowd.Sign headSign = new();

    /// <summary>Whether a move is aimed at other units.</summary>
    private bool isPassedOver;
    /// <summary>Whether the player's finger rests on the unit.</summary>
    protected bool isInspected { get; private set; }
    protected float signAlpha { get; private set; } = 1;

    /// <summary>The area of the sign at the unit's feet, relative to the feet. Empty if there is no sign.</summary>
    protected virtual Rect signBox => hpBar != null && hpBar.sceneObject.isActive ? BarBox : default;

    /// <summary>The position of the feet that would match the sign's current place.</summary>
    protected virtual Vector2 signFeet => hpBar == null ? Vector2.zero : hpBar.transform.localPosition - GameUtility.cHpBarViewOffset;

    protected virtual int captionHeight => 0;

    /// <summary>The area that the sign currently covers on the canvas.</summary>
    public Rect signArea => AreaAt(signFeet, signBox);

    /// <summary>Where the sign over the head would be without other signs. It is rounded, because heads are never quite still.</summary>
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

    /// <summary>Registers the unit's face, which must stay visible, and its signs, which can move aside.</summary>
    public void JoinCrowd(BattleCrowd crowd)
    {
        if (!_isFieldMount || isBossParts) return;
        // A unit that is dragged or would be pushed counts at the place of its shadow.
        if (isBoss && hudSprite != null && !isShadowUnit) crowd.AddFace(AreaAt(headPoint, BossFace));
        else crowd.AddFace(AreaAt(isShadowUnit ? clone_unit.transform.localPosition : ctrlPos, Face));
        var box = signBox;
        if (box.width > 0) crowd.AddSign(sign, AreaAt(ctrlPos, box with { height = box.height + captionHeight }));
        if (hudSprite != null && hudSprite.sceneObject.isActive) crowd.AddSign(headSign, AreaAt(headPoint, HeadSignBox));
    }

    // ---- for this frame only ------------------------------------------------------------------------------------

    public void FadeSign() => isPassedOver = true;

    public void Inspect() => isInspected = true;

    private void UpdateSign()
    {
        float step = FadesPerSecond * Time.delta;
        signAlpha += Math.Clamp((isPassedOver ? Faded : 1) - signAlpha, -step, step);
        if (hpBar != null) hpBar.alpha = signAlpha;
    }

    /// <summary>The height from the feet to the hair.</summary>
    public float height => hudSprite == null ? Tallest : headPoint.y - HairToSign - ctrlPos.y;

    // ---- depth --------------------------------------------------------------------------------------------------

    /// <param name="rank">Units with a higher rank are drawn in front of all others, regardless of their position.</param>
    /// <param name="shadowRank">The rank of the shadow, which walks ahead or shows the end of a push.</param>
    public void SetDrawRank(int rank, int shadowRank)
    {
        int queue = gm.renderQueue_centerPanel + rank;
        Put(controller, queue);
        Put(clone_unit, gm.renderQueue_centerPanel + shadowRank);
        Put(standEf, queue);
        Put(rareEf, queue);
        Put(chakraEf, queue);
        Put(healEf, queue);
        if (_buffEffect != null) Put(_buffEffect.Get<SpriteEffectController>(), queue);

        static void Put(SpriteController part, int queue)
        {
            if (part != null && part.GetRenderQueue() != queue) part.SetRenderQueue(queue);
        }
    }
}
