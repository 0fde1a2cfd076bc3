/// <summary>A league: a group of titles, with its maps and its look.</summary>
public class RTPvPChampLeagueListData
{
    public uint leagueId;
    public string leagueName = "", leagueNameLangId = "", detailLangId = "";
    /// <summary>The number of losses in a row after which the player gets a computer opponent. Below 0, this never happens.</summary>
    public int losingStreak = -1;
    /// <summary>Map numbers from 1, separated by commas.</summary>
    public string mapList = "";
    public string plateSSprite = "", plateLSprite = "", iconSSprite = "", iconLSprite = "";
    public LeagueListColor colorGradationTop = new(), colorGradationBottom = new();

    public RTPvPChampLeagueListData Clone() => (RTPvPChampLeagueListData)MemberwiseClone();
}

public class LeagueListColor
{
    public int r = 255, g = 255, b = 255;

    public Color ToColor() => new(r / 255f, g / 255f, b / 255f);
}
