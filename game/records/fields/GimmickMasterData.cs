/// <summary>How a kind of gimmick presents itself.</summary>
public class GimmickData
{
    public bool enabled = true;
    /// <summary>A <see cref="Gimmick.Type"/>.</summary>
    public int typeId;
    public int imageId = 1;
    public string titleLangId = "_", textLangId = "_";

    public GimmickData Clone() => (GimmickData)MemberwiseClone();
}
