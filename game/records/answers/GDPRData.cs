namespace Net;

/// <summary>The consent pages and the time from which they apply.</summary>
public class GDPRData : ServerRecord
{
    public DateTime op_date;
    public string summary_url = "", optout_url = "";
    public OrderedDictionary<string, GDPRAgreementUrl> list = new();

    public bool IsValid(DateTime now) => now >= op_date;

    public GDPRAgreementUrl GetURLData(int id) => Find(id)?.Clone();

    public bool IsUpdate(int id, DateTime accessTime) => Find(id)?.IsUpdate(accessTime) == true;

    public GDPRData Clone()
    {
        var clone = (GDPRData)MemberwiseClone();
        clone.list = new(list.Select(entry => KeyValuePair.Create(entry.Key, entry.Value.Clone())));
        return clone;
    }

    private GDPRAgreementUrl Find(int id) => list.Values.FirstOrDefault(page => page.id == id);
}

public class GDPRAgreementUrl : ServerRecord
{
    public int id;
    public string url = "";
    public DateTime up_date;

    public bool IsUpdate(DateTime accessTime) => up_date != accessTime;

    public GDPRAgreementUrl Clone() => (GDPRAgreementUrl)MemberwiseClone();
}
