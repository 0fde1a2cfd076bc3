using BattleCompute;

namespace BattleScript;

/// <summary>What an effect is and does. Its kind says what all of that kind are, the list of effects what each one adds.</summary>
public abstract partial class DetailScript
{
    public ScriptType type { get; set; }
    /// <summary>The holders in which <see cref="PassiveUpdate"/> counts.</summary>
    public PassiveType passiveMask { get; init; }
    public abstract ComHitType hitType { get; }
    /// <summary>It helps its targets.</summary>
    public bool support { get; init; }

    /// <summary>Others may join the attack.</summary>
    public virtual bool isChain => false;
    /// <summary>Its user shares the bind.</summary>
    public bool isShare { get; init; }
    /// <summary>It goes through protection.</summary>
    public bool isProtectSensor { get; init; }
    public virtual int getExCounter => 0;
    public virtual int getExCounterID => -1;

    public virtual bool isGimmick => false;
    public virtual int gimmickId => -1;
    /// <summary>The field effect that it lays, made anew for each who asks.</summary>
    public virtual Gimmick.Data gimmick => null;

    /// <summary>The argument that labels show.</summary>
    public int buddyTextIdx { get; init; } = -1;
    /// <summary>Stands over whoever an aura reaches with it.</summary>
    public string icon { get; init; } = "";

    // ---- as something lasting -----------------------------------------------------------------------------------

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

    /// <summary>True when it took part: the target may then be given something lasting.</summary>
    public virtual bool CalculateInfo(ICalculateObject target, CharacterUnitCompute.DamageInfo info)
    {
        onAttack?.Invoke(this, target, info);
        return onAttack != null;
    }

    /// <summary>Changes a hit of whoever holds it.</summary>
    public virtual void CalculateStatus(ICalculateObject target, Skill skill, CharacterUnitCompute.DamageStatus status) =>
        onHit?.Invoke(this, skill, status);

    /// <summary>Changes a hit with which its holder joins others or pursues.</summary>
    public void CalculateChainStatus(ICalculateObject target, Skill skill, CharacterUnitCompute.DamageStatus status) =>
        onJoin?.Invoke(this, status);
}
