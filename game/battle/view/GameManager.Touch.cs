/// <summary>Touches on the field and on the plates. Nobody hears them until it is built.</summary>
public partial class GameManager
{
    public void InputUpdate() { }

    /// <summary>While nobody chooses: plates only.</summary>
    public void OtherInputUpdate() { }

    public void EndTouchAction() { }

    public void SelectStandMotion(CharacterUnit unit) { }
}
