/// <summary>A picture that players can send each other during a co-op battle.</summary>
public class MultiStampData
{
    public int enabled = 1;
    public int id;
    public int category;
    /// <summary>The id of the picture in the stamps' atlas; 0 means none.</summary>
    public int imageId;
    public int sortNo;
    public string languageId = "";
    /// <summary>The lowest player rank that can send it.</summary>
    public int startRank = 20;

    public bool isEnable => enabled == 1;

    public MultiStampData Clone() => (MultiStampData)MemberwiseClone();
}
