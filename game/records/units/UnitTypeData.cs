/// <summary>A company: a group to which characters belong. It has an icon, and lists can be filtered by it.</summary>
public class UnitTypeData
{
    public uint id;
    public string typeName = "_", typeNameLangID = "_", typeSpriteName = "_";
    public uint sortNo = 1;
    public bool enabled = true;
    public string charaTypeName = "_";
    /// <summary>Whether a new version of the list filters switches this type on again.</summary>
    public bool isRevcover;

    public UnitTypeData Clone() => (UnitTypeData)MemberwiseClone();
}
