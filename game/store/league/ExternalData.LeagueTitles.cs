using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>The titles, which players reach by title points, in ascending order. Each belongs to a league. The first two belong to the academy.</summary>
public partial class ExternalData
{
    /// <summary>Assigns the titles to their leagues. Titles without a league are ignored.</summary>
    public void SetLeagueData()
    {
        var ladder = leagueTitleDatas.DistinctBy(title => title.titleId).Where(title => title.leagueId != 0).OrderBy(title => title.titleId).ToList();
        leagueTitleLeagues = ResourceManager.Index(ladder, title => title.titleId, title => title.leagueId);
        leagueLeagueTitles = ResourceManager.Index(
            ladder.GroupBy(title => title.leagueId), league => league.Key, league => league.Select(title => title.titleId).ToList());
    }

    public OrderedDictionary<uint, List<uint>> GetLeagueLeagueTitles => leagueLeagueTitles;

    public List<uint> GetLeagueLeagueIds() => [.. leagueLeagueTitles.Keys];

    // ---- one title or league ------------------------------------------------------------------------------------

    public RTPvPChampTitleData GetLeagueTitleData(uint titleId) => leagueTitleDatas.Find(title => title.titleId == titleId);

    public uint GetLeagueNecessaryTitlePoint(uint titleId) => GetLeagueTitleData(titleId)?.titlePoint ?? 0;

    public uint GetLeagueId(uint titleId) => GetLeagueTitleData(titleId)?.leagueId ?? 0;

    public RTPvPChampLeagueListData GetLeagueLeagueDataFromLeagueId(uint leagueId) => leagueLeagueDatas.Find(league => league.leagueId == leagueId);

    public RTPvPChampLeagueListData GetLeagueLeagueDataFromTitleId(uint titleId) =>
        GetLeagueTitleData(titleId) is { } title ? GetLeagueLeagueDataFromLeagueId(title.leagueId) : null;

    public int GetLeagueTitleIndex(uint titleId) => leagueTitleLeagues.IndexOf(titleId);

    /// <summary>The title that needs the most points. If no title needs any, it is empty.</summary>
    public RTPvPChampTitleData GetLeagueLastTitleData => leagueTitleDatas.MaxBy(title => title.titlePoint) is { titlePoint: > 0 } last ? last : new();

    public uint GetFirstTitleId(uint leagueId) => leagueLeagueTitles.GetValueOrDefault(leagueId)?.FirstOrDefault() ?? 0;

    public uint GetLastTitleId(uint leagueId) => leagueLeagueTitles.GetValueOrDefault(leagueId)?.LastOrDefault() ?? 0;

    /// <summary>Returns the title that is reached with this number of points.</summary>
    public uint GetLeagueTitleID(uint points) => leagueTitleDatas.TakeWhile(title => title.titlePoint <= points).LastOrDefault()?.titleId ?? 1;

    /// <summary>The number of points at which a player leaves the academy.</summary>
    public uint leaguePointsToEnter => GetLeagueNecessaryTitlePoint(LastAcademyTitle + 1);

    public bool IsAcademyLeague(uint titleId) => titleId <= LastAcademyTitle;

    public string GetLeagueLeagueText(uint titleId) => GetLeagueLeagueDataFromTitleId(titleId) is { } league ? GetLanguageData(league.leagueNameLangId) : "";

    public string GetLeagueTitleText(uint titleId) => GetLeagueTitleData(titleId) is { } title ? GetLanguageData(title.titleLangId) : "";

    public string GetLargeLeaguePlateSpriteName(uint leagueId) => GetLeagueLeagueDataFromLeagueId(leagueId)?.plateLSprite ?? "";

    public string GetSmallLeaguePlateSpriteName(uint leagueId) => GetLeagueLeagueDataFromLeagueId(leagueId)?.plateSSprite ?? "";

    public string GetLargeLeagueIconSpriteName(uint leagueId) => GetLeagueLeagueDataFromLeagueId(leagueId)?.iconLSprite ?? "";

    public string GetSmallLeagueIconSpriteName(uint leagueId) => GetLeagueLeagueDataFromLeagueId(leagueId)?.iconSSprite ?? "";

    // ---- higher and lower titles --------------------------------------------------------------------------------

    /// <summary>Returns the league at the given distance. If there is none, returns the same league.</summary>
    public uint GetLeagueId(uint leagueId, int offset, bool isLoop)
    {
        var ids = GetLeagueLeagueIds();
        int at = ids.IndexOf(leagueId);
        if (at < 0) return leagueId;
        int to = isLoop ? ((at + offset) % ids.Count + ids.Count) % ids.Count : at + offset;
        return to >= 0 && to < ids.Count ? ids[to] : leagueId;
    }

