using AIPattern;
using Net;
using static GameConfig;

/// <summary>What stands on a battle's map: a character at a level, with its HP and values, at a place.</summary>
public abstract partial class CharacterBase : Component
{
    public enum UseAttackType { Attack, Skill, Secret, Limited }

    /// <summary>The techniques that automatic play may use.</summary>
    [Flags]
    public enum AutoType { None = 0, Skill = 1, Secret = 2, Limited = 4 }

    protected bool alive;
    protected UseAttackType atkType;
    protected BattleMode battleMode = BattleMode.Normal;
    /// <summary>Who keeps the unit's HP, when it doesn't itself. They are asked once, with the HP that it brings.</summary>
    protected Func<int, Counter> getHPInt, getMaxHPInt;
    protected Info info = new();
    protected Wave wave = new();
    /// <summary>Lent by another player.</summary>
    protected bool _isSupport;
    /// <summary>In the arena: HP in percent by attribute, from 1 on.</summary>
    protected int[] PvPAttrHPRates;
    /// <summary>What the unit gains as one of a campaign's characters.</summary>
    protected SpecialAttackInputParam tokkouParam;

    public class Info
    {
        public const int DefaultRadius = 40;

        /// <summary>Below 0 until it is given.</summary>
        public int uniqueId = -1;
        public int baseHp;
        public Counter hp, maxHp;
        public int power, def, spd;
        /// <summary>The skill power that one technique costs.</summary>
        public int max_chakra;
        public CharaData unitData;
        public Unit unit, edit;
        public Vector2 mapPosition, push;
        /// <summary>Those with the id 0 aren't there.</summary>
        public Skill skill, secret, limited;
        public string skillText = "", secretText = "", limitedText = "";
        public float radius = DefaultRadius;
        public float chainRate;
        public AIType.Type aiType;
        public AIPatternController pattern;
    }

    /// <summary>How an enemy has come, and what it leaves behind. A saved battle keeps it.</summary>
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

    /// <summary>Its step of a frame.</summary>
    public abstract void BattleUpdate();

    /// <summary>Keeps the HP in their bounds, and sees whether any are left.</summary>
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
