using Net;
using RTPvPChamp;
using static GameConfig;

/// <summary>Creates a unit from the data of the player or the map.</summary>
public partial class CharacterUnit
{
    public virtual void SetUnitData(CharaData data, ClientRuleData[] rules, bool isSupport)
    {
        if (unitData != null) return;
        _isSupport = isSupport;
        attrCtrl.Set(battleGaugeFrame);
        if (isArena) PvPAttrHPRates = isPlayer ? Arena.attributeHPs : Arena.attributeEnemyHPs;
        SetCharacter(data);
        status.rule.Set(info.unit, this, (int)data.luck, rules);
        if (battleMode == BattleMode.League) hp = maxHp = (int)MathF.Ceiling(status.GetLifeUpRate() * maxHp);
        _chakra = _reactiveType = 0;
        DefaultAttackPreset();
        SetGaugeSize(data);
        AddChakra(GetStartChakra());
        if (isArena) status.atkRate *= GetArenaAttackRate();
        AddSkillParamInfo(skill, UseAttackType.Skill);
        AddSkillParamInfo(secret, UseAttackType.Secret);
        AddSkillParamInfo(limited, UseAttackType.Limited);
        _order = GameUtility.OrderCreate(info.unit, [skill, secret, limited]);
        _order.rare = GameUtility.isRareChara(info.unit, data);
        _order.plus = GameUtility.isPlusLimit(info.unit, data);
    }

    protected static ArenaParamData Arena => ExternalData.instance.PvPParamData ?? new();

    /// <summary>The number of rings on a plate is limited.</summary>
    private void SetGaugeSize(CharaData data)
    {
        if (battleGauge == null) return;
        info.max_chakra = battleGauge.Initialize(data, ability.info.chakraRise);
        dragStartPos = battleGauge.iconPosition;
    }

    private int GetStartChakra()
    {
        var (own, gains) = (info.unit.start_chakura, ability.info);
        return gains.startUpChakra + battleMode switch
        {
            BattleMode.League => own,
            BattleMode.PvP => gains.startUpChakra_pvp + GetArenaChakra(own + gains.chakraRise),
            _ => own + gains.chakraRise + gains.startUpChakra_solo,
        };
    }

    private int GetArenaChakra(int own)
    {
        var given = isPlayer ? Arena.arenaSP : Arena.arenaEnemySP;
        return given >= 0 ? given : own + given + 1;
    }

    private float GetArenaAttackRate()
    {
        var rates = isPlayer ? Arena.attributeAtks : Arena.attributeEnemyAtks;
        return rates != null && attribute is >= 1 and <= 5 ? rates[attribute - 1] * Percent : 1;
    }

    /// <summary>Sets up its abilities and its normal attack.</summary>
    protected void DefaultAttackPreset()
    {
        gm = GameManager.instance;
        status.ability = ExternalData.GetAbilityBuff(info.unit, unitData);
        var rise = ability.info.hpRise;
        maxHp += rise;
        info.baseHp += rise;
        hp += rise;
        SetConnectBuff();
        status.field = new(this);
        _attackInfo.owner = this;
        _attackInfo.compute.SetOwner(this);
        _attackInfo.compute.SetScriptDetail("attack:x1");
        _attackInfo.circle = ExternalData.instance.GetCircleData(info.unit.circleNormalId).Clone();
        if (isAttacker && isPlayer) _attackInfo.CurrentMirror();
    }

    /// <summary>Adds a technique. Returns its index.</summary>
    protected int AddSkillParamInfo(Skill skill, UseAttackType type)
    {
        var attack = new AttackParamInfo(this, skill, type);
        if (isAttacker && isPlayer) attack.CurrentMirror();
        if (battleMode == BattleMode.League && type == UseAttackType.Skill && attack.ownCircle.IsFindCircle() && status.IsSkillRange())
            _attackInfo.circle = attack.ownCircle.Clone();
        _skillsInfo.Add(attack);
        return _skillsInfo.Count - 1;
    }

    public void SetBattleGauge(GameManager.BuddyUnit buddy, UnitBattleGuage gauge, UnitBattleGuageFrame frame)
    {
        status.currentBuddy = buddy;
        (battleGauge, battleGaugeFrame) = (gauge, frame);
        attrCtrl.Set(frame);
    }
}
