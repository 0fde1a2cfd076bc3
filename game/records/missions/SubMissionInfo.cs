/// <summary>An extra goal of a mission with its own reward.</summary>
public class SubMissionInfo
{
    public int id;
    public string name = "_", langSubMissionNameId = "_";
    /// <summary>A <see cref="GameConfig.SubMissionConditionType"/>.</summary>
    public int state;
    /// <summary>Entry i stands for the value i + 1.</summary>
    public bool[] limited = new bool[300];
    /// <summary>A <see cref="GameConfig.SubMissionSignType"/>.</summary>
    public int sign;
    public int value;
    public SubMissionReward subMissionReward = new();

    public SubMissionInfo Clone()
    {
        var clone = (SubMissionInfo)MemberwiseClone();
        clone.limited = [.. limited];
        clone.subMissionReward = subMissionReward.Clone();
        return clone;
    }
}
