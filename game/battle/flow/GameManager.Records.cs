using static GameConfig;

/// <summary>The battle's records and the mission's goals.</summary>
public partial class GameManager
{
    private static ExternalData.SubMissionAchievementInfo Goals => ExternalData.instance.subMissionAchievementInfo;

    public void SetMaxDamage(int damage) => maxDamage = Math.Max(maxDamage, damage);

    // Conditions that aren't a goal of the mission aren't counted.
    public void AddSubAchivement(int condition, int value) => Goals.AddAchievementValue((SubMissionConditionType)condition, value);

    public void SetSubAchivement(int condition, int value) => Goals.SetAchievementValue((SubMissionConditionType)condition, value);

    public void SetMaxSubAchivement(int condition, int value) => Goals.SetAchievementMaxValue((SubMissionConditionType)condition, value);

    /// <summary>Called when a result has been applied to a unit.</summary>
    public void ReportUnit(CharacterUnit unit) => process?.Report(unit.computeResult);

    /// <summary>Queues an action. All queued actions run together once nothing blocks them.</summary>
    public void SetSyncAction(Action action)
    {
        if (action != null) syncActions.Add(action);
    }

    /// <summary>Blocks the queued actions while the function returns true.</summary>
    public void SetSyncStopper(Func<bool> stopper)
    {
        if (stopper != null) syncStopper.Add(stopper);
    }
}
