/// <summary>A voice that says the game's title, for players of one region.</summary>
public class TitleCallListData
{
    public int id = 1;
    public string dataName = "";
    /// <summary>The voice's cue.</summary>
    public string fileName = "";
    public int regionId = 1;

    public TitleCallListData Clone() => (TitleCallListData)MemberwiseClone();
}
