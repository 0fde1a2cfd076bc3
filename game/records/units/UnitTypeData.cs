/// <summary>An affiliation of characters, shown as an icon and used by list filters.</summary>
public class UnitTypeData
{
    public uint id;
    public string typeName = "_", typeNameLangID = "_", typeSpriteName = "_";
    public uint sortNo = 1;
    public bool enabled = true;
    public string charaTypeName = "_";
    /// <summary>A new version of the list filters switches this type on again.</summary>
    public bool isRevcover;

    public UnitTypeData Clone() => (UnitTypeData)MemberwiseClone();
}
