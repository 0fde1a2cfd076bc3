using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>The ladder of titles, which the player climbs by title points. Each belongs to a league; the first two are the academy's.</summary>
public partial class ExternalData
{
    /// <summary>Orders the titles into their leagues. One without a league isn't on the ladder.</summary>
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

    /// <summary>The title that takes most points; an empty one when none takes any.</summary>
    public RTPvPChampTitleData GetLeagueLastTitleData => leagueTitleDatas.MaxBy(title => title.titlePoint) is { titlePoint: > 0 } last ? last : new();

    public uint GetFirstTitleId(uint leagueId) => leagueLeagueTitles.GetValueOrDefault(leagueId)?.FirstOrDefault() ?? 0;

    public uint GetLastTitleId(uint leagueId) => leagueLeagueTitles.GetValueOrDefault(leagueId)?.LastOrDefault() ?? 0;

    /// <summary>The title that so many points reach.</summary>
    public uint GetLeagueTitleID(uint points) => leagueTitleDatas.TakeWhile(title => title.titlePoint <= points).LastOrDefault()?.titleId ?? 1;

    /// <summary>The points that lead out of the academy.</summary>
    public uint leaguePointsToEnter => GetLeagueNecessaryTitlePoint(LastAcademyTitle + 1);

    public bool IsAcademyLeague(uint titleId) => titleId <= LastAcademyTitle;

    public string GetLeagueLeagueText(uint titleId) => GetLeagueLeagueDataFromTitleId(titleId) is { } league ? GetLanguageData(league.leagueNameLangId) : "";

    public string GetLeagueTitleText(uint titleId) => GetLeagueTitleData(titleId) is { } title ? GetLanguageData(title.titleLangId) : "";

    public string GetLargeLeaguePlateSpriteName(uint leagueId) => GetLeagueLeagueDataFromLeagueId(leagueId)?.plateLSprite ?? "";

    public string GetSmallLeaguePlateSpriteName(uint leagueId) => GetLeagueLeagueDataFromLeagueId(leagueId)?.plateSSprite ?? "";

    public string GetLargeLeagueIconSpriteName(uint leagueId) => GetLeagueLeagueDataFromLeagueId(leagueId)?.iconLSprite ?? "";

    public string GetSmallLeagueIconSpriteName(uint leagueId) => GetLeagueLeagueDataFromLeagueId(leagueId)?.iconSSprite ?? "";

    // ---- steps on the ladder ------------------------------------------------------------------------------------

    /// <summary>The league so many steps away; the same when the steps lead off the ladder.</summary>
    public uint GetLeagueId(uint leagueId, int offset, bool isLoop)
    {
        var ids = GetLeagueLeagueIds();
        int at = ids.IndexOf(leagueId);
        if (at < 0) return leagueId;
        int to = isLoop ? ((at + offset) % ids.Count + ids.Count) % ids.Count : at + offset;
        return to >= 0 && to < ids.Count ? ids[to] : leagueId;
    }

    /// <summary>The title so many steps up, or one step down; the same when the steps lead off the ladder.</summary>
    /// <param name="isSameLeague">Or out of the title's league.</param>
    public uint GetTitleId(uint seasonId, uint titleId, int offset, bool isSameLeague)
    {
        int at = GetLeagueTitleIndex(titleId), to = at + Math.Max(offset, -1);
        if (at < 0 || to < 0 || to >= leagueTitleLeagues.Count) return titleId;
        for (int i = Math.Min(at, to); isSameLeague && i <= Math.Max(at, to); i++)
            if (leagueTitleLeagues.GetAt(i).Value != leagueTitleLeagues.GetAt(at).Value) return titleId;
        return leagueTitleLeagues.GetAt(to).Key;
    }

    /// <summary>The titles around one, as far as opponents are sought. In the preliminaries those with the last title stay among themselves.</summary>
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

    // ---- the title that leads into the final --------------------------------------------------------------------

    public uint GetPrelimTitleId(uint cycleId) =>
        GetLeagueCycleData(cycleId) is not { } cycle ? 0 : isJPResion ? cycle.prelimTitleId : cycle.prelimTitleId_Global;

    public uint GetPrelimTitlePt(uint cycleId) => GetLeagueNecessaryTitlePoint(GetPrelimTitleId(cycleId));

    // ---- the player on the ladder -------------------------------------------------------------------------------

    public uint selectedLeagueTitlePoint => selectedLeaguePlayerLeagueData?.title_pt ?? 0;

    public uint selectedLeagueTitleId => openLeagueTitleId;

    public uint selectedLeagueNextTitleId => GetTitleId(selectedSeasonId, selectedLeagueTitleId, 1, false);

    public uint selectedLeagueTitlePointToNextTitle =>
        Rest(GetLeagueNecessaryTitlePoint(selectedLeagueNextTitleId), GetLeagueNecessaryTitlePoint(selectedLeagueTitleId));

    public uint selectedLeagueRemainTitlePointToNextTitle => Rest(GetLeagueNecessaryTitlePoint(selectedLeagueNextTitleId), selectedLeagueTitlePoint);

    /// <summary>How much of the way to the next title is done, from 0 to 1.</summary>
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

    /// <summary>New lists, in the ladder's order.</summary>
    public List<uint> GetLeagueTitleIds() => [.. leagueTitleLeagues.Keys];

    public string GetPrelimTitleString(uint cycleId) => GetLeagueTitleText(GetPrelimTitleId(cycleId));
    public string GetPrelimLeagueString(uint cycleId) => GetLeagueLeagueText(GetPrelimTitleId(cycleId));
    public bool isExistSelectedLeagueTitleId => leagueTitleLeagues.ContainsKey(selectedLeagueTitleId);
    public string selectedLeagueLeagueText => GetLeagueLeagueText(selectedLeagueTitleId);
    public string selectedLeagueTitleText => GetLeagueTitleText(selectedLeagueTitleId);
}
