namespace Engine;

/// <summary>A condition that a routine can wait for. It is checked once per frame, starting with the next one.</summary>
public abstract class Wait
{
    protected internal abstract bool isOver { get; }

    /// <summary>Called when a routine starts to wait.</summary>
    protected internal virtual void Begin() { }
}

/// <summary>Waits for a number of scaled seconds.</summary>
public sealed class WaitSeconds(float seconds) : Wait
{
    private double end;
    protected internal override void Begin() => end = Time.now + seconds;
    protected internal override bool isOver => Time.now >= end - 1e-6; // allows for rounding errors in the sum of frame lengths
}
