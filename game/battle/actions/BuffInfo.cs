namespace GameBattle;

/// <summary>An enemy strengthens the enemies of up to three characters; 0 for none.</summary>
public sealed class BuffInfo(
    uint characterId0, uint characterId1, uint characterId2, int atkUpValue, int atkUpTurn, int protectValue, int protectTurn,
    int barrierValue, int barrierTurn) : DeedInfo
{
    private ResultUpdate resultUpdater;

    public override void Update()
    {
        if (!MoveUpdate() && resultUpdater.Update()) SetEnd();
    }

    protected override void Act() => resultUpdater = new(new[] { characterId0, characterId1, characterId2 }.Where(id => id != 0)
        .SelectMany(id => gm.BuffEmUnit(id, atkUpValue, atkUpTurn, protectValue, protectTurn, barrierValue, barrierTurn)).ToList());
}
