using Net;

/// <summary>The list of a room's members. The host keeps it and sends it to the others.</summary>
public partial class ExternalData
{
    private const int RoomSize = 3;

    /// <summary>The player's data for joining a room, with the first two units of the team.</summary>
    public string SerializeMultiJoinGuestData
    {
        get
        {
            var team = getCurrentTeamCharaDatas.Take(UnitsOfEach).ToList();
            while (team.Count < UnitsOfEach) team.Add(new());
            return StringUtil.Serialize(CreateMember(team));
        }
    }

    /// <summary>Starts the list with only the host, who brings the whole team.</summary>
    public void InitializeMultiPlayerList()
    {
        if (GetMissionPlayMode() == MissionPlayMode.MultiHost) multi_player_list = new() { multi_host = CreateMember([.. getCurrentTeamCharaDatas]) };
    }

    public void AddMultiGuestData(string json) => AddMultiGuestData(StringUtil.Deserialize<MultiJoinPlayerData>(json));

    /// <summary>Adds a guest. A guest who is already in the list stays unchanged.</summary>
    public void AddMultiGuestData(MultiJoinPlayerData guest)
    {
        if (guest is { player_id: not 0 }) multi_player_list.multi_guest.TryAdd($"{guest.player_id}", guest);
    }

    public void RemoveMultiGuestData(string playerId) => multi_player_list.multi_guest.Remove(playerId);

    public void RemoveMultiGuestData(MultiJoinPlayerData guest)
    {
        if (guest != null) RemoveMultiGuestData($"{guest.player_id}");
    }

    /// <summary>Always 0, since the titles of the earlier league no longer exist.</summary>
    [Offered]
    public uint getLeagueTitleIdInPlayerData => 0;

    public string SerializeMultiPlayerList() => multi_player_list == null ? null : StringUtil.Serialize(multi_player_list);

    public static MultiPlayerListData DeserializeMultiPlayerList(string json) => Json.ReadOrDefault<MultiPlayerListData>(json);

    public PlayerData getHostPlayerData => multi_player_list?.multi_host is { } host ? new(host) : new("-");

    /// <summary>The members, host first. Empty places get a name, too.</summary>
    public List<PlayerData> getMultiPlayerNameList
    {
        get
        {
            var guests = multi_player_list?.multi_guest?.Values.Where(guest => guest != null).Select(guest => new PlayerData(guest)) ?? [];
            List<PlayerData> members = [getHostPlayerData, .. guests];
            while (members.Count < RoomSize) members.Add(new("-"));
            return members;
        }
    }

    private MultiJoinPlayerData CreateMember(List<CharaData> team)
    {
        var league = selectedLeaguePlayerLeagueData;
        return new()
        {
            player_id = getPlayerId, player_name = getPlayerName, player_rank = getPlayerRank, u_chara_multi = team,
            rtpvp2_frame_id = getFrameInfoData.frame_id, rtpvp2_title_id = league?.title_id ?? 0, rtpvp2_title_pt = league?.title_pt ?? 0,
            rtpvp2_ranking = league?.ranking ?? 0, rtpvp2_ranking_pt = league?.ranking_pt ?? 0,
        };
    }
}
