using static RoomInfoDataKey;

/// <summary>Selects the rooms that a guest sees. Hosts and guests can both say how strong the other one should be.</summary>
public sealed class MultiMissionFilter
{
    public bool isPassRoomFull = true;
    /// <summary>0 means that there is no limit.</summary>
    public uint rankMin, rankMax, levelMin, levelMax;
    /// <summary>0 matches everything; for the type, -1 does.</summary>
    public int stageId, stageType = -1;
    public uint missionId;

    /// <summary>The player's limits in the format of a room's name.</summary>
    [Offered]
    public string GetFilterString() => $"{RankMin}{rankMin}{RankMax}{rankMax}{LevelMin}{levelMin}{LevelMax}{levelMax}";

    /// <summary>Returns the matching rooms in the order of the lobby.</summary>
    public List<RoomListing> GetFilteredRoomArray(IEnumerable<RoomListing> rooms, uint ownRank, uint ownLeaderLevel) => [.. rooms.Where(listing =>
    {
        if (isPassRoomFull && listing.isFull) return false;
        var room = MultiplayManager.GetRoomInfoData(listing);
        return (missionId == 0 || room.missionId == missionId) && (stageId == 0 || room.stageId == stageId)
            && (stageType == -1 || room.stageType == stageType) &&
            IsWithin(ownRank, ValueOf(listing, RankMin, 0), ValueOf(listing, RankMax, uint.MaxValue)) &&
            IsWithin(ownLeaderLevel, ValueOf(listing, LevelMin, 0), ValueOf(listing, LevelMax, uint.MaxValue)) &&
            (rankMin == 0 || rankMax == 0 || IsWithin(room.player_rank, rankMin, rankMax)) &&
            (levelMin == 0 || levelMax == 0 || IsWithin(room.chara_level, levelMin, levelMax));
    })];

    private static bool IsWithin(uint value, uint least, uint most) => value >= least && value <= most;

    private static uint ValueOf(RoomListing room, string key, uint otherwise) =>
        uint.TryParse(MultiplayManager.GetRoomInfoValue(room.name, key), out uint value) ? value : otherwise;

    /// <summary>Returns a range around a value. It doesn't go below 1.</summary>
    [Offered]
    public static (uint min, uint max) GetLimit(uint value, uint underRange, uint overRange) =>
        (value > underRange ? value - underRange : 1, overRange > uint.MaxValue - value ? uint.MaxValue : value + overRange);
}
