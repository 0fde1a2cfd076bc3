/// <summary>A picture that players send each other in a shared battle.</summary>
public class MultiStampData
{
    public int enabled = 1;
    public int id;
    public int category;
    /// <summary>The picture in the stamps' atlas; 0 is none.</summary>
    public int imageId;
    public int sortNo;
    public string languageId = "";
    /// <summary>The lowest player rank that may send it.</summary>
    public int startRank = 20;

    public bool isEnable => enabled == 1;

    public MultiStampData Clone() => (MultiStampData)MemberwiseClone();
}
