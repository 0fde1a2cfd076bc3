/// <summary>Touches on the field and on the plates. Nobody hears them until it is built.</summary>
public partial class GameManager
{
    public void InputUpdate() { }

    /// <summary>While nobody chooses: plates only.</summary>
    public void OtherInputUpdate() { }

    public void EndTouchAction() { }

    /// <summary>The player may let the two of a place change.</summary>
    public bool IsUseBuddyCheck =>
        process is { selector: true } && BattleTutorialManager.instance.isCtrlMask(BattleTutorialManager.ControlMask.BuddyChange);

    public void SelectStandMotion(CharacterUnit unit) { }
}
