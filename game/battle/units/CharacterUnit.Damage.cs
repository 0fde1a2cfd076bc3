/// <summary>What a unit takes, and its end. It only loses and gains HP until it is built.</summary>
public partial class CharacterUnit
{
    protected Predicate<CharacterUnit> deadCall;

    public override void UpdateAlive()
    {
        var wasAlive = alive;
        base.UpdateAlive();
        if (wasAlive && !alive) deadCall = deadReceiveCall;
    }

    public void CheckAlive()
    {
        UpdateAlive();
        if (alive || deadCall == null) return;
        var call = deadCall;
        deadCall = null;
        if (call(this)) Dead(!isBossParts);
    }

    public void Dead(bool smoke) => deadAction = true;

    public void CalcDamage(int value) => CalcDamage(value, value);

    /// <param name="report">What of it counts for the player's records.</param>
    public void CalcDamage(int value, int report)
    {
        if (alive) hp -= Math.Abs(value);
    }

    public void CalcHeal(int value)
    {
        if (alive) hp += value;
    }

    /// <summary>Takes what the present action has done to it.</summary>
    public virtual bool ComputeCommit()
    {
        if (_computeResult.isCompute) return false;
        _computeResult.isCompute = true;
        CalcDamage(_computeResult.totalDamage, _computeResult.totalReport);
        CalcHeal(_computeResult.heal);
        return false;
    }

    /// <summary>What a heal is to those whom heals hurt: below 0.</summary>
    public int GetInvertHealDamage(int heal) => heal;

    /// <summary>It has beaten an enemy.</summary>
    public void KillUp() => status.hide.kill++;

    public void PlayRiseUpEffect() => riseUpEffect = true;

    /// <summary>A boss's last blow.</summary>
    public bool isFinishDamage(int damage) => false;

    public bool SimulateCounter(BattleCompute.ICalculateObject defender) => false;

    public void SimulateAbsoption(BattleCompute.ICalculateObject defender) { }

    public void NextFloorAbility() { }

    public void ContinueRefresh() => deadAction = false;

    public void DestroyResource() { }

    public void EscapeSet()
    {
        hp = 0;
        escapeReceiveCall?.Invoke(this);
        Dead(!isBossParts);
    }
}
