using Net;

/// <summary>A co-op room; the unit fields describe the host's leader.</summary>
public class RoomInfoData : CharaUnitData
{
    public ulong player_id;
    public string player_name = "";
    public uint player_rank;
    public string comment = "", password = "";
    public int stageId, stageType;
    public uint missionId;
    public int maxPlayers, playerCount;
    public uint frameId;
    /// <summary>The strength of the host's team.</summary>
    public int trendPoint;

    /// <summary>Whether the room's name contained a stage and a mission.</summary>
    public bool isRoomData => stageId > 0 && missionId != 0;

    public string ToDataString() => Json.Write(this);
}
