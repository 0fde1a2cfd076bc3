public partial class CharacterUnit
{
    /// <summary>Runs off and is hidden at the end.</summary>
    public class ExitUnitData(CharacterUnit unit, Vector2 from, Vector2 to) : MoveUnitData(unit, from, to, false, Hide)
    {
        private static void Hide(CharacterUnit unit)
        {
            if (unit.controller != null) unit.controller.SetActive(false);
        }
    }
}
