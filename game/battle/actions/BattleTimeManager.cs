/// <summary>How fast the battle runs. Of all reasons that hold, the highest decides; it changes nothing until it is built.</summary>
public partial class BattleTimeManager : RoutineManagerBase
{
    [Flags]
    public enum TimeCase
    {
        Default = 1, HalfUp = 2, Double = 4, Triple = 8, Slow = 16, Story = 32, Draw = 64, Failed = 128, Clear = 256, Finish = 512,
        Pause = 1024,
    }

    public void Initialize() { }

    public void Destroy() { }

    public void SetTime(TimeCase time, bool enable) { }

    public bool IsTime(TimeCase time) => time == TimeCase.Default;
}
