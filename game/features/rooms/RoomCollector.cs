/// <summary>
/// Lists the players who are waiting in the league. It visits one lobby after another, with a connection of its own. The owner has to call <see
/// cref="UpdateConnection"/> in every frame until it <see cref="isDone"/>.
/// </summary>
public sealed class RoomCollector(Func<MultiplayClient> connect)
{
    public enum ErrorCode { None, Error }

    public sealed record RoomParam(RoomInfoDataLeague room, int playerCount, int maxPlayers);

    /// <summary>The time that a lobby has to answer, in milliseconds.</summary>
    private const int joinedLobbyTime = 3000;

    private readonly Dictionary<ulong, RoomParam> rooms = [];
    private readonly Queue<string> lobbies = [];
    private MultiplayClient client;
    private int since, getRoomInfosTime;

    /// <summary>One room for each player: the first that was found.</summary>
    public IReadOnlyCollection<RoomParam> roomParams => rooms.Values;

    /// <summary>An error until a lobby has answered.</summary>
    public ErrorCode error { get; private set; }

    public bool isDone => client == null && lobbies.Count == 0;

    /// <summary>Called with all known rooms whenever a lobby has sent its own.</summary>
    public Action<IReadOnlyCollection<RoomParam>> onUpdateRoomParamsCallback;

    /// <summary>The servers for tests have lobbies of their own.</summary>
    public enum MatchingId { TST, CHK, STG, JDG, KVQ }

    /// <summary>The regions of the service. Players connect by these names.</summary>
    public enum RegionToken { asia, au, cae, eu, jp, sa, us, usw }

    public static readonly string[] regionTokenTexts =
    [
        "アジア:シンガポール", "オーストラリア:メルボルン", "カナダ(東):モントリオール", "ヨーロッパ:アムステルダム", "日本:東京", "南米:サンパウロ",
        "米国(東):ワシントン", "米国(西):サンノゼ",
    ];

    private static readonly uint[] matcingIdOffsets = [100000, 200000, 300000, 400000, 0];

    /// <summary>The only lobby of a server without groups.</summary>
    private const uint debugMatchingGroup = 99999;

    public static string GetLobbyId(uint number) => $"{MultiplayManager.LEAGUE_LOBBY_PREFIX}{number:D7}";

    /// <param name="groups">The number of lobbies on the server.</param>
    /// <param name="stay">The time to spend in each lobby, in milliseconds. Rooms may open later.</param>
    public void StartGetRoomList(MatchingId server, uint groups, int stay)
    {
        if (!isDone) return;
        (getRoomInfosTime, error) = (stay, ErrorCode.Error);
        uint first = matcingIdOffsets[(int)server];
        if (groups == 0) lobbies.Enqueue(GetLobbyId(first + debugMatchingGroup));
        for (uint group = 0; group < groups; group++) lobbies.Enqueue(GetLobbyId(first + group));
        EnterNext();
    }

    public void StopGetRoomList()
    {
        lobbies.Clear();
        client?.ExecuteDisconnect();
        client = null;
    }

    public void Clear()
    {
        StopGetRoomList();
        rooms.Clear();
    }

    public void UpdateConnection()
    {
        if (client == null) return;
        client.Step();
        if (client == null || MultiplayClient.now - since <= (client.isInLobby ? getRoomInfosTime : joinedLobbyTime)) return;
        client.ExecuteDisconnect();
        EnterNext();
    }

    private void EnterNext()
    {
        client = lobbies.Count == 0 ? null : connect();
        if (client == null) return;
        since = MultiplayClient.now;
        client.OnUpdate = Collect;
        client.ExcuteConnect(lobbies.Dequeue(), "");
    }

    private void Collect()
    {
        if (client?.RoomInfoList is not { } found) return;
        error = ErrorCode.None;
        if (found.Count == 0) return;
        foreach (var listing in found.Values)
        {
            var room = MultiplayManager.GetRoomInfoDataLeague(listing);
            rooms.TryAdd(room.player_id, new(room, listing.playerCount, listing.maxPlayers));
        }
        onUpdateRoomParamsCallback?.Invoke(roomParams);
    }
}
