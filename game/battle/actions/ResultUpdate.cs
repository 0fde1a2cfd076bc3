namespace GameBattle;

/// <summary>Shows what an action has given to units: first the good effects, then the bad ones.</summary>
public class ResultUpdate(IReadOnlyList<CharacterUnit> units)
{
    public enum ResultPhase { Start, StatusUp, StatusDown, End }

    private ResultPhase phase;

    private IEnumerable<CharacterUnit> alive => units.Where(unit => unit != null && unit.isAlive);

    /// <summary>Called every frame. Returns true at the end.</summary>
    public bool Update()
    {
        if (phase == ResultPhase.Start)
        {
            foreach (var unit in alive) unit.CreateStatusUp();
            phase = ResultPhase.StatusUp;
        }
        else if (phase == ResultPhase.StatusUp && alive.All(unit => unit.IsFinishedStatusUp()))
        {
            foreach (var unit in units)
            {
                if (unit == null) continue;
                if (unit.isAlive) unit.CreateStatusDown();
                else unit.LineBackTest();
            }
            phase = ResultPhase.StatusDown;
        }
        else if (phase == ResultPhase.StatusDown && alive.All(unit => unit.IsFinishedStatusDown())) phase = ResultPhase.End;
        return phase == ResultPhase.End;
    }
}
