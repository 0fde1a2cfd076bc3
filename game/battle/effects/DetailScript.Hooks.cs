using BattleCompute;

namespace BattleScript;

/// <summary>An effect and its behaviour. Its class defines the common parts of its kind, and the list of effects defines the rest.</summary>
public abstract partial class DetailScript
{
    public ScriptType type { get; set; }
    /// <summary>The kinds of passive skills in which <see cref="PassiveUpdate"/> applies.</summary>
    public PassiveType passiveMask { get; init; }
    public abstract ComHitType hitType { get; }
    /// <summary>Whether it helps its targets.</summary>
    public bool support { get; init; }

    /// <summary>Whether other units may join the attack.</summary>
    public virtual bool isChain => false;
    /// <summary>Whether the user is bound together with the target.</summary>
    public bool isShare { get; init; }
    /// <summary>Whether it ignores protection.</summary>
    public bool isProtectSensor { get; init; }
    public virtual int getExCounter => 0;
    public virtual int getExCounterID => -1;

    public virtual bool isGimmick => false;
    public virtual int gimmickId => -1;
    /// <summary>The field effect that it creates, or null. Each call returns a new one.</summary>
    public virtual Gimmick.Data gimmick => null;

    /// <summary>The index of the argument that labels show.</summary>
    public int buddyTextIdx { get; init; } = -1;
    /// <summary>The icon over units that an aura reaches with this effect.</summary>
    public string icon { get; init; } = "";

    // ---- as a passive effect ------------------------------------------------------------------------------------

    public Action<DetailScript, PassiveStatus> onPassive { private get; init; }
    public Action<DetailScript, FieldBuff.Info> onField { private get; init; }
    public Action<DetailScript, BuddyBuff.Info> onBuddy { private get; init; }
    public Action<DetailScript, AbilityBuff.Info> onAbility { private get; init; }
    public Action<DetailScript, ConnectBuff.Info> onConnect { private get; init; }

    public void PassiveUpdate(PassiveType type, PassiveStatus passive) => onPassive?.Invoke(this, passive);

    public virtual void FieldSetup(CharacterUnit owner, FieldBuff.Info field) => onField?.Invoke(this, field);

    public void BuddySetup(BuddyBuff.Info buddy) => onBuddy?.Invoke(this, buddy);

    public void AbilitySetup(AbilityBuff.Info ability) => onAbility?.Invoke(this, ability);

    public void ConnectSetup(ConnectBuff.Info connect) => onConnect?.Invoke(this, connect);

    public virtual void ConnectUpdate(CharacterUnit owner) { }

    // ---- in an attack -------------------------------------------------------------------------------------------

    public Action<DetailScript, ICalculateObject, CharacterUnitCompute.DamageInfo> onAttack { private get; init; }
    public Action<DetailScript, Skill, CharacterUnitCompute.DamageStatus> onHit { private get; init; }
    public Action<DetailScript, CharacterUnitCompute.DamageStatus> onJoin { private get; init; }

    /// <summary>Returns true if it took part. The target may then get a lasting effect.</summary>
    public virtual bool CalculateInfo(ICalculateObject target, CharacterUnitCompute.DamageInfo info)
    {
        onAttack?.Invoke(this, target, info);
        return onAttack != null;
    }

    /// <summary>Changes a hit of the unit that has this effect.</summary>
    public virtual void CalculateStatus(ICalculateObject target, Skill skill, CharacterUnitCompute.DamageStatus status) =>
        onHit?.Invoke(this, skill, status);

    /// <summary>Changes a hit with which that unit joins an attack or pursues a target.</summary>
    public void CalculateChainStatus(ICalculateObject target, Skill skill, CharacterUnitCompute.DamageStatus status) =>
        onJoin?.Invoke(this, status);
}
