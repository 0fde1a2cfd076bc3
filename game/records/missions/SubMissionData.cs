/// <summary>The progress towards a goal of the selected mission.</summary>
public class SubMissionData
{
    public uint id;
    public string name = "";
    public bool clear;
}
