/// <summary>An illustrated explanation: on which pages it opens, how often and for whom, and the texts that it shows.</summary>
public partial class DescriptionDisplayData
{
    public enum Country { All, JapanOnly, GlobalOnly }

    public enum DayLimitMode { None, One, Two, Three, Four, Five, Six, Seven, DayOfWeek, Max }

    public enum SubState
    {
        None, LeaguePracticeVictory, LeagueRankLimited, LeagueTitle, LeagueSeasonType, LeagueFinalStatus, LeagueSpecialRule, Single,
        LeagueCompleteS10, RookieJewelShop, LeagueExhibitionCPUBattle, EvolveType, Max,
    }

    public enum DialogMode { Transit, Arrange, RTPvPChamp_Transit, RTPvPChamp_Arrange }

    /// <summary>Higher ids are for developers.</summary>
    public const int debugDataPrefixId = 100000;

    public bool enabled = true;
    public int id;
    public int country, count = 1;
    public int dayLimit, dayofweek;
    public string appVersion = "1.0.0";
    /// <summary>A <see cref="SubState"/>: a further condition on the player.</summary>
    public int subState;
    public int minRank, maxRank, minTitle, maxTitle;
    public int evolveType;
    public DescriptionDisplayPageData pageData = new();
    public List<DescriptionDisplayTextData> textData = [];
    /// <summary>Explanations that count as shown together with this one.</summary>
    public List<int> withReadedIds = [];
    public DialogMode dialogMode;
    public int sortNo;

    public bool isDebugData => id > debugDataPrefixId;

    public bool isTransitMode(TransitMode mode) => pageData.isTransitMode(mode);

    public bool IsRankLimited(uint playerRank) => minRank <= playerRank && playerRank <= maxRank;

    public bool IsTitleLimited(uint titleId) => minTitle <= titleId && titleId <= maxTitle;

    public static int Compare(DescriptionDisplayData a, DescriptionDisplayData b) =>
        a.sortNo != b.sortNo ? a.sortNo.CompareTo(b.sortNo) : CompareId(a, b);

    public static int CompareId(DescriptionDisplayData a, DescriptionDisplayData b) => a.id.CompareTo(b.id);

    public DescriptionDisplayData Clone()
    {
        var clone = (DescriptionDisplayData)MemberwiseClone();
        clone.pageData = pageData.Clone();
        clone.textData = textData.Select(text => text.Clone()).ToList();
        clone.withReadedIds = [.. withReadedIds];
        return clone;
    }
}

public class DescriptionDisplayPageData
{
    public List<TransitMode> transitModeList = [];

    public static DescriptionDisplayPageData Create(params TransitMode[] modes) => new() { transitModeList = [.. modes] };

    public bool isTransitMode(TransitMode mode) => transitModeList.Contains(mode);

    public DescriptionDisplayPageData Clone() => Create([.. transitModeList]);
}

public class DescriptionDisplayTextData(string titleLangId, string textLangId)
{
    public string titleLangId = titleLangId, textLangId = textLangId;

    public DescriptionDisplayTextData() : this("", "") { }

    public DescriptionDisplayTextData Clone() => (DescriptionDisplayTextData)MemberwiseClone();
}
