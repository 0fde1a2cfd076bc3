namespace Net;

/// <summary>Methods that fill the record with the data that other screens have about a player. Each returns the record itself.</summary>
public partial class FriendData
{
    private const int TeamSize = 6;

    /// <summary>Sets a league opponent. The units of computer players lack their limit breaks, so the leader's are calculated from its level.</summary>
    public FriendData SetParam(
        ulong playerId, uint playerRank, string playerName, uint frameId, CharaData[] team, byte favorite, uint titleId)
    {
        if (ExternalData.IsCPUData(playerId)) team[0].exlimit_count = ExternalData.instance.GetExLimitCountFromLevel(team[0]);
        SetPlayer(playerId, playerRank, playerName, team[0]);
        rtpvp2_frame_id = frameId;
        rtpvp2_title_id = titleId;
        favorite_flag = favorite;
        charas = Enumerable.Range(0, TeamSize).Select(index => team.ElementAtOrDefault(index)?.Clone() ?? new CharaData()).ToArray();
        return this;
    }

    /// <summary>Sets the host of a co-op room, for the list of rooms.</summary>
    public FriendData SetParamForRoom(RoomInfoData room)
    {
        SetPlayer(room.player_id, room.player_rank, room.player_name, new CharaData(room));
        SetRoom(room.comment, room.password, room.stageId, room.stageType, room.missionId, room.maxPlayers, room.playerCount);
        rtpvp_frame_id = 0;
        rtpvp2_frame_id = room.frameId;
        return this;
    }

    /// <summary>Sets the host of a co-op room when less is known about the leader.</summary>
    [Offered]
    public FriendData SetParamForRoom(
        uint charaId, uint level, ushort exLimitCount, ulong playerId, uint playerRank, string playerName, string comment, string password,
        int stageId, int stageType, uint missionId, int maxPlayers, int playerCount, uint frameId, ushort grade)
    {
        SetPlayer(playerId, playerRank, playerName, new CharaData(charaId)
        {
            chara_level = level, exlimit_count = exLimitCount, grade = grade, luck = 1, skill_level = 0,
        });
        SetRoom(comment, password, stageId, stageType, missionId, maxPlayers, playerCount);
        rtpvp_frame_id = frameId;
        return this;
    }

    /// <summary>Sets a player of the league ranking, with a full team.</summary>
    public FriendData SetParamForLeagueRanking(
        ulong playerId, uint playerRank, string playerName, ulong publicId, uint titleId, uint ranking, uint rankingPoints, uint frameId,
        CharaData[] team, byte favorite)
    {
        SetPlayer(playerId, playerRank, playerName, team[0]);
        public_id = publicId;
        favorite_flag = favorite;
        rtpvp_title_id = rtpvp2_title_id = titleId;
        rtpvp_ranking = rtpvp2_ranking = ranking;
        rtpvp_ranking_pt = rtpvp2_ranking_pt = rankingPoints;
        rtpvp_frame_id = frameId;
        rtpvp2_frame_id = 0;
        charas = team.Take(TeamSize).Select(chara => chara.Clone()).ToArray();
        return this;
    }

    /// <summary>Sets an opponent from the match history, with the time of the last visit.</summary>
    public FriendData SetParamForLeagueRecord(
        ulong playerId, uint playerRank, string playerName, ulong publicId, DateTime lastAccess, uint titleId, uint ranking,
        uint rankingPoints, uint frameId, CharaData[] team, byte favorite)
    {
        SetParamForLeagueRanking(playerId, playerRank, playerName, publicId, titleId, ranking, rankingPoints, frameId, team, favorite);
        last_access_date = last_login_date = lastAccess;
        rtpvp2_frame_id = frameId;
        return this;
    }

    private void SetRoom(
        string comment, string password, int stageId, int stageType, uint missionId, int maxPlayers, int playerCount)
    {
        this.comment = comment;
        this.password = password;
        this.stageId = stageId;
        this.stageType = stageType;
        this.missionId = missionId;
        this.maxPlayers = maxPlayers;
        this.playerCount = playerCount;
    }

    private void SetPlayer(ulong playerId, uint playerRank, string playerName, CharaData leader)
    {
        player_id = playerId;
        player_rank = playerRank;
        player_name = playerName;
        public_id = 0;
        last_access_date = last_login_date = in_date = default;
        SetLeader(leader);
        friend_status = (uint)FriendStatus.None;
        add_friend_point = 0;
        favorite_flag = 0;
        isManagementSupport = isDebugAssistant = false;
    }
}
