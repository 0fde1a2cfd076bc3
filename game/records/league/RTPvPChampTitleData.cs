/// <summary>A title of the league. Titles with a league id of 0 aren't on the ladder.</summary>
public class RTPvPChampTitleData
{
    public uint titleId;
    public string title = "", titleLangId = "", detailLangId = "";
    public uint leagueId;
    /// <summary>The title points with which players earn it.</summary>
    public uint titlePoint;

    public RTPvPChampTitleData Clone() => (RTPvPChampTitleData)MemberwiseClone();
}
