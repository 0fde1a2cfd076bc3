using static BattleLabelManager;
using static GameUtility;

/// <summary>Shows the numbers and words over the field.</summary>
public partial class GameManager
{
    private const float Rise = 50, WordRise = 100;
    private const int Second = 60, LongDamage = 90, OverPlates = 350, OverField = 10;
    /// <summary>The hit counter is below the gauge of a boss.</summary>
    private static readonly Vector2 BesideMain = new(50, -50), HitsWord = new(212, 374), HitsNumber = new(208, 390), AboveHead = new(0, 216);

    /// <summary>The area of the hit counter, including the space from which a number would rise into it.</summary>
    private static readonly Rect HitsArea = new(126, 345 - Rise, 249, 90 + Rise);

    public Rect hitsArea
    {
        get
        {
            Vector2 from = screenMng.FollowConvertToPoint(new Vector2(HitsArea.x, HitsArea.y)),
                to = screenMng.FollowConvertToPoint(new Vector2(HitsArea.xMax, HitsArea.yMax));
            return new(from.x, from.y, to.x - from.x, to.y - from.y);
        }
    }

    private int hitCount;
    private SpriteEffectController chainHitEf;

    // ---- an attack's hits ---------------------------------------------------------------------------------------

    public void StartDamageLabel() => hitCount = 0;

    [Offered]
    public void ClearHits() => hitCount = 0;

    public void EndDamageLabel()
    {
        DisablePauseAllLabels();
        SkipPhaseAllLabels();
        if (chainHitEf != null)
        {
            chainHitEf.SetPlayEndDestroy(true);
            chainHitEf.PlayEffect("out", "");
        }
        chainHitEf = null;
        if (container.lifeGauge != null) container.lifeGauge.EndSimulation();
        if (container.vsLifeGauge != null) container.vsLifeGauge.lifeAnimator.EndSimulation();
    }

    public void DisablePauseAllLabels() => labelMng.DisablePause();

    public void SkipPhaseAllLabels() => labelMng.SkipPhase();

    /// <summary>Counts a hit. If an attack reaches <see cref="SpecialChainHit"/> hits, the player's units get skill power.</summary>
    public void EmitHitLabel(IModuleAccessor attacker, IModuleAccessor defender)
    {
        if (++hitCount < 2) return;
        CreateHitsLabel(hitCount, HitsWord, HitsNumber);
        if (!attacker.isPlayer || hitCount != SpecialChainHit) return;
        if (chainHitEf != null) Destroy(chainHitEf.sceneObject);
        chainHitEf = CreateChainHitEffect();
        if (chainHitEf != null) chainHitEf.PlayEffect("", "out");
        var from = defender.viewPosition.FlipY();
        process?.EmitComboChakra(attacker as CharacterUnit, mirrorWorld ? new(-from.x, from.y) : from);
    }

    private void CreateHitsLabel(int hits, Vector2 word, Vector2 number) =>
        labelMng.AddLabel(new HitsLabel { hits = hits, spriteP = word, labelP = number }, Second, activateStrTex: true, labelHud: true);

    public void EmitDamageLabel(DamageParams damage, IModuleAccessor defender)
    {
        var at = screenMng.FollowConvertToPoint(defender.WaistTopPosition);
        Show(damage.isCritical ? new UniqueCriticalDamageLabel() : new UniqueDamageLabel(), damage.fromMainDamage, damage.toMainDamage, at);
        if ((damage.fromSubDamage ?? damage.toSubDamage) is not { } from) return;
        Show(damage.isCritical ? new UniqueSubCriticalDamageLabel() : new UniqueSubDamageLabel(), from, damage.toSubDamage ?? from, at + BesideMain);

        void Show(BaseUniqueDamageLabel label, int from, int to, Vector2 point)
        {
            (label.uniqueId, label.fromDamage, label.toDamage, label.labelP, label.toUp) = (defender.uniqueId, from, to, point, Rise);
            if (label is UniqueSubCriticalDamageLabel) label.rootScale = 0.75f;
            bool hasWord = label.GetLabelType() == LabelType.UniqueCriticalDamageLabel;
            labelMng.AddLabel(label, damage.isCritical ? Second : LongDamage, activateStrTex: hasWord);
        }
    }

    // ---- other HP changes ---------------------------------------------------------------------------------------

    /// <summary>Shows damage by poison or field effects. If the unit isn't on the field, the label appears on its plate.</summary>
    public void CreateDamageLabel(int from, int to, IModuleAccessor module)
    {
        bool isOnField = module.isFieldMount;
        labelMng.AddLabel(
            new DamageLabel
            {
                rootScale = 1, fromDamage = from, toDamage = to, toUp = Rise, labelP = PointOf(module),
                renderQueue = isOnField ? null : renderQueue_unitPanel + OverPlates,
            },
            Second, labelHud: !isOnField);
    }

    public void EmitHealLabel(int heal, IModuleAccessor unit) => EmitHealLabel(heal, false, unit);

    /// <param name="isForced">Whether the heal also works on units that are hurt by heals.</param>
    public void EmitHealLabel(int heal, bool isForced, IModuleAccessor module)
    {
        if (heal < 0) return;
        int damage = isForced || module is not CharacterUnit unit ? 0 : -Math.Min(0, unit.GetInvertHealDamage(heal));
        bool isOnField = module.isFieldMount;
        CreateHealLabel(
            module.uniqueId + 1, heal, damage, PointOf(module), !isOnField, isOnField ? FieldLabelQueue : renderQueue_unitPanel + OverPlates);
        if (damage < 1 && module.isPlayer) process?.HealHPBarEffect();
    }

    public void EmitHealLabel(int heal, Vector2 point) =>
        CreateHealLabel(0, heal, 0, screenMng.FollowConvertToPoint(point), false, FieldLabelQueue);

    public void CreateHealLabel(int uniqueId, int heal, int damage, Vector2 point, bool isHud, int renderQueue) => labelMng.AddLabel(
        new HealLabel { uniqueId = uniqueId, heal = heal, damage = damage, labelP = point, toUp = Rise, renderQueue = renderQueue }, Second, labelHud: isHud);

    private int FieldLabelQueue => container.panel == null ? 0 : container.panel.startingRenderQueue + OverField;

    private Vector2 PointOf(IModuleAccessor module) =>
        module.isFieldMount ? screenMng.FollowConvertToPoint(module.WaistTopPosition) : module.platePosition;

    // ---- words --------------------------------------------------------------------------------------------------

    public void EmitMissLabel(Vector2 point) => CreateMissLabel(screenMng.FollowConvertToPoint(point));

    public void CreateMissLabel(Vector2 point) => labelMng.AddLabel(new MissLabel { labelP = point, toUp = WordRise }, Second);

    public void CreateStatusLabel(string text, Vector2 point) =>
        labelMng.AddLabel(new StatusLabel { text = text, labelP = point, toUp = WordRise }, Second);

    /// <summary>Shows a text over a unit, or on its plate if it isn't on the field.</summary>
    public void CreateStatusLabel(string text, IModuleAccessor module)
    {
        bool isOnField = module.isFieldMount;
        labelMng.AddLabel(
            new StatusLabel { text = text, labelP = PointOf(module), toUp = WordRise, renderQueue = isOnField ? null : renderQueue_unitPanel + OverPlates },
            Second, labelHud: !isOnField);
    }

    /// <summary>Shown above the face, because the names of bonds and buffs are long.</summary>
    public void CreateBuddyLabel(string text, Vector2 point) =>
        labelMng.AddLabel(new StatusLabel { text = text, labelP = point + AboveHead, toUp = Rise }, Second, outlineSize: 2);
}
