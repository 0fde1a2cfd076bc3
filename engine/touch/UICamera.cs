namespace Engine;

/// <summary>Lets the player touch what the object's camera shows. If disabled, the camera still draws.</summary>
public class UICamera : Component
{
    internal static readonly List<UICamera> on = [];

    internal override void SwitchedOn() => on.Add(this);
    internal override void SwitchedOff() => on.Remove(this);
}
