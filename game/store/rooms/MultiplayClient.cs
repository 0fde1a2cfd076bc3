using static RoomMessage;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>A player's connection to the rooms. All work is done within <see cref="Step"/>, and all callbacks are called there.</summary>
public sealed partial class MultiplayClient(IRoomService service, string userId, string playerName)
{
    public enum ClientState { Uninitialized, OnNameServer, Connecting, InLobby, InRoom, Disconnected }

    /// <summary>Why a connection was lost.</summary>
    public enum DisconnectCause { None, LineBroke, NotSignedIn, StoodStill }

    private const int RETRY_INTERVAL = 3000, MostRetries = 7;

    /// <summary>The maximum duration of an attempt to connect, in milliseconds. Distant services answer late.</summary>
    private const int LongestAttempt = 10000;

    /// <summary>In milliseconds. A player who can't return to the room within this time gives it up, since the others soon continue alone.</summary>
    public const int MISSING_INTERVAL = 15000;

    private IRoomLine line;

    /// <summary>The first message of the connection, which is sent again after the connection was lost.</summary>
    private Hello hello;

    /// <summary>When the last attempt to connect was made. Null if no further one is due.</summary>
    private int? lastRetry;

    /// <summary>Since when the player has no connection to the room. Null if there is one.</summary>
    private int? lostSince;

    /// <summary>How often the player has signed in for this connection. The service may restart repeatedly, but the number of attempts is limited.</summary>
    private int signIns;

    private const int MostSignIns = 3;

    private int lastUiUpdate;

    /// <summary>When the game last ran, in real time.</summary>
    private double lastGameAlive;

    /// <summary>
    /// The game's time in milliseconds. It stops with the game, so that the other players don't seem to be gone only because this device was busy.
    /// </summary>
    public static int now => (int)(long)(Time.unscaledNow * 1000);

    public string UserId => userId;

    /// <summary>Returns the session, by which the service identifies the player.</summary>
    public Func<string> session { get; init; } = static () => "";

    /// <summary>Gets a new session and then calls back. Without it, the player can't reconnect to a service that has forgotten the session.</summary>
    public Action<Action> signIn { get; init; }

    /// <summary>Milliseconds between two calls of <see cref="OnUpdate"/> while nothing happens.</summary>
    public int updateInterval { get; init; } = 1000;

    /// <summary>Called after each received message, and at regular intervals.</summary>
    public Action OnUpdate;

    public MultiplayPlayer LocalPlayer { get; } = new(0, userId, playerName, "");

    public ClientState State { get; private set; }
    public bool isInLobby => State == ClientState.InLobby;
    public bool isInRoom => State == ClientState.InRoom;

    /// <summary>Whether the client is connected or tries to connect. If the game was stopped for too long, a new connection has to be started.</summary>
    public bool isRunning { get; private set; }

    /// <summary>Whether the connection is given up after the game was stopped for too long. False where that is normal, as in the device's store.</summary>
    public bool DoCheckGameThread { get; set; } = true;

    /// <summary>The number of attempts since the connection was lost.</summary>
    public int RetryCount { get; private set; }

    /// <summary>Why a connection was last lost, including those of earlier clients.</summary>
    public static DisconnectCause LastDisconnectedCause { get; private set; }

    /// <summary>How long the service took for its last answer, in milliseconds.</summary>
    public int RoundTripTime { get; private set; }

    /// <summary>When the request was sent that hasn't been answered yet.</summary>
    private int? asked;

    // ---- regions -------------------------------------------------------------------------------------------------

    public string regionCode { get; set; } = "";

    /// <summary>The address of each region. Null until the service has sent them.</summary>
    public OrderedDictionary<string, string> regions { get; private set; }

    public void AskForRegions()
    {
        Hang();
        line = service.Open(null);
        Ask(new AskRegions());
        (State, isRunning, LocalPlayer.ActionState) = (ClientState.OnNameServer, true, Code.GettingRegion);
        ReceiveAliveGame();
    }

    // ---- the connection ------------------------------------------------------------------------------------------

    /// <param name="paramsJson">The data about the player that others can read.</param>
    public void ExcuteConnect(string lobby, string paramsJson)
    {
        LobbyId = lobby;
        LocalPlayer.ParamsJson = paramsJson;
        hello = new(session(), paramsJson, regionCode, lobby);
        (isRunning, RetryCount, lastRetry, joinLobbyTime) = (true, 0, null, 0);
        (LastLeaveCause, RoomInfoList, lastUiUpdate) = (LeaveCause.None, null, now);
        ReceiveAliveGame();
        Dial();
    }

