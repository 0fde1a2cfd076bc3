using static GameUtility;

namespace BattleCompute;

public partial class BuffStatus
{
    /// <summary>An effect without a strength.</summary>
    private sealed class Buff_Turn(BuffType type) : Turn, IBuff
    {
        public BuffType buffType => type;

        bool IBuff.Add(int value, int turn) => Add(turn, gMaxBuffTurn);
    }

    public class B_Transform : Turn
    {
        public bool Add(int turn) => Add(turn, gMaxBuffTurn);
    }

    /// <summary>An effect whose strength is a rank in a table of rates. A new rank is added to the current one.</summary>
    private class Buff_Rank(BuffKind kind) : TurnValue, IBuff
    {
        protected readonly RankRate table = kind.ranks;

        public BuffType buffType => kind.type;
        public int limit => table.size;
        public virtual float getFloat => table.GetInc(this);
        /// <summary>The rate to display, which is then converted to percent.</summary>
        protected virtual float percent => getFloat;
        public virtual string statusText => $"{((IBuff)this).label} {PerToInt(percent)}％";

        public bool Add(int value, int turn) => Add(value, turn, limit, gMaxBuffTurn);
    }

    private sealed class Buff_Rise(BuffKind kind) : Buff_Rank(kind)
    {
        protected override float percent => getFloat - 1;
    }

    private sealed class Buff_Fall(BuffKind kind) : Buff_Rank(kind)
    {
        public override float getFloat => table.GetDec(this);
        protected override float percent => 1 - getFloat;
    }

    private sealed class Buff_Factor(BuffKind kind) : Buff_Rank(kind)
    {
        public override float getFloat => table.GetMul(this);
        public override string statusText => FormattableString.Invariant($"{((IBuff)this).label} x{getFloat}");
    }

    /// <summary>An effect whose strength is an amount.</summary>
    private sealed class Buff_Amount(BuffType type, Func<int> most) : TurnValue, IBuff
    {
        public BuffType buffType => type;
        public int limit => most();
        public float getFloat => getValue;
        public string statusText => $"{((IBuff)this).label} {getValue:#,0}";

        public bool Add(int value, int turn) => Add(value, turn, limit, gMaxBuffTurn);
    }

    /// <summary>Also has an amount, but is given by rank.</summary>
    private sealed class Buff_Barrier : TurnValue, IBuff
    {
        public BuffType buffType => BuffType.Barrier;
        public int limit => gBarrierRanks[^1];
        public float getFloat => getValue;
        public string statusText => $"{((IBuff)this).label} {getValue:#,0}";

        public bool Add(int rank, int turn)
        {
            Add(0, turn, limit, gMaxBuffTurn);
            if (rank <= 0) return update;
            var raised = Math.Min(val + gGetBarrierRank(rank), limit);
            if (raised != val) update = true;
            val = raised;
            return update;
        }

        /// <summary>Adds an amount directly. Unlike with Add, the effect still loses a turn at the end of this one.</summary>
        public bool Boost(int amount, int turn)
        {
            if (amount < 1 || turn < 1) return false;
            var before = update;
            var added = Add(amount, turn, limit, gMaxBuffTurn);
            update = before;
            return added;
        }
    }

    /// <summary>An effect that refers to an area. A new area replaces the old one.</summary>
    private sealed class Buff_Area(BuffType type) : TurnValue, IBuff
    {
        private const int LastArea = 99999;

        public BuffType buffType => type;
        public int limit => LastArea;
        public float getFloat => getValue;
        public string statusText => isActive ? $"{((IBuff)this).label} {GetCircleText(getInt)}" : "";

        public bool Add(int value, int turn)
        {
            val = value;
            return Add(0, turn, limit, gMaxBuffTurn);
        }
    }

    /// <summary>An effect that sets an attribute. 0 stands for a random one, which <see cref="expand"/> then draws.</summary>
    private sealed class Buff_ChangeAttribute : TurnValue, IBuff
    {
        private const int Attributes = 5;

        private bool isExpanded;

        public BuffType buffType => BuffType.ChangeAttribute;
        public int limit => Attributes;
        public override int getInt => isActive ? val : 0;
        public float getFloat => getValue;
        public string statusText => $"{((IBuff)this).label} {GetAttributeLabel(getInt)}";

        public override bool expand
        {
            get => isExpanded;
            set
            {
                if (value && isActive) val = GameManager.instance.RandomRange(0, Attributes) + 1;
                isExpanded = value;
            }
        }

        public bool Add(int value, int turn)
        {
            var changed = value == 0 || value != val;
            val = value;
            return Add(0, turn, limit, gMaxBuffTurn) || changed;
        }
    }

    // ---- used by the rows of BuffKind -------------------------------------------------------------------------------

    internal static IBuff Lasts(BuffKind kind) => new Buff_Turn(kind.type);
    internal static IBuff Rank(BuffKind kind) => new Buff_Rank(kind);
    internal static IBuff Rise(BuffKind kind) => new Buff_Rise(kind);
    internal static IBuff Fall(BuffKind kind) => new Buff_Fall(kind);
    internal static IBuff Factor(BuffKind kind) => new Buff_Factor(kind);
    internal static IBuff Protect(BuffKind kind) => new Buff_Amount(kind.type, static () => gProtectLength);
    internal static IBuff TurnHeal(BuffKind kind) => new Buff_Amount(kind.type, static () => gTurnHealLimit);
    internal static IBuff Barrier(BuffKind kind) => new Buff_Barrier();
    internal static IBuff Area(BuffKind kind) => new Buff_Area(kind.type);
    internal static IBuff Attribute(BuffKind kind) => new Buff_ChangeAttribute();
}
