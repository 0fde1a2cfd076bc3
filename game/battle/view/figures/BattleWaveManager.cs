/// <summary>Lets those who come appear, a whole side at once: enemies in puffs of smoke, the player's units running.</summary>
public partial class BattleWaveManager : RoutineManagerBase
{
    /// <param name="wave">An enemy.</param>
    private sealed record WaveEmit(CharacterUnit unit, bool wave)
    {
        public SpriteEffectController emit;
    }

    private enum MountType { Emit, Mount }

    private const string Appears = "Start";

    private readonly Queue<WaveEmit> waveUnit = new();
    /// <summary>Those who are just appearing.</summary>
    private readonly List<WaveEmit> current = [];
    private MountType mount;

    /// <summary>Puts somebody of the player's side there without an entrance.</summary>
    public Action<CharacterUnit> mountUnit = static unit => battle.MountMyUnit(unit);
    /// <summary>Brings him onto the field.</summary>
    public Action<CharacterUnit> mountIn = static unit => battle.MoveInUnit(unit);

    private static GameManager battle => GameManager.instance;

    public bool IsWave => waveUnit.Count > 0 || current.Count > 0;

    /// <summary>How often everybody who was to come has come.</summary>
    public int waveCount { get; private set; }
    /// <summary>A saved battle is opened: nobody makes an entrance.</summary>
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

    /// <summary>Nobody comes, and yet it counts.</summary>
    [Offered]
    public void SetEmpty() => waveUnit.Enqueue(new(null, false));

    /// <summary>What is seen of him; null if he comes without.</summary>
    private SpriteEffectController Mount(WaveEmit entry)
    {
        if (entry.wave) return battle.MountEmUnit(entry.unit);
        mountUnit(entry.unit);
        return null;
    }

    public void WaveUpdate()
    {
        if (!IsWave) return;
        if (current.Count == 0) Enter();
        else if (current.TrueForAll(static entry => entry.emit == null || !entry.emit.isPlay)) Appear();
        if (!IsWave) waveCount++;
    }

    /// <summary>Everybody of the side whose turn it is to come.</summary>
    private void Enter()
    {
        for (bool wave = waveUnit.Peek().wave; waveUnit.TryPeek(out var next) && next.wave == wave;)
        {
            waveUnit.Dequeue();
            if (next.unit == null) continue;
            next.emit = Mount(next);
            if (next.wave && next.unit.isBoss) battle.MakeRoomFor(next.unit);
            if (next.emit == null) ComeIn(next.unit);
            else
            {
                next.emit.PlayEffect("", Appears);
                current.Add(next);
            }
        }
        mount = MountType.Emit;
        if (current.Count > 0) Play("SE_58_escape_2");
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

    /// <summary>They can be seen from the middle of the smoke on. Once it has gone they make room for each other, in the order in which they came.</summary>
    private void Appear()
    {
        foreach (var (unit, emit) in current.Select(static entry => (entry.unit, entry.emit)))
        {
            if (mount == MountType.Emit)
            {
                if (emit != null) emit.PlayEffect(Appears, "");
                unit.MountController();
            }
            else
            {
                if (emit != null) Component.Destroy(emit.sceneObject);
                battle.AddPushUnit(unit);
            }
        }
        if (mount == MountType.Mount) current.Clear();
        mount = MountType.Mount;
    }

    /// <summary>A saved battle begins with its count.</summary>
    public void SetCount(int count) => (waveCount, waveSkip) = (count, count != 0);

    public void ResetWaveCount() => waveCount = 0;

    public void WaveCountIncrement() => waveCount++;

    public void ResetSkip() => waveSkip = false;

    /// <summary>Enemies who have yet to come and must be beaten.</summary>
    public int GetTargetEmUnitCount() => waveUnit.Count(static entry => entry.wave && entry.unit.isTarget);
}
