using BattleCompute;
using static GameConfig;

/// <summary>Damage and healing of a unit. Outside the league, the units of the player's team share their HP, and so do opponents in the arena.</summary>
public partial class CharacterUnit
{
    private void Calc(int value)
    {
        if (value == 0 || !alive) return;
        hp += value;
        if (!isPlayer) return;
        if (BattleTutorialManager.instance.isTutorial) hp = Math.Max(1, hp);
        if (gm == null) return;
        if (value > 0) gm.AddSubAchivement((int)SubMissionConditionType.HealUsed, value);
        else gm.AddSubAchivement((int)SubMissionConditionType.Damage, -value);
    }

    public void CalcDamage(int value) => CalcDamage(value, value);

    /// <param name="report">The part that counts for the player's records.</param>
    public void CalcDamage(int value, int report)
    {
        var store = ExternalData.instance;
        if (report > 0 && isAttacker) store.damageTo = report;
        else if (report > 0) store.damageFrom = report;
        Calc(-Math.Abs(value));
    }

    /// <param name="value">If negative, it causes damage.</param>
    public void CalcHeal(int value)
    {
        if (isHealBind) return;
        var heal = GetInvertHealDamage(Math.Abs(value));
        if (heal < 0) CalcDamage(-heal, 0);
        else Calc(value);
    }

    /// <summary>Returns a negative value if healing hurts the unit.</summary>
    public int GetInvertHealDamage(int heal)
    {
        var invert = buff.GetBuff(BuffType.InvertHeal);
        return invert.isActive ? (int)-(invert.getFloat * heal) : heal;
    }

    private bool isHealBind => buff.GetBuff(BuffType.HealBind).isActive;

    // ---- results of an action -----------------------------------------------------------------------------------

    /// <summary>Applies the results of the current action. Returns true if the unit strikes back.</summary>
    public virtual bool ComputeCommit()
    {
        if (!_computeResult.isCompute) TakeResult();
        ForgetBlows();
        if (controller != null) controller.show = true;
        UpdateAttackRange();
        if (!alive) return false;
        var change = _computeResult.forcedChangeBuddy;
        _computeResult.forcedChangeBuddy = new(); // this is called twice if the unit has also hit itself
        if (change.flag && currentBuddy != null && gm.ForcedChangeBuddy(currentBuddy))
        {
            currentBuddy.front.buff.GetBuff(BuffType.ChangeBind).Add(0, change.value);
            return false;
        }
        return _computeResult.counterList.Count > 0;
    }

    private void TakeResult()
    {
        var result = _computeResult;
        result.isCompute = true;
        if (result.totalDamage is not 0 and var total)
        {
            CalcDamage(total, result.totalReport);
            AnimIdle();
        }
        if (result.noViewDamage is not 0 and var unseen) slipEmit?.Invoke(unseen);
        foreach (var absorbed in result.absDmg.Values) CalcHeal(absorbed);
        if (result.heal != 0) CalcHeal(result.heal);
        if (result.chakra != 0) AddChakra(result.chakra);
        if (result.abilityChakraHeal != 0 && AddHiddenChakra(result.abilityChakraHeal)) EmitComboChakra(result.abilityChakraHeal, ctrlPos);
        ShowWhetherAlive();
        if (result.fine.Count > 0 && collects.Count == 0) changeChakra = true;
        EmitComboChakra(collects.Count, ctrlPos);
        passive.gp.Refresh();
        if (gm != null) gm.ReportUnit(this);
        CheckConditionedBuff();
        CheckAttribute();
    }

    private void ShowWhetherAlive()
    {
        if (controller == null) return;
        controller.SetAttach(null);
        controller.SetActive(alive);
        if (!isBossParts && shadow != null) shadow.SetActive(alive);
    }

    // ---- previews -----------------------------------------------------------------------------------------------

    /// <summary>Whether the damage defeats a boss.</summary>
    public bool isFinishDamage(int damage) => (isBoss || bossParts == BossBase.Parts.Body) && damage >= hp;

    /// <summary>Shows the damage that a target reflects to the unit.</summary>
    public bool SimulateCounter(ICalculateObject defender)
    {
        if (!_computeResult.counterDmg.TryGetValue(defender, out var damage)) return false;
        simulate?.Invoke(this, -damage);
        if (isFinishDamage(_computeResult.totalDamage)) gm.PlayFinishEffect(this);
        slipEmit?.Invoke(damage);
        return true;
    }

    /// <summary>Shows the HP that the unit gains from its opponents, once for each action.</summary>
    public void SimulateAbsoption(ICalculateObject defender)
    {
        if (_computeResult.viewUnit.Count > 0 || defender.isDefender == isDefender) return;
        _computeResult.viewUnit.Add(defender);
        if (_computeResult.heal == 0 || isHealBind) return;
        simulate?.Invoke(this, _computeResult.heal);
        healEmit?.Invoke(_computeResult.heal);
    }

    // ---- between fights -----------------------------------------------------------------------------------------

    /// <summary>Applies the abilities that work on the way to the next map.</summary>
    public void NextFloorAbility()
    {
        if (!alive) return;
        var gains = ability.info;
        if (gains.nextMapDispel) buff.DebuffReset();
        if (gains.nextMapHeal != 0) healEmit?.Invoke(gains.nextMapHeal);
        CalcHeal(gains.nextMapHeal);
        AddChakra(gains.nextMapChakra);
    }

    public void ContinueRefresh()
    {
        UpdateAlive();
        buff.DebuffReset();
        AddHiddenChakra(1);
        EmitComboChakra(1, GameUtility.mirrorWorld ? -mapPosition : mapPosition.FlipY());
        deadAction = false;
        changeChakra = true;
    }
}
