namespace BattleCompute;

/// <summary>The part of an effect's counter that is saved with an interrupted battle.</summary>
public abstract class MileStoneAccessor
{
    protected abstract int recordValue { get; set; }
    protected abstract int recordTurn { get; set; }
    protected abstract bool recordUpdate { get; set; }

    /// <summary>Restores a saved counter. Null changes nothing.</summary>
    public virtual void Reflect(MileStone record)
    {
        if (record != null) (recordValue, recordTurn, recordUpdate) = (record.value, record.turn, record.update);
    }

    /// <summary>A counter in the saved battle.</summary>
    public class MileStone
    {
        public int value, turn;
        public bool update;

        public void Record(MileStoneAccessor counter) =>
            (value, turn, update) = (counter.recordValue, counter.recordTurn, counter.recordUpdate);
    }
}
