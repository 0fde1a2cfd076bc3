/// <summary>What a character is called in all of his forms.</summary>
[Offered]
public class UnitCharaNameData
{
    public uint charaNameId;
    public string charaNameLangID = "_";

    public UnitCharaNameData Clone() => (UnitCharaNameData)MemberwiseClone();
}
