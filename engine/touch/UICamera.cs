namespace Engine;

/// <summary>Lets its object's camera take touches. Switched off, the camera draws on and what it shows can't be touched.</summary>
public class UICamera : Component
{
    internal static readonly List<UICamera> on = [];

    internal override void SwitchedOn() => on.Add(this);
    internal override void SwitchedOff() => on.Remove(this);
}
