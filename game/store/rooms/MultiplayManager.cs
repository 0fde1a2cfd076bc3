using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Connects the game with the rooms in which players meet. Without a <see cref="Client"/>, there are no other players.</summary>
public partial class MultiplayManager : SingleObject<MultiplayManager>
{
    /// <summary>Seconds that are added once to a turn if the game was suspended during it.</summary>
    public const int SUSPEND_EXTEND_TIME = 15;

    /// <summary>The page from which the player looks for a room.</summary>
    public enum CallerType { Default, Mail, SelectPlayMode, LeagueMatching }

    public CallerType connectCaller;

    /// <summary>Null if there is no service for rooms. The buttons that lead to rooms are grey then.</summary>
    public MultiplayClient Client { get; private set; }

    /// <summary>Whether players can open rooms and join those of others.</summary>
    public static bool hasRooms => instance.Client != null;

    /// <summary>Whether a notice has told the player about a failure. Only one is shown at a time.</summary>
    public bool isFailed
    {
        get;
        set
        {
            field = value;
            if (value && !isCurrentRoom) Client?.CleanPlayerInfo();
        }
    }

    /// <summary>Whether the connection is given up after the game was stopped for too long. False while the player is in the device's store.</summary>
    public bool DoCheckGameThread
    {
        get => Client?.DoCheckGameThread ?? true;
        set
        {
            if (Client != null) Client.DoCheckGameThread = value;
        }
    }

    /// <summary>How far real time was ahead of the game's time when the player switched to another window. In seconds.</summary>
    private double? aheadBefore;

    /// <summary>How long the game was last suspended, in milliseconds.</summary>
    public int suspendTime { get; private set; }

    private IRoomService service;
    private Func<MultiplayClient> create;

    /// <summary>Prepares the search for a room to which the player was invited.</summary>
    public void FollowLetter(string region)
    {
        (connectCaller, isFailed) = (CallerType.Mail, false);
        if (!string.IsNullOrEmpty(region)) regionCode = region;
    }

    /// <param name="session">Returns the session, by which the service identifies the player.</param>
    /// <param name="signIn">Gets a new session and then calls back.</param>
    public MultiplayClient CreateClient(IRoomService service, string userId, string playerName, Func<string> session, Action<Action> signIn = null)
    {
        Client?.ExecuteDisconnect();
        this.service = service;
        create = () => new(this.service, userId, playerName) { session = session, signIn = signIn, updateInterval = 500 };
        Client = create();
        AskForRegions();
        return Client;
    }

    /// <summary>Creates a second connection, which is only used to look at rooms.</summary>
    public MultiplayClient ConnectApart()
    {
        var other = create();
        other.regionCode = regionCode;
        return other;
    }

    /// <summary>Connects to a lobby by its name. Without a name, one of the public lobbies is used.</summary>
    /// <param name="paramsJson">The data about the player that others can read.</param>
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
        Client.ExcuteConnect(lobbyId, paramsJson);
        return true;
    }

    /// <summary>Leaves the room and ends the connection. A request for the regions continues, since no connection is possible without them.</summary>
    public void ConnectStop()
    {
        if (Client is { State: MultiplayClient.ClientState.OnNameServer }) return;
        Client?.SetLeaveRoom(LeaveCause.MySelf);
        Client?.ExecuteDisconnect();
    }

    /// <summary>Sets a callback that is called after each received message, and twice a second.</summary>
    public void SetUpdateCallback(Action callback)
    {
        if (Client != null) Client.OnUpdate = callback;
    }

    protected override void OnFrame()
    {
        if (Client == null) return;
        SendPing();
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
        double ahead = Time.realNow - Time.unscaledNow; // behind another window, the game may continue: it was only suspended if no frames ran
        if (isPaused) aheadBefore = ahead;
        else if (aheadBefore is { } before) (suspendTime, aheadBefore) = ((int)((ahead - before) * 1000), null);
    }

    // ---- the player ----------------------------------------------------------------------------------------------

    public MultiplayPlayer LocalPlayer => Client?.LocalPlayer;
    public MultiplayPlayer MasterPlayer => CurrentRoom?.MasterPlayer;

    /// <summary>Whether this player has opened the room.</summary>
    public bool IsHost { get; private set; }

    public MultiplayClient.ClientState CurrentClientState => Client?.State ?? MultiplayClient.ClientState.Uninitialized;
    public MultiplayClient.DisconnectCause LastDisconnectedCause => MultiplayClient.LastDisconnectedCause;

    /// <summary>How long the service took for its last answer, in milliseconds.</summary>
    public int RoundTripTime => Client?.RoundTripTime ?? 0;

    public Code CurrentPlayerState => LocalPlayer?.ActionState ?? Code.Disconnect;
    public string LastSyancKey => LocalPlayer?.SyncKey;

    /// <summary>Whether the battle starts at once. Only the master waits until all players are ready.</summary>
    public bool IsBattleStartSyncReady => Client is { isMaster: false };

    /// <summary>Whether the player's state hasn't changed for a long time.</summary>
    public bool IsMissingTiimeOver => LocalPlayer != null && MultiplayClient.now - LocalPlayer.lastStateChange > MultiplayClient.MISSING_INTERVAL;

    /// <summary>Milliseconds since the player entered the lobby.</summary>
    public int MatchingProgressTime => Client == null ? 0 : MultiplayClient.now - MatchingStartTime;

    public int MatchingStartTime => Client?.joinLobbyTime ?? 0;
}

[Offered]
public partial class MultiplayManager
{
    /// <summary>Enters the same lobby with a new client, as after a restart of the program. Null if there is no service for rooms.</summary>
    public MultiplayClient ReConnect()
    {
        if (Client == null) return null;
        var (lobby, region) = (LobbyId, regionCode);
        Client.SetLeaveRoom(LeaveCause.MySelf);
        Client.ExecuteDisconnect();
        Client = create();
        regionCode = region;
        ConnectStart(lobby, "");
        return Client;
    }

    /// <summary>Reconnects to another server.</summary>
    public MultiplayClient ReConnect(string serverUrl)
    {
        service = new SocketRoomService(() => serverUrl);
        return ReConnect();
    }

    public static MultiplayManager Create() => instance;
    public Code PrevCurrentPlayerState => LocalPlayer?.ActionStatePrev ?? Code.Disconnect;
}
