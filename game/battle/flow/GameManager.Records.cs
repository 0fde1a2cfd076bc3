using static GameConfig;

/// <summary>What a battle is remembered for.</summary>
public partial class GameManager
{
    private static ExternalData.SubMissionAchievementInfo Goals => ExternalData.instance.subMissionAchievementInfo;

    public void SetMaxDamage(int damage) => maxDamage = Math.Max(maxDamage, damage);

    // A condition that no goal of the mission asks for isn't counted.
    public void AddSubAchivement(int condition, int value) => Goals.AddAchievementValue((SubMissionConditionType)condition, value);

    public void SetSubAchivement(int condition, int value) => Goals.SetAchievementValue((SubMissionConditionType)condition, value);

    public void SetMaxSubAchivement(int condition, int value) => Goals.SetAchievementMaxValue((SubMissionConditionType)condition, value);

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
