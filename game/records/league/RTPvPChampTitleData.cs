/// <summary>A title of the league's ladder. A league id of 0 keeps it off the ladder.</summary>
public class RTPvPChampTitleData
{
    public uint titleId;
    public string title = "", titleLangId = "", detailLangId = "";
    public uint leagueId;
    /// <summary>Reaching so many points earns it.</summary>
    public uint titlePoint;

    public RTPvPChampTitleData Clone() => (RTPvPChampTitleData)MemberwiseClone();
}
