namespace Engine;

/// <summary>Something that a routine can wait for; it is looked at once a frame, never in the frame in which the wait began.</summary>
public abstract class Wait
{
    protected abstract bool isOver { get; }

    /// <summary>Runs when a routine begins to wait.</summary>
    protected internal virtual void Begin() { }

    internal virtual bool IsOver(RoutinePhase phase) => phase == RoutinePhase.Frame && isOver;
}

internal enum RoutinePhase { Frame, FrameEnd }

/// <summary>Waits for scaled seconds.</summary>
public sealed class WaitSeconds(float seconds) : Wait
{
    private double end;
    protected internal override void Begin() => end = Time.now + seconds;
    protected override bool isOver => Time.now >= end - 1e-6; // sums of sixtieths are never exact
}

/// <summary>Waits for seconds on the wall clock.</summary>
public sealed class WaitRealSeconds(float seconds) : Wait
{
    private double end;
    protected internal override void Begin() => end = Time.realNow + seconds;
    protected override bool isOver => Time.realNow >= end;
}

/// <summary>Waits until a condition holds.</summary>
public sealed class WaitUntil(Func<bool> condition) : Wait
{
    protected override bool isOver => condition();
}

/// <summary>Waits for the end of this frame, when everything has moved.</summary>
public sealed class WaitFrameEnd : Wait
{
    protected override bool isOver => true;
    internal override bool IsOver(RoutinePhase phase) => phase == RoutinePhase.FrameEnd;
}
