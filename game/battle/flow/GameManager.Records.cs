/// <summary>What a battle is remembered for.</summary>
public partial class GameManager
{
    public void SetMaxDamage(int damage) => maxDamage = Math.Max(maxDamage, damage);

    public void AddSubAchivement(int condition, int value) { }

    public void SetSubAchivement(int condition, int value) { }

    public void SetMaxSubAchivement(int condition, int value) { }

    /// <summary>A unit has taken a result.</summary>
    public void ReportUnit(CharacterUnit unit) => process?.Report(unit.computeResult);

    /// <summary>Runs together with others once nothing holds them back.</summary>
    public void SetSyncAction(Action action)
    {
        if (action != null) syncActions.Add(action);
    }

    /// <summary>Holds them back while it answers true.</summary>
    public void SetSyncStopper(Func<bool> stopper)
    {
        if (stopper != null) syncStopper.Add(stopper);
    }
}
