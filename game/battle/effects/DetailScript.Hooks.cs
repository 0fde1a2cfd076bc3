using BattleCompute;

namespace BattleScript;

/// <summary>What an effect is and does. Each kind answers for itself where it isn't neutral.</summary>
public abstract partial class DetailScript
{
    /// <summary>The holders in which <see cref="PassiveUpdate"/> counts, as bits of <see cref="PassiveType"/>.</summary>
    public virtual int passiveMask => (int)PassiveType.None;
    public abstract ComHitType hitType { get; }
    /// <summary>It helps its targets.</summary>
    public virtual bool support => false;

    /// <summary>Others may join the attack.</summary>
    public virtual bool isChain => false;
    /// <summary>Its user shares the bind.</summary>
    public virtual bool isShare => false;
    /// <summary>It goes through protection.</summary>
    public virtual bool isProtectSensor => false;
    public virtual int getExCounter => 0;
    public virtual int getExCounterID => -1;

    public virtual bool isGimmick => false;
    public virtual int gimmickId => -1;
    /// <summary>The field effect that it lays, made anew for each who asks.</summary>
    public virtual Gimmick.Data gimmick => null;

    /// <summary>The arguments that labels show and that hold a number of turns.</summary>
    public virtual int buddyTextIdx => -1;
    public virtual int isTurnIndex => -1;

    // ---- as something lasting -----------------------------------------------------------------------------------

    public virtual void PassiveUpdate(PassiveType type, PassiveStatus passive) { }

    public virtual void FieldSetup(CharacterUnit owner, FieldBuff.Info field) { }

    public virtual void BuddySetup(BuddyBuff.Info buddy) { }

    public virtual void AbilitySetup(AbilityBuff.Info ability) { }

    public virtual void ConnectSetup(ConnectBuff.Info connect) { }

    public virtual void ConnectUpdate(CharacterUnit owner) { }

    // ---- in an attack -------------------------------------------------------------------------------------------

    /// <summary>True when the target shall be given something lasting.</summary>
    public virtual bool CalculateInfo(ICalculateObject target, CharacterUnitCompute.DamageInfo info) => false;

    public virtual void CalculateStatus(ICalculateObject target, Skill skill, CharacterUnitCompute.DamageStatus status) { }

    public virtual void CalculateChainStatus(ICalculateObject target, Skill skill, CharacterUnitCompute.DamageStatus status) { }
}
