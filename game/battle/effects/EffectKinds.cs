using BattleCompute;
using static BattleCompute.CharacterUnitCompute;

namespace BattleScript;

/// <summary>Helps the unit that has it.</summary>
public class ScriptType_Strengthen : DetailScript
{
    public ScriptType_Strengthen() => (support, buddyTextIdx) = (true, 0);

    public override ComHitType hitType => ComHitType.Strengthen;
}

/// <summary>Reduces the chance of a debuff.</summary>
public class ScriptType_Resist : ScriptType_Strengthen
{
    public ScriptType_Resist(BuffType registTarget)
    {
        (passiveMask, icon) = (PassiveType.Full, Array.Find(BuffKind.Resistances, kind => kind.resist == registTarget).icon);
        onPassive = (effect, passive) => passive.resist[(int)registTarget] += effect.Rate(0);
    }
}

/// <summary>For effects that don't fit into any other class.</summary>
public class ScriptType_None : DetailScript
{
    public ScriptType_None() => support = true;

    public override ComHitType hitType => ComHitType.None;
}

public class ScriptType_Heal : DetailScript
{
    public ScriptType_Heal() => support = true;

    public override ComHitType hitType => ComHitType.Heal;
}

public class ScriptType_Damage : DetailScript
{
    public override ComHitType hitType => ComHitType.Damage;
    public override bool isChain => true;
}

/// <summary>Changes how a unit's techniques work.</summary>
public class ScriptType_Change : DetailScript
{
    public ScriptType_Change() => support = true;

    public override ComHitType hitType => ComHitType.Change;
}

/// <summary>Waits for an opponent's technique, cancels it and strikes back.</summary>
public class ScriptType_SpecialDamage : DetailScript
{
    public override ComHitType hitType => ComHitType.SpecialDamage;
    /// <summary>The skill power that waiting costs.</summary>
    public override int getExCounter => Math.Max(1, Fix(1));
    public override int getExCounterID => Fix(2);
}

/// <summary>Harms without a hit.</summary>
public class ScriptType_BadStatus : DetailScript
{
    public ScriptType_BadStatus() => buddyTextIdx = 0;

    public override ComHitType hitType => ComHitType.BadStatus;
}

/// <summary>Gives a debuff: to a skill's targets or, as an ability, to all targets that are hit.</summary>
public class ScriptType_DebuffStatus : ScriptType_BadStatus
{
    private readonly BuffType getDeBuff;

    public ScriptType_DebuffStatus(BuffType getDeBuff)
    {
        this.getDeBuff = getDeBuff;
        passiveMask = PassiveType.Ability;
        onPassive = (effect, passive) => passive.atkBuffs.Add(effect);
        onAttack = (_, _, info) => (info.buffType, info.buffSlot) = (getDeBuff, 0);
    }

    public override void CalculateStatus(ICalculateObject target, Skill skill, DamageStatus status) =>
        (status.buffType, status.buffSlot) = (getDeBuff, 0);
}

/// <summary>Hits and gives a debuff.</summary>
public class ScriptType_BadAttack : DetailScript
{
    public ScriptType_BadAttack(BuffType getDeBuff) =>
        onAttack = (effect, _, info) => (info.dmgRate, info.buffType, info.buffSlot) = (effect.Rate(0), getDeBuff, 1);

    public override ComHitType hitType => ComHitType.BadAttack;
    public override bool isChain => true;
}

/// <summary>Changes the hits with which its owner joins attacks or pursues.</summary>
public class ScriptType_Chain : DetailScript
{
    public ScriptType_Chain()
    {
        (support, buddyTextIdx, passiveMask, icon) = (true, 0, PassiveType.Full, "06_Icon_joined_up");
        onPassive = (effect, passive) => passive.chainBuffs.Add(effect);
    }

    public ScriptType_Chain(BuffType given) : this() => onJoin = (_, status) => (status.buffType, status.buffSlot) = (given, 0);

    public override ComHitType hitType => ComHitType.Chain;
}

/// <summary>Hits certain targets harder. As a passive effect, it applies to all attacks.</summary>
public class ScriptType_Killer : DetailScript
{
    private readonly Func<DetailScript, ICalculateObject, bool> isMatch;
    /// <summary>The index of the argument with the factor for these targets. The next argument is for all others.</summary>
    private readonly int rate;

    public ScriptType_Killer(Func<DetailScript, ICalculateObject, bool> isMatch, int rate)
    {
        (this.isMatch, this.rate) = (isMatch, rate);
        (support, buddyTextIdx, passiveMask, icon) = (true, rate, PassiveType.Full, "06_Icon_killer");
        onPassive = (effect, passive) => passive.atkBuffs.Add(effect);
        onAttack = (effect, target, info) => info.dmgRate = effect.Rate(isMatch(effect, target) ? rate : rate + 1);
    }

    public ScriptType_Killer(BuffType debuff) : this((_, target) => target.buff.GetBuff(debuff).isActive, 0) { }

    public override ComHitType hitType => ComHitType.Killer;
    public override bool isChain => true;

    public override void CalculateStatus(ICalculateObject target, Skill skill, DamageStatus status)
    {
        if (isMatch(this, target)) status.otherRate += Math.Max(0, Rate(rate) - 1);
    }
}

/// <summary>Removes lasting effects: from a skill's targets or, as a bond, from its owner each turn.</summary>
public class ScriptType_Dispel : DetailScript
{
    /// <summary>Returns true if there was something to remove.</summary>
    private readonly Func<BuffStatus, bool> Reset;

    public ScriptType_Dispel(Func<BuffStatus, bool> Reset)
    {
        (this.Reset, passiveMask) = (Reset, PassiveType.Connect);
        onAttack = (_, target, _) => target.computeResult.isReset |= Reset(target.buff);
    }

    public ScriptType_Dispel(BuffType type) : this(buff => buff.GetBuff(type).Reset()) { }

    public override ComHitType hitType => ComHitType.Dispel;

    public override void ConnectUpdate(CharacterUnit owner) => Reset(owner.buff);
}

/// <summary>Creates a field effect where its user acts.</summary>
public class ScriptType_Gimmick(Gimmick.Type kind, Func<DetailScript, int> strength = null) : DetailScript
{
    /// <summary>The index of the argument for the field effect's graphics, which follows the strength, if there is one. The next argument is its HP.</summary>
    private readonly int picture = strength == null ? 0 : 1;

    /// <summary>Whether it disappears after it has affected a unit.</summary>
    public bool isTrap { private get; init; }

    public override ComHitType hitType => ComHitType.Gimmick;
    public override bool isGimmick => true;
    public override int gimmickId => FixOrDefault(picture, -1);
    /// <summary>The duration isn't an argument: it comes from the skill, and follows the graphics in descriptions.</summary>
    public override int isTurnIndex => picture + 1;

    public override Gimmick.Data gimmick => new()
    {
        type = kind, isTrap = isTrap, param1 = strength?.Invoke(this) ?? 0,
        mapGimmickId = FixOrDefault(picture, 0), life = FixOrDefault(picture + 1, -1) is not 0 and var life ? life : -1,
    };

    public override bool CalculateInfo(ICalculateObject target, DamageInfo info) => true;
}
