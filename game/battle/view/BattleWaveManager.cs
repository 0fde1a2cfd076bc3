/// <summary>Lets those who come appear one after another: enemies in a puff of smoke, the player's units running.</summary>
public partial class BattleWaveManager : RoutineManagerBase
{
    /// <param name="wave">An enemy.</param>
    private sealed record WaveEmit(CharacterUnit unit, bool wave);

    private enum MountType { Emit, Mount }

    private const string Appears = "Start";

    private readonly Queue<WaveEmit> waveUnit = new();
    private WaveEmit current;
    private SpriteEffectController emit;
    private MountType mount;

    /// <summary>Puts somebody of the player's side there without an entrance.</summary>
    public Action<CharacterUnit> mountUnit = static unit => battle.MountMyUnit(unit);
    /// <summary>Brings him onto the field.</summary>
    public Action<CharacterUnit> mountIn = static unit => battle.MoveInUnit(unit);

    private static GameManager battle => GameManager.instance;

    public bool IsWave => waveUnit.Count > 0 || current != null;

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
        if (current == null) Enter(waveUnit.Dequeue());
        if (emit == null) ComeIn();
        else if (!emit.isPlay) Appear();
        if (!IsWave) waveCount++;
    }

    private void Enter(WaveEmit entry)
    {
        (current, mount, emit) = (entry, MountType.Emit, entry.unit == null ? null : Mount(entry));
        if (emit == null) return;
        emit.PlayEffect("", Appears);
        AudioManager.instance.SEPlay("SE_58_escape_2", ExternalData.instance.getSEVolume, false);
    }

    private void ComeIn()
    {
        var unit = current.unit;
        current = null;
        if (unit == null) return;
        if (!unit.isBossParts) mountIn(unit);
        else
        {
            unit.MountController();
            battle.AddPushUnit(unit);
        }
    }

    /// <summary>He can be seen from the middle of the smoke on.</summary>
    private void Appear()
    {
        if (mount == MountType.Emit)
        {
            emit.PlayEffect(Appears, "");
            current.unit.MountController();
            mount = MountType.Mount;
            return;
        }
        Component.Destroy(emit.sceneObject);
        battle.AddPushUnit(current.unit);
        (emit, current) = (null, null);
    }

    /// <summary>A saved battle begins with its count.</summary>
    public void SetCount(int count) => (waveCount, waveSkip) = (count, count != 0);

    public void ResetWaveCount() => waveCount = 0;

    public void WaveCountIncrement() => waveCount++;

    public void ResetSkip() => waveSkip = false;

    /// <summary>Enemies who have yet to come and must be beaten.</summary>
    public int GetTargetEmUnitCount() => waveUnit.Count(static entry => entry.wave && entry.unit.isTarget);
}
