using System.Collections;

namespace BattleCompute;

/// <summary>All lasting effects on a unit: one entry for each kind, whether it is active or not.</summary>
public partial class BuffStatus : IEnumerable<IBuff>
{
    private const int None = -1;

    private readonly IBuff[] buffs = Array.ConvertAll(BuffKind.All, static kind => kind.Start());
    private B_Transform transform = new();
    /// <summary>The id of the unit that shares the bind.</summary>
    private int sharedId = None;
    private bool isTransformExit, isTimer;
    private int isExCounter = None;
    private readonly IBuff bind, rest;

    /// <summary>Whether field effects have already taken or given skill power in this turn.</summary>
    public bool isLastChakraDamage, isLastChakraHeal;

    public BuffStatus() => (bind, rest) = (GetBuff(BuffType.Bind), GetBuff(BuffType.RestrictAttack));

    public IBuff GetBuff(BuffType type) => buffs[(int)type];

    /// <summary>For attributes from 1 to 5.</summary>
    public IBuff GetAttrKiller(int attribute) => attribute is >= 1 and <= 5 ? GetBuff(BuffType.AttrKiller1 + attribute - 1) : null;

    public IEnumerator<IBuff> GetEnumerator() => ((IEnumerable<IBuff>)buffs).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // ---- turns --------------------------------------------------------------------------------------------------

    public void TurnUpdate()
    {
        for (var i = buffs.Length - 1; i >= 0; i--)
        {
            if (!isTimer || !buffs[i].isTimer) buffs[i].TurnDecrement();
        }
        if (!bind.isActive) sharedId = None;
        isTransformExit = !transform.update && transform.turn == 1;
        transform.TurnDecrement();
        CleanUp();
    }

    public void CleanUp()
    {
        foreach (var buff in buffs) buff.CleanUp();
        transform.CleanUp();
    }

    /// <summary>From now on, some effects last for a time instead of turns.</summary>
    public void TimerBuffStart() => isTimer = true;

    public void SimulateTimerResult()
    {
        if (sharedId >= 0 && isBind()) sharedId = None;
    }

    public bool isViewBindTimer => bind is Turn { timer: > 0, update: false };

    // ---- adding and removing ------------------------------------------------------------------------------------

    /// <summary>Returns true if any of the effects was active.</summary>
    public bool BuffReset() => ResetAll(fine: true);

    public bool DebuffReset()
    {
        var wasAny = ResetAll(fine: false);
        sharedId = None;
        return wasAny;
    }

    private bool ResetAll(bool fine)
    {
        var wasAny = false;
        foreach (var buff in buffs)
        {
            if (buff.isFine == fine) wasAny |= buff.Reset();
        }
        return wasAny;
    }

    public bool AddBoostBarrier(int value, int turn) => ((Buff_Barrier)GetBuff(BuffType.Barrier)).Boost(value, turn);

    /// <summary>A negative id ends the bind, because it is no longer shared.</summary>
    public void SetSharedId(int id)
    {
        sharedId = id;
        if (id < 0) bind.Reset();
    }

    public int GetSharedId() => sharedId;

    public bool AddTransform(int turn) => transform.Add(turn);

    public bool isTransform() => transform.isActive;

    /// <summary>Whether the unit has just returned to its original form.</summary>
    public bool isTransExit() => isTransformExit;

    // ---- the prepared counterattack -----------------------------------------------------------------------------

    public void SetCounter(int exId) => isExCounter = exId;

    public void CurrentReset() => isExCounter = None;

    public bool isCounterWait => isExCounter >= 0;

    public int ExCounterId => isExCounter;

    // ---- what the unit can do -----------------------------------------------------------------------------------

    public bool isBind() => bind.isActive;

    public bool isRestrictAttack() => rest.isActive;

    /// <summary>Whether the unit can attack, join attacks and strike back.</summary>
    public bool isNormalAttack() => !isBind() && !isRestrictAttack();

    [Offered]
    public bool isBuff() => IsAny(fine: true);

    public bool isDebuff() => IsAny(fine: false);

    private bool IsAny(bool fine)
    {
        foreach (var buff in buffs)
        {
            if (buff.isFine == fine && buff.isActive) return true;
        }
        return false;
    }
}
