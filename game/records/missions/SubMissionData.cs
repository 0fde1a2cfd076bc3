/// <summary>One sub-mission's progress, as the selected mission carries it.</summary>
public class SubMissionData
{
    public uint id;
    public string name = "";
    public bool clear;
}