    private void Dial()
    {
        line?.Close();
        line = service.Open(regions?.GetValueOrDefault(regionCode));
        Ask(hello with { session = session() });
        if (CurrentRoom != null) AskBack();
        else if (unanswered != null) Ask(unanswered);
        (State, LocalPlayer.ActionState) = (ClientState.Connecting, Code.Connecting);
    }

    private void AskBack() => Ask(new Return(CurrentRoom.Listing, LocalPlayer.number, ticket,
        [.. CurrentRoom.Players.Values.Select(static player =>
            new Member(player.number, player.UserId, player.NickName, player.ParamsJson, isUnheard: player.received == 0))]));

    private void Ask(RoomMessage question)
    {
        asked = now;
        line.Send(question);
    }

    public void ExecuteDisconnect()
    {
        isRunning = false;
        lastRetry = null;
        Hang();
        GiveUpRoom();
    }

    /// <summary>The step that is reported to the others if the program ends now. Null if there is none.</summary>
    public string lastWord;

    /// <summary>Called before the program ends. Tells the others that this player won't return, so that they don't wait for a new connection.</summary>
    public void SayGoodbye()
    {
        const int LongestFarewell = 300; // milliseconds for which the window stays open
        if (lastWord != null) SetRequestSyncSingle(lastWord);
        var last = CurrentRoom == null ? null : line;
        SetLeaveRoom(LeaveCause.MySelf);
        ExecuteDisconnect();
        if (last != null) SpinWait.SpinUntil(() =>
        {
            while (last.Receive() != null) { }
            return !last.isOpen;
        }, LongestFarewell);
    }

    private void Hang()
    {
        line?.Close();
        line = null;
        joinLobbyTime = 0;
        (State, LocalPlayer.ActionState) = (ClientState.Disconnected, Code.Disconnect);
    }

    private void GiveUpRoom()
    {
        SetLeftPlayers();
        CleanPlayerInfo();
    }

    /// <summary>Handles received messages and everything that is due. Called once a frame.</summary>
    public void Step()
    {
        if (!isRunning) return;
        if (IsLeftBehind())
        {
            SetLeaveRoom(LastLeaveCause);
            ExecuteDisconnect();
            LastDisconnectedCause = DisconnectCause.StoodStill;
            return;
        }
        while (line?.Receive() is { } message)
        {
            Take(message);
            OnUpdate?.Invoke();
        }
        if (line is { isOpen: false }) Lose();
        if (now - lostSince > MISSING_INTERVAL + (line == null ? 0 : LongestAttempt)) GiveUpRoom(); // the others have continued alone
        if (now - lastRetry > (line == null ? RETRY_INTERVAL : LongestAttempt)) Retry();
        if (now - lastUiUpdate > updateInterval)
        {
            lastUiUpdate = now;
            OnUpdate?.Invoke();
        }
        if (isInRoom) StepInRoom();
    }

    private bool IsLeftBehind()
    {
        bool isLate = DoCheckGameThread && (isInLobby || CurrentRoom != null) && Time.realNow - lastGameAlive > MISSING_INTERVAL / 1000.0;
        ReceiveAliveGame();
        return isLate;
    }

    private void ReceiveAliveGame() => lastGameAlive = Time.realNow;

    private void Lose()
    {
        bool wasAsking = State == ClientState.OnNameServer;
        if (isInRoom) lostSince = now;
        Hang();
        LastDisconnectedCause = DisconnectCause.LineBroke;
        if (wasAsking) isRunning = false;
        else lastRetry ??= now;
        OnUpdate?.Invoke();
    }

    private void Retry()
    {
        lastRetry = ++RetryCount < MostRetries ? now : null;
        Dial();
    }

    private void Take(RoomMessage message)
    {
        if (message is Regions or Rooms or Entered or Refused && asked is { } since) (RoundTripTime, asked) = (now - since, null);
        switch (message)
        {
            case Regions { addresses: var all }:
                regions = all;
                isRunning = false;
                Hang();
                break;
            case Rooms rooms: TakeRooms(rooms); break;
            case Entered entered: EnteredRoom(entered); break;
            case Refused refusal: TakeRefusal(refusal.why, refusal.room); break;
            default:
                if (isInRoom) TakeNews(message);
                break;
        }
    }
}
