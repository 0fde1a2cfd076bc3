using Code = MultiplayPlayer.ActionStateCode;

/// <summary>The way to the rooms in which players meet. Without a <see cref="Client"/> nobody else is there.</summary>
public partial class MultiplayManager : SingleObject<MultiplayManager>
{
    /// <summary>Seconds that a turn gets once when the game has slept through it.</summary>
    public const int SUSPEND_EXTEND_TIME = 15;

    /// <summary>From where a player looks for a room.</summary>
    public enum CallerType { Default, Mail, SelectPlayMode, LeagueMatching }

    public CallerType connectCaller;

    /// <summary>Null as long as nothing connects players: then the ways to rooms are grey.</summary>
    public MultiplayClient Client { get; private set; }

    /// <summary>Players can open rooms, and join those of others.</summary>
    public static bool hasRooms => instance.Client != null;

    /// <summary>A notice has told the player that it didn't work. There is one at a time.</summary>
    public bool isFailed
    {
        get;
        set
        {
            field = value;
            if (value && !isCurrentRoom) Client?.CleanPlayerInfo();
        }
    }

    /// <summary>The player is watched for being there; not while he is at the store.</summary>
    public bool DoCheckGameThread
    {
        get => Client?.DoCheckGameThread ?? true;
        set
        {
            if (Client != null) Client.DoCheckGameThread = value;
        }
    }

    /// <summary>How far the clock was ahead of the game when the player looked away; in seconds.</summary>
    private double? aheadBefore;

    /// <summary>How many milliseconds it has just slept.</summary>
    public int suspendTime { get; private set; }

    private IRoomService service;
    private Func<MultiplayClient> create;

    /// <summary>The player goes where somebody has invited him.</summary>
    public void FollowLetter(string region)
    {
        (connectCaller, isFailed) = (CallerType.Mail, false);
        if (!string.IsNullOrEmpty(region)) regionCode = region;
    }

    /// <param name="session">Proves to the service who the player is.</param>
    /// <param name="signIn">Gets another session, and then calls back.</param>
    public MultiplayClient CreateClient(IRoomService service, string userId, string playerName, Func<string> session, Action<Action> signIn = null)
    {
        Client?.Disconnect();
        this.service = service;
        create = () => new(this.service, userId, playerName) { session = session, signIn = signIn, updateInterval = 500 };
        Client = create();
        AskForRegions();
        return Client;
    }

    /// <summary>A second connection, for whoever only looks around.</summary>
    public MultiplayClient ConnectApart()
    {
        var other = create();
        other.regionCode = regionCode;
        return other;
    }

    /// <summary>To a lobby by its name; without one, to one of those for everybody.</summary>
    /// <param name="paramsJson">What others in his room can read about the player.</param>
    public bool ConnectStart(string lobbyId, string paramsJson)
    {
        Cache();
        if (Client == null || !HasRegion()) return false;
        if (string.IsNullOrEmpty(lobbyId))
            lobbyId = $"{DEFAULT_LOBBY_PREFIX}{TimeUtility.GetNow().Second % Math.Max(1, ExternalData.instance.playerParamInfo?.KVQlobbyCount ?? 1)}";
        isFailed = IsHost = false;
        playerIdList = null;
        leftPlayerIdList.Clear();
        suspendTime = 0;
        Array.Clear(MultiPlayerList);
        Client.SetLeaveRoom(LeaveCause.MySelf);
        Client.CleanPlayerInfo();
        Client.Connect(lobbyId, paramsJson);
        return true;
    }

    /// <summary>Leaves the room and ends the connection. Where the regions are is still heard: without one nothing would ever connect.</summary>
    public void ConnectStop()
    {
        if (Client is { State: MultiplayClient.ClientState.OnNameServer }) return;
        Client?.SetLeaveRoom(LeaveCause.MySelf);
        Client?.Disconnect();
    }

    /// <summary>Called after all that comes from the others, and twice a second.</summary>
    public void SetUpdateCallback(Action callback)
    {
        if (Client != null) Client.OnUpdate = callback;
    }

    protected override void OnFrame()
    {
        if (Client == null) return;
        MeasureRegions();
        Client.Step();
    }

    protected override void OnDestroyed()
    {
        Client?.SayGoodbye();
        base.OnDestroyed();
    }

    public void ClearSuspendTime() => suspendTime = 0;

    protected override void OnPaused(bool isPaused)
    {
        double ahead = Time.realNow - Time.unscaledNow; // below another window the game goes on; it has slept only where no frames ran
        if (isPaused) aheadBefore = ahead;
        else if (aheadBefore is { } before) (suspendTime, aheadBefore) = ((int)((ahead - before) * 1000), null);
    }

    // ---- the player ----------------------------------------------------------------------------------------------

    public MultiplayPlayer LocalPlayer => Client?.LocalPlayer;
    public MultiplayPlayer MasterPlayer => CurrentRoom?.MasterPlayer;

    /// <summary>This player has opened the room.</summary>
    public bool IsHost { get; private set; }

    public MultiplayClient.ClientState CurrentClientState => Client?.State ?? MultiplayClient.ClientState.Uninitialized;
    public MultiplayClient.DisconnectCause LastDisconnectedCause => MultiplayClient.LastDisconnectedCause;

    /// <summary>How many milliseconds the service took for its last answer.</summary>
    public int RoundTripTime => Client?.RoundTripTime ?? 0;

    public Code CurrentPlayerState => LocalPlayer?.ActionState ?? Code.Disconnect;
    public string LastSyancKey => LocalPlayer?.SyncKey;

    /// <summary>A guest goes on at once; the master waits until all are ready for the battle.</summary>
    public bool IsBattleStartSyncReady => Client is { isMaster: false };

    /// <summary>Nothing has changed for the player for a long time.</summary>
    public bool IsMissingTiimeOver => LocalPlayer != null && MultiplayClient.now - LocalPlayer.lastStateChange > MultiplayClient.MISSING_INTERVAL;

    /// <summary>Milliseconds since the lobby was entered.</summary>
    public int MatchingProgressTime => Client == null ? 0 : MultiplayClient.now - MatchingStartTime;

    public int MatchingStartTime => Client?.joinLobbyTime ?? 0;
}

[Offered]
public partial class MultiplayManager
{
    /// <summary>Begins anew in the same lobby, as if the program had just started. Null if nothing connects players.</summary>
    public MultiplayClient ReConnect()
    {
        if (Client == null) return null;
        var (lobby, region) = (LobbyId, regionCode);
        Client.SetLeaveRoom(LeaveCause.MySelf);
        Client.Disconnect();
        Client = create();
        regionCode = region;
        ConnectStart(lobby, "");
        return Client;
    }

    /// <summary>Comes back at another server.</summary>
    public MultiplayClient ReConnect(string serverUrl)
    {
        service = new SocketRoomService(() => serverUrl);
        return ReConnect();
    }

    public static MultiplayManager Create() => instance;
    public Code PrevCurrentPlayerState => LocalPlayer?.ActionStatePrev ?? Code.Disconnect;
}
