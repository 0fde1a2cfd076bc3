using AIPattern;
using Net;
using static GameConfig;

/// <summary>A character in a battle, with its level, its HP, its values and its position.</summary>
public abstract partial class CharacterBase : Component
{
    public enum UseAttackType { Attack, Skill, Secret, Limited }

    /// <summary>The techniques that automatic play may use.</summary>
    [Flags]
    public enum AutoType { None = 0, Skill = 1, Secret = 2, Limited = 4 }

    protected bool alive;
    protected UseAttackType atkType;
    protected BattleMode battleMode = BattleMode.Normal;
    /// <summary>Return the HP counters if the unit shares them with others. Called once, with the HP that the unit adds.</summary>
    protected Func<int, Counter> getHPInt, getMaxHPInt;
    protected Info info = new();
    protected Wave wave = new();
    /// <summary>Whether it was lent by another player.</summary>
    protected bool _isSupport;
    /// <summary>The HP in the arena, in percent, indexed by attribute minus 1.</summary>
    protected int[] PvPAttrHPRates;
    /// <summary>The unit's bonus in a campaign, or null.</summary>
    protected SpecialAttackInputParam tokkouParam;

    public class Info
    {
        public const int DefaultRadius = 40;

        /// <summary>Negative until it is set.</summary>
        public int uniqueId = -1;
        public int baseHp;
        public Counter hp, maxHp;
        public int power, def, spd;
        /// <summary>The skill power that a skill costs.</summary>
        public int max_chakra;
        public CharaData unitData;
        public Unit unit, edit;
        public Vector2 mapPosition, push;
        /// <summary>Techniques with the id 0 don't exist.</summary>
        public Skill skill, secret, limited;
        public string skillText = "", secretText = "", limitedText = "";
        public float radius = DefaultRadius;
        public float chainRate;
        public AIType.Type aiType;
        public AIPatternController pattern;
    }

    /// <summary>How an enemy has appeared, and what it drops. This is saved with the battle.</summary>
    public class Wave
    {
        public int wIndex;
        public WaveInfo.Type enemyType;
        public int enterPosition_x, enterPosition_y;
        public int bossId;
        public BossBase.Parts bossParts;
        public int dropCoin;
        public bool isDropCard;
        public DropGem.Rarity dropGemRarity;
        public WaveInfo info = new();
    }

    public void SetBattleMode(BattleMode mode) => battleMode = mode;

    /// <summary>Called every frame.</summary>
    public abstract void BattleUpdate();

    /// <summary>Keeps the HP within their limits, and checks whether any are left.</summary>
    public virtual void UpdateAlive()
    {
        hp = Math.Clamp(hp, 0, maxHp);
        alive = hp > 0;
    }

    protected override void OnDestroyed()
    {
        info.unit = null;
        info.unitData = null;
    }
}
