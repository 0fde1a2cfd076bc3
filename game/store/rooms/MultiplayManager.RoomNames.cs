using System.Globalization;
using System.Text;
using Net;
using static RoomInfoDataKey;

/// <summary>The keys of the values in a room's name. A value ends where the next key begins.</summary>
public static class RoomInfoDataKey
{
    public const string PlayerId = "_u", PlayerRank = "_r", CharaId = "_c", CharaLevel = "_l", ExLimitCount = "_e", CharaSkillLevel = "_csl", CharaLuck = "_cl",
        CharaAbility = "_ca", CharaPlus_s = "_cps", CharaPlus_a = "_cpa", CharaPlus_d = "_cpd", CharaPlus_sp = "_cpsp", StageId = "_s", StageType = "_t",
        MissionId = "_m", FrameId = "_fi", TrendPoint = "_tp", Grade = "_g", SeasonId = "_ss", PlayerLeague = "_pl", PlayerTitle = "_pt", PlayerWinning = "_pw",
        TotalLevel = "_o", CreateCount = "_pc", FriendBattleId = "_fb", RankMin = "_n", RankMax = "_x", LevelMin = "_i", LevelMax = "_a";
}

/// <summary>
/// Encodes a room's data in its name, since a lobby shows little else to players who search. One key may be the beginning of another. The first match is used,
/// so the order of the keys matters.
/// </summary>
public partial class MultiplayManager
{
    public const string ROOM_NAME_PREFIX = "Rm", ROOM_NAME_DELIMITER = "_", DEFAULT_LOBBY_PREFIX = "_", LEAGUE_LOBBY_PREFIX = "_RP",
        LEAGUE_FRIEND_LOBBY_PREFIX = "_FB",
        LEAGUE_FRIEND_REMATCH_LOBBY_PREFIX = "_FR", LEAGUE_FRIEND_LOBBY_ID = "0000";

    private string NameOf(uint rank, CharaData leader, int stageId, int stageType, uint missionId, uint frameId, int trendPoint, ushort grade) => Name(
        (PlayerId, Client.UserId), (PlayerRank, rank), (CharaId, leader.chara_id), (CharaLevel, leader.chara_level), (ExLimitCount, leader.exlimit_count),
        (CharaSkillLevel, leader.skill_level), (CharaLuck, leader.luck), (CharaAbility, leader.ability_count), (CharaPlus_s, leader.plus_s),
        (CharaPlus_a, leader.plus_a), (CharaPlus_d, leader.plus_d), (CharaPlus_sp, leader.plus_sp), (StageId, stageId), (StageType, stageType),
        (MissionId, missionId), (FrameId, frameId), (TrendPoint, trendPoint), (Grade, grade)) + Ending;

    private string NameOfLeague(
        uint rank, uint seasonId, uint league, uint title, int winning, uint charaID, uint charaLevel, ushort exLimitCount, uint totalLevel, int trendPoint, ushort grade) =>
        Name((SeasonId, seasonId), (PlayerId, Client.UserId), (PlayerRank, rank), (PlayerLeague, league), (PlayerTitle, title), (PlayerWinning, winning),
            (CharaId, charaID), (CharaLevel, charaLevel), (ExLimitCount, exLimitCount), (TotalLevel, totalLevel), (CreateCount, CreateRoomCount),
            (TrendPoint, trendPoint), (Grade, grade)) + Ending;

    private string NameOfFriendBattle(
        uint rank, uint league, uint title, uint charaID, uint charaLevel, ushort exLimitCount, string roomID, int trendPoint, ushort grade) =>
        Name((PlayerId, Client.UserId), (PlayerRank, rank), (PlayerLeague, league), (PlayerTitle, title), (CharaId, charaID), (CharaLevel, charaLevel),
            (ExLimitCount, exLimitCount), (FriendBattleId, roomID), (TrendPoint, trendPoint), (Grade, grade));

    /// <summary>Gives consecutive rooms of the same player different names.</summary>
    private static string Ending => $"{(uint)MultiplayClient.now % 100}";

    private static string Name(params ReadOnlySpan<(string key, object value)> fields)
    {
        var name = new StringBuilder(ROOM_NAME_PREFIX);
        foreach (var (key, value) in fields) name.Append(CultureInfo.InvariantCulture, $"{key}{value}");
        return name.Append(ROOM_NAME_DELIMITER).ToString();
    }

    // ---- reading -------------------------------------------------------------------------------------------------

