/// <summary>Keeps units apart, and lets them come and go. They stand where they are until it is built.</summary>
public partial class GameManager
{
    public void AddPushUnit(CharacterUnit unit)
    {
        if (!unit.isBossParts) pushUnits.Enqueue(unit);
    }

    public void PushCharacterUpdate() => pushUnits.Clear();

    /// <summary>Everybody glides to where he stands.</summary>
    public void ViewMapSetCharacter()
    {
        foreach (var unit in GetAliveAllUnits()) unit.UpdatePushPoint();
    }

    /// <summary>The first map begins: everybody tells what he has.</summary>
    public void StartUpStatus()
    {
        foreach (var unit in GetMyUnits())
        {
            unit.CreateBuddyStatus();
            unit.StartUpBuffEffect();
        }
    }

    public void MoveInUnit(CharacterUnit unit) { }

    public void ExitUnit() { }

    /// <summary>How far a unit gets on its way to a point.</summary>
    public Vector2 MoveAreaPoint(CharacterUnit unit, Vector2 point) => PositionToInMapArea(point);
}
