namespace Engine;

/// <summary>Something that a routine can wait for; it is looked at once a frame, never in the frame in which the wait began.</summary>
public abstract class Wait
{
    protected internal abstract bool isOver { get; }

    /// <summary>Runs when a routine begins to wait.</summary>
    protected internal virtual void Begin() { }
}

/// <summary>Waits for scaled seconds.</summary>
public sealed class WaitSeconds(float seconds) : Wait
{
    private double end;
    protected internal override void Begin() => end = Time.now + seconds;
    protected internal override bool isOver => Time.now >= end - 1e-6; // sums of sixtieths are never exact
}