    /// <summary>Returns an empty text if the name doesn't contain the key.</summary>
    public static string GetRoomInfoValue(string name, string key)
    {
        int start = name.IndexOf(key, StringComparison.Ordinal);
        if (start < 0) return "";
        start += key.Length;
        int end = name.IndexOf(ROOM_NAME_DELIMITER, start, StringComparison.Ordinal);
        return end < 0 ? name[start..] : name[start..end];
    }

    private static T Value<T>(string name, string key, T otherwise = default) where T : ISpanParsable<T> =>
        T.TryParse(GetRoomInfoValue(name, key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static void GetRoomInfoDataFromName(string roomName, RoomInfoData infoData)
    {
        infoData.player_id = Value<ulong>(roomName, PlayerId);
        infoData.player_rank = Value(roomName, PlayerRank, 1u);
        infoData.chara_id = Value(roomName, CharaId, 1u);
        infoData.chara_level = Value(roomName, CharaLevel, 1u);
        infoData.exlimit_count = Value<ushort>(roomName, ExLimitCount);
        infoData.skill_level = Value<uint>(roomName, CharaSkillLevel);
        infoData.luck = Value<uint>(roomName, CharaLuck);
        infoData.ability_count = Value<uint>(roomName, CharaAbility);
        infoData.plus_s = Value<uint>(roomName, CharaPlus_s);
        infoData.plus_a = Value<uint>(roomName, CharaPlus_a);
        infoData.plus_d = Value<uint>(roomName, CharaPlus_d);
        infoData.plus_sp = Value<uint>(roomName, CharaPlus_sp);
        infoData.stageId = Value<int>(roomName, StageId);
        infoData.stageType = Value<int>(roomName, StageType);
        infoData.missionId = Value<uint>(roomName, MissionId);
        infoData.frameId = Value<uint>(roomName, FrameId);
        infoData.trendPoint = Value<int>(roomName, TrendPoint);
        infoData.grade = Value<ushort>(roomName, Grade);
    }

    public static void GetRoomInfoDataFromNameLeague(string roomName, RoomInfoDataLeague infoData)
    {
        infoData.roomName = roomName;
        infoData.seasonId = Value<uint>(roomName, SeasonId);
        infoData.player_id = Value<ulong>(roomName, PlayerId);
        infoData.player_rank = Value<uint>(roomName, PlayerRank);
        infoData.leagueId = Value<uint>(roomName, PlayerLeague);
        infoData.titleId = Value<uint>(roomName, PlayerTitle);
        infoData.totalLevel = Value<uint>(roomName, TotalLevel);
        infoData.winningStreak = Value<int>(roomName, PlayerWinning);
        infoData.trendPoint = Value<int>(roomName, TrendPoint);
        infoData.grade = Value<ushort>(roomName, Grade);
    }

    public static RoomInfoData GetRoomInfoData(RoomListing listing)
    {
        var room = new RoomInfoData
        {
            playerCount = listing.playerCount, maxPlayers = listing.maxPlayers,
            player_name = getRoomCustomPropertie(listing, RoomsCustomPropaties.PlayerName, "NoName"),
            comment = getRoomCustomPropertie(listing, RoomsCustomPropaties.Comment, ""),
            password = getRoomCustomPropertie(listing, RoomsCustomPropaties.Password, ""),
        };
        GetRoomInfoDataFromName(listing.name, room);
        room.player_id = OpenerOf(listing);
        return room;
    }

    public static RoomInfoDataLeague GetRoomInfoDataLeague(RoomListing listing)
    {
        var room = new RoomInfoDataLeague { player_name = getRoomCustomPropertie(listing, RoomsCustomPropaties.PlayerName, "NoName") };
        GetRoomInfoDataFromNameLeague(listing.name, room);
        room.player_id = OpenerOf(listing);
        return room;
    }

    /// <summary>Returns the opener that the service reports. The one in the room's name could be forged.</summary>
    private static ulong OpenerOf(RoomListing listing) => ulong.TryParse(listing.opener, out ulong id) ? id : 0;

    /// <summary>Whether an invitation leads to a room: the writer must have opened it, for the mission in the message.</summary>
    public static bool IsMeant(MailData letter, RoomListing listing) =>
        OpenerOf(listing) == letter.partner_player_id && Value<uint>(listing.name, MissionId) == letter.mission_id;

    public static string getRoomCustomPropertie(RoomListing listing, string key, string otherwise) => listing.properties.GetValueOrDefault(key, otherwise);
}
