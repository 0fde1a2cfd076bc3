using System.Collections;

namespace BattleCompute;

/// <summary>All lasting effects on a unit, one of each kind, whether it runs or not.</summary>
public partial class BuffStatus : IEnumerable<IBuff>
{
    private const int None = -1;

    private readonly IBuff[] buffs = Array.ConvertAll(BuffKind.All, static kind => kind.Start());
    private B_Transform transform = new();
    /// <summary>The unit that shares the bind.</summary>
    private int sharedId = None;
    private bool isTransformExit, isTimer;
    private int isExCounter = None;
    private readonly IBuff bind, rest;

    /// <summary>Field effects have taken or given skill power this turn already.</summary>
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

    /// <summary>From now on some effects go by time.</summary>
    public void TimerBuffStart() => isTimer = true;

    public void SimulateTimerResult()
    {
        if (sharedId >= 0 && isBind()) sharedId = None;
    }

    public bool isViewBindTimer => bind is Turn { timer: > 0, update: false };

    // ---- giving and taking --------------------------------------------------------------------------------------

    /// <summary>True when any of them was running.</summary>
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

    /// <summary>A bind that is no longer shared ends.</summary>
    public void SetSharedId(int id)
    {
        sharedId = id;
        if (id < 0) bind.Reset();
    }

    public int GetSharedId() => sharedId;

    public bool AddTransform(int turn) => transform.Add(turn);

    public bool isTransform() => transform.isActive;

    /// <summary>The unit has just become itself again.</summary>
    public bool isTransExit() => isTransformExit;

    // ---- the counter that a unit waits with ---------------------------------------------------------------------

    public void SetCounter(int exId) => isExCounter = exId;

    public void CurrentReset() => isExCounter = None;

    public bool isCounterWait => isExCounter >= 0;

    public int ExCounterId => isExCounter;

    // ---- what it can do -----------------------------------------------------------------------------------------

    public bool isBind() => bind.isActive;

    public bool isRestrictAttack() => rest.isActive;

    /// <summary>It can strike, join others and strike back.</summary>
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