    /// <summary>Returns the title that is the given number of steps higher, or one step lower. If there is none, returns the same title.</summary>
    /// <param name="isSameLeague">Whether the result has to belong to the same league.</param>
    public uint GetTitleId(uint seasonId, uint titleId, int offset, bool isSameLeague)
    {
        int at = GetLeagueTitleIndex(titleId), to = at + Math.Max(offset, -1);
        if (at < 0 || to < 0 || to >= leagueTitleLeagues.Count) return titleId;
        for (int i = Math.Min(at, to); isSameLeague && i <= Math.Max(at, to); i++)
            if (leagueTitleLeagues.GetAt(i).Value != leagueTitleLeagues.GetAt(at).Value) return titleId;
        return leagueTitleLeagues.GetAt(to).Key;
    }

    /// <summary>Returns the titles among which opponents are searched. In the preliminaries, players with the highest title only meet each other.</summary>
    public List<uint> GetTitleIds(uint seasonId, uint titleId, int lowerRange, int upperRange, bool isSameLeague)
    {
        var ids = new List<uint> { titleId };
        bool isPrelim = selectedSeasonType == SeasonType.Prelim;
        if (isPrelim && IsLastLeagueTitleData(titleId)) return ids;
        for (uint last = titleId; lowerRange < 0 && Add(GetTitleId(seasonId, last, -1, isSameLeague)); lowerRange++) last = ids[^1];
        for (uint last = titleId; upperRange > 0; upperRange--, last = ids[^1])
        {
            uint next = GetTitleId(seasonId, last, 1, isSameLeague);
            if (isPrelim && IsLastLeagueTitleData(next) || !Add(next)) break;
        }
        ids.Sort();
        return ids;

        bool Add(uint id)
        {
            if (ids.Contains(id)) return false;
            ids.Add(id);
            return true;
        }
    }

    // ---- the title that qualifies for the final -----------------------------------------------------------------

    public uint GetPrelimTitleId(uint cycleId) =>
        GetLeagueCycleData(cycleId) is not { } cycle ? 0 : isJPResion ? cycle.prelimTitleId : cycle.prelimTitleId_Global;

    public uint GetPrelimTitlePt(uint cycleId) => GetLeagueNecessaryTitlePoint(GetPrelimTitleId(cycleId));

    // ---- the player's title -------------------------------------------------------------------------------------

    public uint selectedLeagueTitlePoint => selectedLeaguePlayerLeagueData?.title_pt ?? 0;

    public uint selectedLeagueTitleId => openLeagueTitleId;

    public uint selectedLeagueNextTitleId => GetTitleId(selectedSeasonId, selectedLeagueTitleId, 1, false);

    public uint selectedLeagueTitlePointToNextTitle =>
        Rest(GetLeagueNecessaryTitlePoint(selectedLeagueNextTitleId), GetLeagueNecessaryTitlePoint(selectedLeagueTitleId));

    public uint selectedLeagueRemainTitlePointToNextTitle => Rest(GetLeagueNecessaryTitlePoint(selectedLeagueNextTitleId), selectedLeagueTitlePoint);

    /// <summary>The progress towards the next title, from 0 to 1.</summary>
    public float selectedLeaguePercentageToNextTitle
    {
        get
        {
            uint way = selectedLeagueTitlePointToNextTitle;
            return way == 0 ? 0 : Math.Min(1, Rest(selectedLeagueTitlePoint, GetLeagueNecessaryTitlePoint(selectedLeagueTitleId)) / (float)way);
        }
    }

    public uint selectedLeagueLastTitleId => leagueTitleLeagues.Count == 0 ? 0 : leagueTitleLeagues.GetAt(leagueTitleLeagues.Count - 1).Key;

    public uint selectedLeagueLeagueId => GetLeagueId(selectedLeagueTitleId);
}

[Offered]
public partial class ExternalData
{
    public bool IsCompletePrelimTitle(uint cycleId) =>
        GetLeagueCycleData(cycleId) != null && GetPlayerLeagueData(cycleId) is { } player && player.title_id >= GetPrelimTitleId(cycleId);

    public List<RTPvPChampLeagueListData> GetLeagueLeagueDatas => leagueLeagueDatas;
    public List<RTPvPChampTitleData> GetLeagueTitleDatas => leagueTitleDatas;
    public OrderedDictionary<uint, uint> GetLeagueTitleLeagues => leagueTitleLeagues;

    /// <summary>Returns a new list, in ascending order.</summary>
    public List<uint> GetLeagueTitleIds() => [.. leagueTitleLeagues.Keys];

    public string GetPrelimTitleString(uint cycleId) => GetLeagueTitleText(GetPrelimTitleId(cycleId));
    public string GetPrelimLeagueString(uint cycleId) => GetLeagueLeagueText(GetPrelimTitleId(cycleId));
    public bool isExistSelectedLeagueTitleId => leagueTitleLeagues.ContainsKey(selectedLeagueTitleId);
    public string selectedLeagueLeagueText => GetLeagueLeagueText(selectedLeagueTitleId);
    public string selectedLeagueTitleText => GetLeagueTitleText(selectedLeagueTitleId);
}
