using static Gimmick.StatusSupport.Pace;
using static GameUtility;
using GimmickParam = BattleScript.PassiveStatus.GimmickParam;

namespace Gimmick;

/// <summary>The common properties of all field effects of a kind. Their behaviour is defined in their class.</summary>
/// <param name="name">The text key of its name.</param>
/// <param name="icon">The icon over affected units, which also stands for the field effect before the battle.</param>
/// <param name="color">The colour of its bar, its counter and its area.</param>
/// <param name="make">Creates an instance of its class.</param>
public sealed class GimmickKind(Type type, string name, string icon, Effect.Type effectType, Color color, Func<GimmickKind, IGimmick> make)
{
    public readonly Type type = type;
    public readonly string icon = icon;
    public readonly Effect.Type effectType = effectType;
    public readonly Color color = color;

    private static readonly Color Mint = Color.Rgb(153, 238, 187);

    private static readonly GimmickKind[] Rows =
    [
        new(Type.Poison, "system_688", "06_Icon_damage", Effect.Type.Damage, Color.Rgb(136, 51, 221), static kind => new Gimmick_Poison(kind)),
        new(Type.ChakraDmg, "system_689", "06_Icon_energy_down", Effect.Type.Damage, Color.Rgb(34, 153, 187), static kind => new Gimmick_ChakraDmg(kind)),
        new(Type.ChangeBind, "common_name_414", "06_Icon_koutaihunou", Effect.Type.Debuff, Color.Rgb(187, 119, 68), static kind => new Gimmick_ChangeBind(kind)),
        new(Type.Bind, "common_name_412", "06_Icon_koudouhunou", Effect.Type.Debuff, Color.Rgb(68, 102, 170), static kind => new Gimmick_Bind(kind)),
        new(Type.Damage, "system_690", "06_Icon_hurt", Effect.Type.Damage, Color.Rgb(170, 34, 136), static kind => new Gimmick_Damage(kind)),
        new(Type.Heal, "ai_name_2", "06_Icon_recovery", Effect.Type.Heal, Color.Rgb(51, 255, 68), static kind => new Gimmick_Heal(kind)),
        new(Type.AttrBoost, "system_691", "06_Icon_cause_boosts_damage_elemental_properly", Effect.Type.Buff, Color.Rgb(255, 0, 0), static kind => new Gimmick_AttrBoost(kind)),
        new(Type.Invalid, "system_692", "06_Icon_no_ground", Effect.Type.Buff, Color.Rgb(51, 51, 68), static kind => new Gimmick_Invalid(kind)),
        new(Type.Barrier, "common_name_408", "06_Icon_damagecut", Effect.Type.Buff, Color.Rgb(255, 255, 0), static kind => new Gimmick_Barrier(kind)),
        new(Type.ScapeGoat, "system_693", "06_Icon_scapegoat", Effect.Type.Buff, Mint, static kind => new Gimmick_ScapeGoat(kind)),
        new(Type.ChakraHeal, "system_718", "06_Icon_energy", Effect.Type.Heal, Mint, static kind => new Gimmick_ChakraHeal(kind)),
        new(Type.ResetDebuff, "system_1019", "06_Icon_cure", Effect.Type.Heal, Mint, static kind => new Gimmick_ResetDebuff(kind)),
        new(Type.RandomBuff, "system_1031", "06_Icon_luck_up", Effect.Type.Buff, Mint, static kind => new Gimmick_RandomBuff(kind)),
        new(Type.DamageReduce, "system_882", "06_Icon_relief", Effect.Type.Buff, Mint, static kind => new Gimmick_DamageReduce(kind)),
        new(Type.RandomDebuff, "system_1032", "06_Icon_luck_down", Effect.Type.Debuff, Mint, static kind => new Gimmick_RandomDebuff(kind)),
    ];

    /// <summary>Indexed by type.</summary>
    public static readonly GimmickKind[] All = [.. Enum.GetValues<Type>().Select(static type => Array.Find(Rows, kind => kind.type == type) ?? throw new InvalidOperationException($"GimmickKind has no row for {type}."))];

    /// <summary>Returns poison for an unknown number.</summary>
    public static GimmickKind Of(Type type) => All.ElementAtOrDefault((int)type) ?? All[0];

    public string label => ExternalData.instance.GetLanguageData(name);

    public IGimmick Make() => make(this);
}

public static class Create
{
    public static IGimmick Get(Type type) => GimmickKind.Of(type).Make();
}

// ---- once a round -----------------------------------------------------------------------------------------------

