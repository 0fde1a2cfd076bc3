namespace GameBattle;

/// <summary>An enemy strengthens others of certain characters. Ends at once until it is built.</summary>
public partial class BuffInfo(
    uint characterId0, uint characterId1, uint characterId2, int atkUpValue, int atkUpTurn, int protectValue, int protectTurn,
    int barrierValue, int barrierTurn) : ActionManager.ActionInfo
{
    public readonly uint characterId0 = characterId0, characterId1 = characterId1, characterId2 = characterId2;
    public readonly int atkUpValue = atkUpValue, atkUpTurn = atkUpTurn;
    public readonly int protectValue = protectValue, protectTurn = protectTurn;
    public readonly int barrierValue = barrierValue, barrierTurn = barrierTurn;

    public override bool Start() => false;

    public override void Update() => SetEnd();
}
