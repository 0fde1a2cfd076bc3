using static BattleItemManager;
using static GameUtility;

/// <summary>A potion. It appears after some turns, may grow on the field, and is for the unit whose movement ends on it.</summary>
public sealed class BattleItemPotion : BattleFieldItem
{
    private const float Reach = 60, InFront = 3;
    private static readonly float[] SparkSizes = [50, 60, 80];

    public enum PotionPhase { Default, Visible, Delete }

    public readonly ItemStatus status;
    private readonly PotionKind kind;
    private PotionPhase phase;
    /// <summary>Whether it hasn't appeared yet.</summary>
    private bool first = true;
    public bool hasCome => !first;
    /// <summary>The turns until it appears, and until it grows.</summary>
    private int emit, nextLevelUp;
    /// <summary>The effect below it.</summary>
    private SpriteEffectController mountEf;

    public ItemLevelType level { get; private set; }
    public PotionType potionType => status.potionType;

    private static GameManager gm => GameManager.instance;

    public BattleItemPotion(ItemStatus status, MileStone saved = null)
    {
        this.status = status;
        kind = PotionKind.Of(status.potionType);
        Dress();
        if (saved == null) SetStatus();
        else
        {
            (level, phase, first) = ((ItemLevelType)saved.level, (PotionPhase)saved.phase, saved.first);
            (emit, nextLevelUp, mapPosition) = (saved.nextEmit, saved.nextLevelUp, new(saved.mapPosition_x, saved.mapPosition_y));
        }
        UpdateLevelItem();
    }

    private void Dress()
    {
        var sprite = gm.CreateItemSprite();
        var panel = sprite == null ? null : sprite.transform.parent.sceneObject.Get<UIPanel>();
        var shadow = gm.CreateShadowEffect();
        SetResource(sprite, panel, shadow, () => gm.CreateParticle(gm.container.panelCenter, gm.renderQueue_centerPanel));
        alpha = 0;
        if (particle != null) (particle.texType, particle.maxEmit, particle.stopEmitNum) = (kind.sparks, 10, 0);
    }

    private void SetStatus()
    {
        emit = status.initPos ? 1 : Math.Max(1, status.turn.Value);
        status.initPos = false;
        nextLevelUp = TurnsToGrow();
        level = Enum.IsDefined((ItemLevelType)status.type) ? (ItemLevelType)status.type : ItemLevelType.Normal;
    }

    private int TurnsToGrow() => status.growth?.Value ?? int.MaxValue;

    private void UpdateLevelItem()
    {
        fallCP.minSize = fallCP.maxSize = SparkSizes[(int)level];
        if (image == null) return;
        image.spriteName = kind.pictures[(int)level];
        image.MakePixelPerfect();
    }

    // ---- turns --------------------------------------------------------------------------------------------------

    public override void TurnUpdate()
    {
        if (!Wait() && level < ItemLevelType.SRare && --nextLevelUp < 0) LevelUp();
    }

    /// <summary>Returns true until the turn after the one in which it appears.</summary>
    private bool Wait()
    {
        if (status.wait) return true;
        if (--emit > 0) return true;
        if (!first) return false;
        first = false;
        SetActive(true);
        Play(gm.CreateItemEmitEffect(potionType), ground);
        mountEf = gm.CreateItemMountEffect(potionType);
        if (mountEf != null) mountEf.PlayEffect(true);
        return true;
    }

    /// <summary>Returns false if it has the highest level of its kind.</summary>
    public bool LevelUp()
    {
        if ((int)level >= GrowthStage(potionType) - 1) return false;
        level++;
        UpdateLevelItem();
        RankUpMotion();
        Play(gm.CreateItemLevelUpEffect(potionType), above);
        nextLevelUp = TurnsToGrow();
        return true;
    }

    // ---- taking the potion --------------------------------------------------------------------------------------

    public override bool IsHit(Vector2 point) => emit <= 0 && (point - mapPosition).lengthSquared <= Reach * Reach;

    public override bool isUseItem() => phase == PotionPhase.Default;

    /// <summary>Called when a unit starts an action that ends here.</summary>
    public void HideUseItem()
    {
        if (status is BattleItemLeagueData.LeagueItemStatus league) gm.itemMng.prevResultPvP?.Invoke(league);
        gm.process.UsePotion(potionType, level);
    }

    public override void UseItem()
    {
        Play(gm.CreateItemUseEffect(potionType), above);
        phase = PotionPhase.Visible;
        SetActive(false);
        fallCP = riseCP = new() { emitType = BattleParticle.ParticleType.Splash, minSize = 10, maxSize = 50, maxScalar = 3 };
        BattleWitness.Tell(potionType);
        gm.process.GetPotion(potionType, level, potionType is PotionType.Heal or PotionType.ResetDebuff or PotionType.ExRandom ? seen : ground);
    }

    /// <summary>Where its picture is in the current view, which may have moved since the unit started.</summary>
    private Vector2 seen => image == null ? above : (Vector2)image.transform.position * (SystemConfig.virtualScreenHeight / 2);

    /// <summary>Previews a larger range for the units that are about to take it.</summary>
    public override void ProcessAfterApproachItem()
    {
        if (potionType == PotionType.ChangeRange)
            gm.ChangeItemRangeSimulate(level == ItemLevelType.Normal ? BattleTouchManager.ItemRangeMode.Single : BattleTouchManager.ItemRangeMode.Team);
    }

    public override void ProcessAfterLeaveItem()
    {
        if (potionType == PotionType.ChangeRange) gm.ChangeItemRangeSimulate(BattleTouchManager.ItemRangeMode.Unused);
    }

    // ---- display ------------------------------------------------------------------------------------------------

    private static void Play(SpriteEffectController played, Vector3 place)
    {
        if (played == null) return;
        played.transform.localPosition = place + new Vector3(0, 0, -InFront);
        played.SetPlayEndDestroy(true);
        played.PlayEffect();
    }

    public override void Update()
    {
        if (first) return;
        if (phase != PotionPhase.Delete) base.Update();
        if (phase == PotionPhase.Visible && SetActiveCheck(false)) phase = PotionPhase.Delete;
        if (phase == PotionPhase.Delete && (particle == null || particle.isAllStop)) SetDestroy(true);
        if (mountEf == null) return;
        mountEf.transform.localPosition = above - new Vector3(0, 0, 1);
        if (image != null) mountEf.mulColor = image.color;
    }

    public override void Destroy()
    {
        base.Destroy();
        if (mountEf != null) LiveObject.Destroy(mountEf.sceneObject);
    }

    // ---- saving -------------------------------------------------------------------------------------------------

    public class MileStone
    {
        public int uniqueId;
        public ItemStatus status = new();
        public int level, phase;
        public bool first = true;
        public int nextEmit, nextLevelUp;
        public float mapPosition_x, mapPosition_y;
    }

    public MileStone Record() => new()
    {
        status = status, level = (int)level, phase = (int)phase, first = first, nextEmit = emit, nextLevelUp = nextLevelUp,
        mapPosition_x = mapPosition.x, mapPosition_y = mapPosition.y,
    };
}
