using BattleScript;
using static BossBoost;

namespace BattleCompute;

/// <summary>Gives the lasting effects of an attack.</summary>
public partial class CharacterUnitCompute
{
    /// <summary>For how many turns the user is bound together with a target.</summary>
    private int shareBind;
    /// <summary>The duration of the effect that is being given, in turns.</summary>
    private int cacheTurn;

    public void CheckBuff(ICalculateObject target, BuffParam param, DetailScript script, ComputeResult result)
    {
        if (param.buffType is not { } wanted) return;
        var kind = buffTarget.buff.GetBuff(wanted);
        var turns = AddBuff(target, script, param.buffSlot, result, kind);
        if (script.isShare && wanted == BuffType.Bind) shareBind = turns;
        if (param.expand) kind.expand = true;
        param.buffType = null;
        param.expand = false;
    }

    /// <summary>
    /// Returns the number of turns that were given, 0 for none. The arguments of a good effect are its strength and its turns. A bad effect has its chance
    /// before them.
    /// </summary>
    public int AddBuff(ICalculateObject target, DetailScript script, int slot, ComputeResult result, IBuff kind)
    {
        if (kind.isFine)
        {
            SetTurns(script, slot + 1);
            result.isBuff = true;
            if (kind.Add(kind.isTurnOnly ? 0 : script.Fix(slot), cacheTurn)) result.AddFine(kind);
            return cacheTurn;
        }

        result.isDeBuffAtk = true;
        var last = kind.isTurnOnly ? slot : slot + 1;
        if (!script.Check(last) || target.isBossParts && !kind.bossValid) return 0;
        var type = (int)kind.buffType;
        if (!randCheck(script.NoCheckRate(slot) + owner.ability.info.debuffUp[type], buffTarget.passive.resist[type], result, kind.immune))
        {
            result.isMiss = true;
            return 0;
        }
        if (!kind.isAppend && kind.isActive) return 0;
        result.isDeBuff = true;
        SetTurns(script, last + 1);
        if (kind.Add(kind.isTurnOnly ? 0 : script.Fix(last), cacheTurn)) result.AddBad(kind);
        return cacheTurn;
    }

    private void SetTurns(DetailScript script, int i) => cacheTurn = script.FixOrDefault(i, ownerTurn) + ownerPassive.GetTurnBoostValue(atkType);

    /// <summary>Whether a bad effect succeeds.</summary>
    public bool randCheck(float baseRate, float resist, ComputeResult result, ImmuneType immuneType)
    {
        if (IsOpponent(buffTarget) && buffTarget.bossBoost.IsImmuneDebuff(immuneType))
        {
            result.isImmune = true;
            return false;
        }
        var draw = gGm.RandomValue;
        var chance = ownerPassive.GetProbBoostValue(atkType) + baseRate;
        if (draw >= chance - resist)
        {
            result.isImmune |= draw < chance;
            return false;
        }
        if (!buffTarget.buff.GetBuff(BuffType.Protect).isActive || seesThroughProtect) return true;
        if (!result.buffProtect.Contains(owner)) result.buffProtect.Add(owner);
        return false;
    }

    public void ShareBindReset() => shareBind = 0;

    /// <summary>Binds the user, too, for as long as the target.</summary>
    public void ShareBindSet(ICalculateObject partner)
    {
        var bind = owner.buff.GetBuff(BuffType.Bind);
        if (shareBind != 0 && bind.Add(0, shareBind))
        {
            owner.computeResult.AddBad(bind);
            if (partner != null)
            {
                owner.buff.SetSharedId(partner.uniqueId);
                partner.buff.SetSharedId(owner.uniqueId);
            }
        }
        ShareBindReset();
    }
}
