namespace BattleCompute;

/// <summary>Counts how long an effect lasts. An effect that was extended in this turn doesn't lose a turn at its end.</summary>
public partial class Turn : MileStoneAccessor
{
    /// <summary>Whether the effect is active for the moment, regardless of its turns.</summary>
    public bool instantTurn;
    public float timer;
    public int turn;
    public bool update;

    protected override int recordValue { get => 0; set { } }
    protected override int recordTurn { get => turn; set => turn = value; }
    protected override bool recordUpdate { get => update; set => update = value; }

    public virtual bool isTurnOnly => true;
    public virtual int getTurn => turn;
    public virtual float getFloat => 0;
    public virtual int getInt => 0;
    public virtual bool isActive => turn != 0 || instantTurn;
    public virtual bool expand { get => false; set { } }

    public virtual void SetInstant(int value) => instantTurn = value != 0;

    public virtual void TurnDecrement()
    {
        if (!update) turn = Math.Max(0, turn - 1);
    }

    public virtual void SubValue(int amount) { }

    public virtual void CleanUp() => update = false;

    /// <summary>Returns true if this or an earlier call in the same turn has changed something.</summary>
    public bool Add(int addTurn, int limitTurn) => Prolong(ref turn, ref timer, ref update, addTurn, limitTurn);

    internal static bool Prolong(ref int turn, ref float timer, ref bool update, int addTurn, int limitTurn)
    {
        if (addTurn < 1) return update;
        var prolonged = Math.Clamp(turn + addTurn, 0, limitTurn);
        if (prolonged != turn) update = true;
        timer += prolonged - turn;
        turn = prolonged;
        return update;
    }
}

[Offered]
public partial class Turn
{
    public virtual float Timer
    {
        get => timer;
        set
        {
            timer = value;
            turn = value <= 0 ? 0 : (int)MathF.Ceiling(value);
        }
    }

    /// <summary>Ends the effect. Returns true if it was still active.</summary>
    public virtual bool Reset()
    {
        var wasRunning = turn != 0;
        timer = turn = 0;
        return wasRunning;
    }

    public virtual bool isInstant => instantTurn;
    public virtual int getInstant => instantTurn ? 1 : 0;
}
