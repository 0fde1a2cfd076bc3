/// <summary>The picture and the texts of a kind of field effect.</summary>
public class GimmickData
{
    public bool enabled = true;
    /// <summary>A <see cref="Gimmick.Type"/>.</summary>
    public int typeId;
    public int imageId = 1;
    public string titleLangId = "_", textLangId = "_";

    public GimmickData Clone() => (GimmickData)MemberwiseClone();
}
