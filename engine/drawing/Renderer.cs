namespace Engine;

/// <summary>A component that draws something.</summary>
public abstract class Renderer : Component
{
    internal static readonly Roster<Renderer> on = new();

    public int sortingOrder;

    internal override void SwitchedOn() => on.Add(this);
    internal override void SwitchedOff() => on.Remove(this);

    /// <summary>Adds batches to the list. Called once for each camera that draws the object's layer.</summary>
    protected internal abstract void Draw(DrawList list);
}
