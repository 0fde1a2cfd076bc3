using static BattleTimeManager.TimeCase;

/// <summary>The speed of the battle. If several cases apply, the highest one counts.</summary>
public partial class BattleTimeManager : RoutineManagerBase
{
    [Flags]
    public enum TimeCase
    {
        Default = 1, HalfUp = 2, Double = 4, Triple = 8, Slow = 16, Story = 32, Draw = 64, Failed = 128, Clear = 256, Finish = 512,
        Pause = 1024,
    }

    /// <summary>The time scale before the battle.</summary>
    private float defaultTimeScale = 1;
    private TimeCase caseMask = Default, lastCase = Default;
    private bool init;

    public void Initialize()
    {
        init = true;
        defaultTimeScale = Time.scale;
        caseMask = lastCase = Default;
    }

    public void Destroy()
    {
        if (init) Time.scale = defaultTimeScale;
        caseMask = lastCase = Default;
    }

    public bool IsTime(TimeCase time) => (caseMask & time) != 0;

    public void SetTime(TimeCase time, bool enable)
    {
        if (!init) return;
        caseMask = enable ? caseMask | time : caseMask & ~time;
        var highest = (TimeCase)(1 << System.Numerics.BitOperations.Log2((uint)caseMask));
        if (highest == lastCase) return;
        lastCase = highest;
        Time.scale = defaultTimeScale * highest switch { HalfUp => 1.5f, TimeCase.Double => 2, Triple => 3, Slow => 0.5f, _ => 1 };
    }
}
