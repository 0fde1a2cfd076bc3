/// <summary>Lets those who come appear one after another. They are there at once until it is built.</summary>
public partial class BattleWaveManager : RoutineManagerBase
{
    public bool IsWave => false;
    public int waveCount { get; private set; }
    /// <summary>A saved battle is opened: nobody makes an entrance.</summary>
    public bool waveSkip { get; private set; }

    public void Initialize() { }

    public void Destroy() { }

    public void MyDeckEmit(CharacterUnit unit) { }

    public void EmDeckEmit(CharacterUnit unit) { }

    public void WaveUpdate() { }

    public void SetCount(int count) => (waveCount, waveSkip) = (count, count != 0);

    public void ResetWaveCount() => waveCount = 0;

    public void WaveCountIncrement() => waveCount++;

    public void ResetSkip() => waveSkip = false;

    public int GetTargetEmUnitCount() => 0;
}
