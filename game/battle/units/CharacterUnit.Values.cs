using BattleCompute;
using BattleScript;
using Gimmick;
using static GameUtility;

/// <summary>The values of a unit that the rules need.</summary>
public partial class CharacterUnit
{
    public BuffStatus buff => status.buff;
    public AbilityBuff ability => status.ability;
    public FieldBuff fieldBuff => status.field;
    public BuddyBuff buddyBuff => status.buddy;
    public ConnectBuff[] connectBuff => status.connect;
    public bool isConnectBuff => status.isConnect && status.isConnectEffect;
    public PassiveStatus passive => status.passive;
    public AttributeController attrCtrl => status.attrCtrl ??= new(this);
    public GameManager.BuddyUnit currentBuddy => status.currentBuddy;
    public GimmickResult gRes => _gRes;
    public ComputeResult computeResult => _computeResult;
    public BossBoostData bossBoost => _bossBoost;
    public UnitSpriteCreate.OrderInfo order => _order;
    public AttackParamInfo attackInfo => _attackInfo;
    public int playerNumber => _playerNumber;
    public int current_chakra => _chakra;
    public IEnumerable<FieldBuff> fieldEnumerator => _fieldEnumerator;
    public IEnumerable<FieldBuff> fieldEnumeratorEnemy => _fieldEnumeratorEnemy;
    public IEnumerable<CharacterUnit> currentDeck => _currentDeck;
    public AIPattern.AIPatternController getAIController => isEnemy ? info.pattern : null;

    public float atkRate => status.atkRate * _bossBoost.GetMultiplyDamage();
    public float defRate => status.defRate;
    public float riseRate => (status.buddy?.info.atkRate ?? 1) * status.GetAtkRate();
    public int atkRise => status.GetAtkRise();
    public float agility => status.GetAgility(spd);
    public float chainRate => info.chainRate * status.GetChainRate();
    public float followRate => info.chainRate * status.GetFollowRate();
    public float criticalDamage => status.GetCriticalDamage();
    /// <summary>The values that players see.</summary>
    public int viewAtk => status.GetViewPower(power);
    public int viewSpd => status.GetViewSpeed(spd);
    public float getOtherSpeedRate => status.hide.GetSpdRate();
    public float getOtherAttackRate => hide.itemAtkUp.value;
    public HideStatus hide => status.hide;

    public bool IsExAtkUp() => status.hide.IsExAtkUp();

    public float GetExAtkUp() => status.hide.GetExAtkUp(true);

    public int attribute => buff.GetBuff(BuffType.ChangeAttribute).getInt is >= 1 and <= 5 and var changed ? changed : info.unit?.attr ?? 0;
    public int attribute2 => info.unit?.attr2 ?? 0;

    /// <summary>The width of its normal attack.</summary>
    public int range => _attackInfo.circle.width;
    public int getCurrentExId => controller == null ? 0 : controller.exId;
    public SpriteUserSettingManager.ICallObject callObject => controller;

    /// <summary>Only this unit, where a sequence is needed.</summary>
    public IEnumerable<CharacterUnit> CurrentEnumerable => [this];

    public void CalculateReport(ref uint id) => id = chara_id;

    // ---- set by the battle --------------------------------------------------------------------------------------

    public void SetUniqueId(int id)
    {
        if (info.uniqueId < 0) info.uniqueId = id;
    }

    public void SetBossBoost(BossBoostData boost) => _bossBoost = boost;

    public void SetNumber(int number) => _playerNumber = number;

    public void SetHPInt(Func<int, Counter> provider) => getHPInt = provider;

    public void SetMaxHPInt(Func<int, Counter> provider) => getMaxHPInt = provider;

    /// <summary>Sets the auras of its own side that reach the unit. SetFieldBuffEnemy sets those of the other side.</summary>
    public void SetFieldBuff(IEnumerable<FieldBuff> own) => _fieldEnumerator = own;

    public void SetFieldBuffEnemy(IEnumerable<FieldBuff> other) => _fieldEnumeratorEnemy = other;

    public void SetCurrentDeck(IEnumerable<CharacterUnit> own) => _currentDeck = own;

    public void SetEnemyDeck(IEnumerable<CharacterUnit> other) => _enemyDeck = other;

    public void SetGimmickList(IEnumerable<IGimmick> gimmicks) => _gimmicks = gimmicks;
}

[Offered]
public partial class CharacterUnit
{
    /// <summary>Returns the boost for one attack without using it up.</summary>
    public float ViewExAtkUp() => status.hide.GetExAtkUp(false);

    public IEnumerable<CharacterUnit> enemyDeck => _enemyDeck;
    public void SetCurrentBuddy(GameManager.BuddyUnit buddy) => status.currentBuddy = buddy;
}
