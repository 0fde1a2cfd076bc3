/// <summary>Lets new units appear one after another: enemies in a puff of smoke, the player's units by running in.</summary>
public partial class BattleWaveManager : RoutineManagerBase
{
    /// <param name="wave">Whether the unit is an enemy.</param>
    private sealed record WaveEmit(CharacterUnit unit, bool wave)
    {
        public SpriteEffectController emit;
    }

    private enum MountType { Emit, Mount }

    private const string Appears = "Start";

    private readonly Queue<WaveEmit> waveUnit = new();
    /// <summary>The unit that is just appearing.</summary>
    private WaveEmit current;
    private MountType mount;

    /// <summary>Places a unit of the player's side without an entrance.</summary>
    public Action<CharacterUnit> mountUnit = static unit => battle.MountMyUnit(unit);
    /// <summary>Moves a unit onto the field.</summary>
    public Action<CharacterUnit> mountIn = static unit => battle.MoveInUnit(unit);

    private static GameManager battle => GameManager.instance;

    public bool IsWave => waveUnit.Count > 0 || current != null;

    /// <summary>How many times all waiting units have appeared.</summary>
    public int waveCount { get; private set; }
    /// <summary>Whether a saved battle is being restored. Units appear without an entrance then.</summary>
    public bool waveSkip { get; private set; }

    public void Initialize() { }

    public void Destroy() { }

    public void MyDeckEmit(CharacterUnit unit) => Enqueue(unit, false);

    public void EmDeckEmit(CharacterUnit unit) => Enqueue(unit, true);

    private void Enqueue(CharacterUnit unit, bool wave)
    {
        var entry = new WaveEmit(unit, wave);
        if (!waveSkip) waveUnit.Enqueue(entry);
        else
        {
            Mount(entry);
            unit.MountController();
        }
    }

    /// <summary>Adds an entry without a unit, which still counts.</summary>
    [Offered]
    public void SetEmpty() => waveUnit.Enqueue(new(null, false));

    /// <summary>Places the unit. Returns the effect of its entrance, or null if there is none.</summary>
    private SpriteEffectController Mount(WaveEmit entry)
    {
        if (entry.wave) return battle.MountEmUnit(entry.unit);
        mountUnit(entry.unit);
        return null;
    }

    public void WaveUpdate()
    {
        if (!IsWave) return;
        if (current == null) Enter(waveUnit.Dequeue());
        else if (current.emit == null || !current.emit.isPlay) Appear();
        if (!IsWave) waveCount++;
    }

    private void Enter(WaveEmit next)
    {
        if (next.unit == null) return;
        next.emit = Mount(next);
        if (next.wave && next.unit.isBoss) battle.MakeRoomFor(next.unit);
        if (next.emit == null)
        {
            ComeIn(next.unit);
            return;
        }
        (current, mount) = (next, MountType.Emit);
        next.emit.PlayEffect("", Appears);
        Play("SE_58_escape_2");
    }

    private void ComeIn(CharacterUnit unit)
    {
        if (!unit.isBossParts) mountIn(unit);
        else
        {
            unit.MountController();
            battle.AddPushUnit(unit);
        }
    }

    /// <summary>Shows the unit in the middle of the smoke effect, and completes its entrance at the end of the effect.</summary>
    private void Appear()
    {
        var (unit, emit) = (current.unit, current.emit);
        if (mount == MountType.Emit)
        {
            if (emit != null) emit.PlayEffect(Appears, "");
            unit.MountController();
            mount = MountType.Mount;
            return;
        }
        if (emit != null) Component.Destroy(emit.sceneObject);
        battle.MakeWay([unit]);
        current = null;
    }

    /// <summary>Sets the count of a saved battle.</summary>
    public void SetCount(int count) => (waveCount, waveSkip) = (count, count != 0);

    public void ResetWaveCount() => waveCount = 0;

    public void WaveCountIncrement() => waveCount++;

    public void ResetSkip() => waveSkip = false;

    /// <summary>Returns the number of enemies that are still to appear and must be defeated.</summary>
    public int GetTargetEmUnitCount() => waveUnit.Count(static entry => entry.wave && entry.unit.isTarget);
}