public class Gimmick_Poison(GimmickKind kind) : StatusSupport(kind, Round)
{
    private int poison => status.data.param1;
    protected override string detail => TextToGimmickFormat(label, poison);

    protected override void Write(GimmickResult result)
    {
        result.poison += poison;
        result.isTrapDamage |= poison > 0 && !isMapGimmick;
    }
}

public class Gimmick_Damage(GimmickKind kind) : StatusSupport(kind, Round)
{
    private int damage => status.data.param1;
    public override int getTrapType => 1;
    protected override string detail => TextToGimmickFormat(label, damage);
    protected override bool isPreviewed => false;

    protected override void Write(GimmickResult result)
    {
        result.damage += damage;
        result.isTrapDamage |= damage > 0 && !isMapGimmick;
    }
}

public class Gimmick_Heal(GimmickKind kind) : StatusSupport(kind, Round)
{
    private int heal => status.data.param1;
    protected override string detail => TextToGimmickFormat(label, heal);

    protected override void Write(GimmickResult result) => result.heal += heal;
}

public class Gimmick_Barrier(GimmickKind kind) : StatusSupport(kind, Round)
{
    private int barrier => status.data.param1;
    protected override string detail => TextToGimmickFormat(label, barrier);

    protected override void Write(GimmickResult result) => result.barrier += barrier;
}

// ---- at the beginning of each turn ------------------------------------------------------------------------------

public class Gimmick_ChangeBind(GimmickKind kind) : StatusSupport(kind, Turn)
{
    protected override void Write(GimmickResult result) => result.changeBind = true;
}

public class Gimmick_Bind(GimmickKind kind) : StatusSupport(kind, Turn)
{
    protected override void Write(GimmickResult result) => result.bind = true;
}

public class Gimmick_ResetDebuff(GimmickKind kind) : StatusSupport(kind, Turn)
{
    protected override void Write(GimmickResult result) => result.resetDebuff = true;
}

public class Gimmick_DamageReduce(GimmickKind kind) : StatusSupport(kind, Turn)
{
    private int reduce => status.data.param1;
    protected override string detail => TextToGimmickFormatPercent(label, reduce);

    protected override void Write(GimmickResult result) => result.reduceDamageRate += reduce;
}

/// <summary>Protects the units inside from all other field effects.</summary>
public class Gimmick_Invalid(GimmickKind kind) : StatusSupport(kind, Turn)
{
    protected override void Write(GimmickResult result) => result.valid = false;

    protected override void Write(GimmickParam gains) => gains.valid = false;

    public override void CheckGrant(bool valid) => Grant();
}

/// <summary>Takes skill power from units that enter, and from units that begin their turn inside.</summary>
public class Gimmick_ChakraDmg(GimmickKind kind) : StatusSupport(kind, Turn)
{
    private int chakra => status.data.param1;
    protected override string detail => TextToGimmickFormat(label, chakra);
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

public class Gimmick_ChakraHeal(GimmickKind kind) : StatusSupport(kind, Turn)
{
    private int chakra => status.data.param1;
    protected override string detail => TextToGimmickFormat(label, chakra);
    protected override bool isPreviewed => false;

    protected override void SetValue(CharacterUnit unit, GameManager.BuddyUnit buddy)
    {
        if (IsDue(unit, buddy)) base.SetValue(unit, buddy);
    }

    /// <summary>Whether the unit gains skill power: when it enters, and when it begins its turn inside.</summary>
    internal static bool IsDue(CharacterUnit unit, GameManager.BuddyUnit buddy)
    {
        unit.gRes.isChakraHeal = true;
        if (buddy?.front != unit && unit.buff.isLastChakraHeal) return false;
        return unit.buff.isLastChakraHeal = true;
    }

    protected override void Write(GimmickResult result) => result.chakra += chakra;
}

// ---- while a unit is inside -------------------------------------------------------------------------------------

public class Gimmick_AttrBoost(GimmickKind kind) : StatusSupport(kind, Never)
{
    private float boost => status.data.param1 / 100f;
    public override bool isSupport => boost > 0;
    protected override string detail => TextToGimmickFormatPercent(label, status.data.param1);

    protected override void Write(GimmickParam gains) => gains.attrBoost += boost;
}

public class Gimmick_ScapeGoat(GimmickKind kind) : StatusSupport(kind, Never)
{
    private float scapeGoat => status.data.param1 / 100f;
    protected override string detail => TextToGimmickFormatPercent(label, status.data.param1);

    protected override void Write(GimmickParam gains) => gains.scapeGoat += scapeGoat;
}
