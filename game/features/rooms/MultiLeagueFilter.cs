using static ExternalData;

/// <summary>Finds the league rooms that a player may enter: those of the same season whose host has a similar title.</summary>
public partial class MultiLeagueFilter
{
    public const int RoomInfoListMaxLength = 1000;

    private uint checkSeasonID;
    private List<uint> checkTitleIds = [];
    private int searchStartNumber;

    /// <summary>Whether no filter has been set yet.</summary>
    public bool isInitialized => checkTitleIds.Count == 0;

    /// <summary>Whether there is a range of titles. Otherwise only the player's own title fits.</summary>
    public bool isSearch { get; private set; }
    public bool isCpu { get; private set; }
    public bool isCPUBattleCountPlay { get; private set; }
    public bool isCPUTimeOut { get; private set; }
    /// <summary>Whether the search already covers the widest range of titles.</summary>
    public bool isFinished { get; private set; }

    public void Initialize() => (checkSeasonID, checkTitleIds) = (0, []);

    /// <param name="roomCount">The number of rooms that the player has opened without finding an opponent. Each one widens the search.</param>
    public void SetFilter(LeagueTeam team, int roomCount, bool isExpanded, bool isForcedCpu)
    {
        var ed = ExternalData.instance;
        var told = ed.getRtPvPChampMatchingData(team.titleId, Math.Max(-team.winningStreak, 0), ed.getTeamTrendPoint);
        var ranges = told.isCpuBattle ? told.matchingRangeList_3 : isExpanded ? told.matchingRangeList_2 : told.matchingRangeList_1;
        isSearch = ranges.Count > 0;
        var range = isSearch ? ranges[Math.Min(roomCount, ranges.Count - 1)] : new(0, 0);
        (isFinished, isCPUTimeOut, isCPUBattleCountPlay) = (roomCount >= ranges.Count, told.isTimeOut, told.isCpuBattleCountPlay);
        isCpu = isForcedCpu || told.isCpuBattle;
        checkSeasonID = team.seasonId;
        checkTitleIds = ed.GetTitleIds(ed.selectedSeasonId, team.titleId, range.min, range.max, false);
    }

    /// <summary>Returns the open room whose host has the closest title, and among those the closest team strength. Returns null if there is none.</summary>
    public RoomListing FindRoom(IReadOnlyCollection<RoomListing> rooms, uint titleId, int trendPoint)
    {
        if (searchStartNumber >= rooms.Count) searchStartNumber = 0;
        var fitting = GetFilteredRoomList(rooms, searchStartNumber);
        searchStartNumber += RoomInfoListMaxLength;
        if (fitting.Count == 0) return null;
        var ed = ExternalData.instance;
        int own = ed.GetLeagueTitleIndex(titleId);
        var nearest = fitting.OrderBy(room => Math.Abs(ed.GetLeagueTitleIndex(room.titleId) - own))
            .ThenBy(room => Math.Abs(room.trendPoint - trendPoint)).First();
        return rooms.First(room => room.name == nearest.roomName);
    }

    /// <summary>The strongest teams come first. Large lobbies are searched in several parts.</summary>
    public List<RoomInfoDataLeague> GetFilteredRoomList(IReadOnlyCollection<RoomListing> rooms, int start)
    {
        var fitting = rooms.Skip(start).Concat(rooms.Take(start)).Where(static room => room.isVisible && !room.isFull)
            .Select(MultiplayManager.GetRoomInfoDataLeague)
            .Where(room => room.seasonId == checkSeasonID && checkTitleIds.Contains(room.titleId)).Take(RoomInfoListMaxLength).Where(MayMeet);
        return [.. fitting.OrderByDescending(static room => room.trendPoint)];
    }

    /// <summary>Leaves out recent opponents, except at the last title of the preliminaries, where there are few others.</summary>
    private static bool MayMeet(RoomInfoDataLeague room)
    {
        var ed = ExternalData.instance;
        return IsOpponentPlayerMatchingTime(room.player_id) || room.titleId == ed.selectedLeagueLastTitleId
            && ed.selectedSeasonType == RTPvPChampSeasonData.SeasonType.Prelim;
    }
}
