using AIPattern;
using Net;

/// <summary>The values of a unit.</summary>
public abstract partial class CharacterBase
{
    public int uniqueId => info.uniqueId;
    public bool isAlive => alive;
    public CharaData unitData => info.unitData;
    public Unit unitInfo => info.unit;
    /// <summary>A copy of the character that may be changed.</summary>
    public Unit editUnitInfo => info.edit ??= info.unit.Clone();
    public uint chara_id => info.unitData.chara_id;
    public string unitName => ExternalData.instance.GetLanguageData(info.unit.langId);
    [Offered]
    public string unitNameSecond => ExternalData.instance.GetLanguageData(info.unit.langId2);
    public string criIcon => info.unit.criId;
    public string limitedCriIcon => info.unit.criId_2;
    public uint[] charaTypes => info.unit.charaTypes;
    public int paramType => info.unit.type;
    public uint fieldSkillId => info.unit.fieldSkillId;

    // ---- fighting values ----------------------------------------------------------------------------------------

    public int baseHp => info.baseHp;

    /// <summary>The counter of its HP, for gauges that follow it.</summary>
    public Counter hpCounter => info.hp;
    public Counter maxHpCounter => info.maxHp;

    public int hp
    {
        get => info.hp?.value ?? 0;
        set => (info.hp ??= new()).value = value;
    }

    /// <summary>Can only be set after the unit has its character.</summary>
    public int maxHp
    {
        get => info.maxHp?.value ?? 0;
        set
        {
            if (info.maxHp != null) info.maxHp.value = value;
        }
    }

    public int power => info.power;
    public int def => info.def;
    public int spd => info.spd;
    public int max_chakra => info.max_chakra;
    public float radius => info.radius;

    public Skill skill => info.skill;
    public Skill secret => info.secret;
    public Skill limited => info.limited;
    public virtual string skillText => info.skillText;
    public virtual string secretText => info.secretText;
    public string limitedText => info.limitedText;

    // ---- position -----------------------------------------------------------------------------------------------

    public Vector2 mapPosition { get => info.mapPosition; set => info.mapPosition = value; }
    /// <summary>The distance by which it still has to be pushed.</summary>
    public Vector2 push { get => info.push; set => info.push = value; }

    // ---- how it has appeared ------------------------------------------------------------------------------------

    public int wIndex { get => wave.wIndex; set => wave.wIndex = value; }
    public WaveInfo.Type enemyType { get => wave.enemyType; set => wave.enemyType = value; }
    public bool isTarget => wave.enemyType != WaveInfo.Type.NoTarget;
    public bool isBoss => wave.enemyType == WaveInfo.Type.Boss;
    public int bossId { get => wave.bossId; set => wave.bossId = value; }
    public BossBase.Parts bossParts { get => wave.bossParts; set => wave.bossParts = value; }
    public bool isBossParts => wave.bossParts != BossBase.Parts.Invalid;
    public uint changeMapId => (uint)wave.info.changeMapBgId;
    public bool isBeatOffPoolPosition => wave.info.poolPosition;
    public int dropCoin { get => wave.dropCoin; set => wave.dropCoin = value; }
    public bool isDropCard { get => wave.isDropCard; set => wave.isDropCard = value; }
    public DropGem.Rarity dropGemRarity { get => wave.dropGemRarity; set => wave.dropGemRarity = value; }
    public uint dropCardId => info.unit.dropId;
    public bool isDropGem => wave.dropGemRarity != DropGem.Rarity.None;
    public int dropCardRarity => ExternalData.instance.GetUnit(dropCardId, GameConfig.BattleMode.Normal).rare;

    public IVector2 enterPosition
    {
        get => new(wave.enterPosition_x, wave.enterPosition_y);
        set => (wave.enterPosition_x, wave.enterPosition_y) = (value.x, value.y);
    }
}

[Offered]
public partial class CharacterBase
{
    public bool isSupport => _isSupport;

    public int ImageId => info.unit.imageId;
    public string mountEffectName => info.unit.mountEffect;
    public int paramType2 => info.unit.type2;
    public IVector2 mapIntPosition => Map.ToIntPosition(info.mapPosition);
    public bool isMBoss => wave.enemyType == WaveInfo.Type.MBoss;
}
