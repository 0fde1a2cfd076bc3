using static Gimmick.Effect;
using static Gimmick.Effect.Type;
using static Gimmick.StatusSupport.Pace;
using static GameUtility;
using GimmickParam = BattleScript.PassiveStatus.GimmickParam;

namespace Gimmick;

public static class Create
{
    /// <summary>An unknown kind is poison.</summary>
    public static IGimmick Get(Type type) => type switch
    {
        Type.ChakraDmg => new Gimmick_ChakraDmg(),
        Type.ChangeBind => new Gimmick_ChangeBind(),
        Type.Bind => new Gimmick_Bind(),
        Type.Damage => new Gimmick_Damage(),
        Type.Heal => new Gimmick_Heal(),
        Type.AttrBoost => new Gimmick_AttrBoost(),
        Type.Invalid => new Gimmick_Invalid(),
        Type.Barrier => new Gimmick_Barrier(),
        Type.ScapeGoat => new Gimmick_ScapeGoat(),
        Type.ChakraHeal => new Gimmick_ChakraHeal(),
        Type.ResetDebuff => new Gimmick_ResetDebuff(),
        Type.RandomBuff => new Gimmick_RandomBuff(),
        Type.DamageReduce => new Gimmick_DamageReduce(),
        Type.RandomDebuff => new Gimmick_RandomDebuff(),
        _ => new Gimmick_Poison(),
    };
}

// ---- once a round -----------------------------------------------------------------------------------------------

public class Gimmick_Poison() : StatusSupport(Effect.Type.Damage, cGimmickColor_Poison, Round)
{
    private int poison => status.data.param1;
    protected override string detail => TextToGimmickFormat(GimmickLabel_Poison, poison);

    protected override void Write(GimmickResult result)
    {
        result.poison += poison;
        result.isTrapDamage |= poison > 0 && !isMapGimmick;
    }
}

public class Gimmick_Damage() : StatusSupport(Effect.Type.Damage, cGimmickColor_Damage, Round)
{
    private int damage => status.data.param1;
    public override int getTrapType => 1;
    protected override string detail => TextToGimmickFormat(GimmickLabel_Damage, damage);
    protected override bool isPreviewed => false;

    protected override void Write(GimmickResult result)
    {
        result.damage += damage;
        result.isTrapDamage |= damage > 0 && !isMapGimmick;
    }
}

public class Gimmick_Heal() : StatusSupport(Effect.Type.Heal, cGimmickColor_Heal, Round)
{
    private int heal => status.data.param1;
    protected override string detail => TextToGimmickFormat(GimmickLabel_Heal, heal);

    protected override void Write(GimmickResult result) => result.heal += heal;
}

public class Gimmick_Barrier() : StatusSupport(Buff, cGimmickColor_Barrier, Round)
{
    private int barrier => status.data.param1;
    protected override string detail => TextToGimmickFormat(GimmickLabel_Barrier, barrier);

    protected override void Write(GimmickResult result) => result.barrier += barrier;
}

// ---- whenever a turn begins -------------------------------------------------------------------------------------

public class Gimmick_ChangeBind() : StatusSupport(Debuff, cGimmickColor_ChangeBind, Turn)
{
    protected override string detail => GimmickLabel_ChangeBind;

    protected override void Write(GimmickResult result) => result.changeBind = true;
}

public class Gimmick_Bind() : StatusSupport(Debuff, cGimmickColor_Bind, Turn)
{
    protected override string detail => GimmickLabel_Bind;

    protected override void Write(GimmickResult result) => result.bind = true;
}

public class Gimmick_ResetDebuff() : StatusSupport(Effect.Type.Heal, cGimmickColor_ResetDebuff, Turn)
{
    protected override string detail => GimmickLabel_ResetDebuff;

    protected override void Write(GimmickResult result) => result.resetDebuff = true;
}

public class Gimmick_DamageReduce() : StatusSupport(Buff, cGimmickColor_DamageReduce, Turn)
{
    private int reduce => status.data.param1;
    protected override string detail => TextToGimmickFormatPercent(ReliefLabel, reduce);

    protected override void Write(GimmickResult result) => result.reduceDamageRate += reduce;
}

/// <summary>Keeps all other gimmicks from whoever stands there.</summary>
public class Gimmick_Invalid() : StatusSupport(Buff, cGimmickColor_Invalid, Turn)
{
    protected override string detail => GimmickLabel_Invalid;

    protected override void Write(GimmickResult result) => result.valid = false;

    protected override void Write(GimmickParam gains) => gains.valid = false;

    public override void CheckGrant(bool valid) => Grant();
}

/// <summary>Takes skill power from whoever comes in, and from those who begin their turn inside.</summary>
public class Gimmick_ChakraDmg() : StatusSupport(Effect.Type.Damage, cGimmickColor_ChakraDmg, Turn)
{
    private int chakra => status.data.param1;
    protected override string detail => TextToGimmickFormat(GimmickLabel_ChakraDmg, -chakra);
    protected override bool isPreviewed => false;

    protected override void SetValue(CharacterUnit unit, GameManager.BuddyUnit buddy)
    {
        unit.gRes.isChakraDamage = true;
        if (buddy?.front != unit && unit.buff.isLastChakraDamage) return;
        unit.buff.isLastChakraDamage = true;
        base.SetValue(unit, buddy);
    }

    protected override void Write(GimmickResult result) => result.chakra -= chakra;
}

public class Gimmick_ChakraHeal() : StatusSupport(Effect.Type.Heal, cGimmickColor_ChakraHeal, Turn)
{
    private int chakra => status.data.param1;
    protected override string detail => TextToGimmickFormat(GimmickLabel_ChakraHeal, chakra);
    protected override bool isPreviewed => false;

    protected override void SetValue(CharacterUnit unit, GameManager.BuddyUnit buddy)
    {
        if (IsDue(unit, buddy)) base.SetValue(unit, buddy);
    }

    /// <summary>Whoever comes in gains, and whoever begins his turn inside.</summary>
    internal static bool IsDue(CharacterUnit unit, GameManager.BuddyUnit buddy)
    {
        unit.gRes.isChakraHeal = true;
        if (buddy?.front != unit && unit.buff.isLastChakraHeal) return false;
        return unit.buff.isLastChakraHeal = true;
    }

    protected override void Write(GimmickResult result) => result.chakra += chakra;
}

// ---- as long as one stands there --------------------------------------------------------------------------------

public class Gimmick_AttrBoost() : StatusSupport(Buff, cGimmickColor_AttrBoost, Never)
{
    private float boost => status.data.param1 / 100f;
    public override bool isSupport => boost > 0;
    protected override string detail => TextToGimmickFormatPercent(GimmickLabel_AttrBoost, status.data.param1);

    protected override void Write(GimmickParam gains) => gains.attrBoost += boost;
}

public class Gimmick_ScapeGoat() : StatusSupport(Buff, cGimmickColor_ScapeGoat, Never)
{
    private float scapeGoat => status.data.param1 / 100f;
    protected override string detail => TextToGimmickFormatPercent(GimmickLabel_ScapeGoat, status.data.param1);

    protected override void Write(GimmickParam gains) => gains.scapeGoat += scapeGoat;
}
