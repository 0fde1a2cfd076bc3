/// <summary>The name of a character, which is the same in all forms.</summary>
[Offered]
public class UnitCharaNameData
{
    public uint charaNameId;
    public string charaNameLangID = "_";

    public UnitCharaNameData Clone() => (UnitCharaNameData)MemberwiseClone();
}
