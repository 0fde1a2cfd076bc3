using static BattleInfoConnecter;

/// <summary>The battle's steps of a frame, and the way of each move. Stands still until it is built.</summary>
public partial class GameManager
{
    /// <summary>A whole frame; what drives a battle without a screen calls it too.</summary>
    public void Step() { }

    /// <summary>Every move takes this way, and comes back as if another player had made it.</summary>
    public void SendInfo(ConnectInfo info) => connecter.SendInfo(info);

    public void SendNext() => connecter.SendNext();

    public void AddUnitAction(CharacterUnit.IUnitData action) => unitAction.Add(action);

    public void AddMoveUnit(CharacterUnit.MoveUnitData move) => moveUnits.Enqueue(move);
}
