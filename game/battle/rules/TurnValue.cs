namespace BattleCompute;

/// <summary>Counts how long an effect lasts, and stores its strength: a rank in a table, an amount, or the number of an area or attribute.</summary>
public partial class TurnValue : MileStoneAccessor
{
    /// <summary>Additional strength for the moment.</summary>
    public int instantValue;
    public float timer;
    public int val, turn;
    public bool update;

    public TurnValue() { }

    public TurnValue(int val, int turn) => (this.val, this.turn) = (val, turn);

    protected override int recordValue { get => val; set => val = value; }
    protected override int recordTurn { get => turn; set => turn = value; }
    protected override bool recordUpdate { get => update; set => update = value; }

    public int getValue => val + instantValue;

    public virtual int getInt => getValue;
    public virtual bool isTurnOnly => false;
    public virtual int getTurn => turn;
    public virtual bool isActive => turn != 0 || instantValue != 0;
    public virtual bool expand { get => false; set { } }

    public virtual void SetInstant(int value) => instantValue = value;

    public virtual void CleanUp() => update = false;

    /// <summary>Returns true if this or an earlier call in the same turn has changed something.</summary>
    public bool Add(int addValue, int addTurn, int limitValue, int limitTurn)
    {
        if (addValue >= 1)
        {
            var raised = Math.Clamp(val + addValue, 0, limitValue);
            if (raised != val) update = true;
            val = raised;
        }
        return Turn.Prolong(ref turn, ref timer, ref update, addTurn, limitTurn);
    }

    public static int PerToInt(float rate) => (int)MathF.Round(Math.Max(0, rate * 100));
}

[Offered]
public partial class TurnValue
{
    public virtual float Timer
    {
        get => timer;
        set
        {
            timer = value;
            if (value <= 0) timer = val = turn = 0;
            else turn = (int)MathF.Ceiling(value);
        }
    }

    public virtual void TurnDecrement()
    {
        if (!update) turn = Math.Max(0, turn - 1);
        if (turn == 0) val = 0;
    }

    /// <summary>Reduces the strength, beginning with the additional one. The effect ends when none is left.</summary>
    public virtual void SubValue(int amount)
    {
        if (instantValue > 0)
        {
            var absorbed = Math.Min(amount, instantValue);
            instantValue -= absorbed;
            amount -= absorbed;
        }
        val = Math.Max(0, val - amount);
        if (val == 0) turn = 0;
    }

    /// <summary>Ends the effect. Returns true if it was still active.</summary>
    public virtual bool Reset()
    {
        var wasRunning = turn != 0;
        timer = val = turn = 0;
        return wasRunning;
    }

    public virtual bool isInstant => instantValue != 0;
    public virtual int getInstant => instantValue;
}
