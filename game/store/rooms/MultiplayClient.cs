using static RoomMessage;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>
/// A player's connection to the others. It does its work when its owner lets it <see cref="Step"/>, and calls back only there.
/// </summary>
public sealed partial class MultiplayClient(IRoomService service, string userId, string playerName)
{
    public enum ClientState { Uninitialized, OnNameServer, Connecting, InLobby, InRoom, Disconnected }

    /// <summary>Why a connection ended that nobody had closed.</summary>
    public enum DisconnectCause { None, LineBroke, NotSignedIn, StoodStill }

    private const int RETRY_INTERVAL = 3000, MostRetries = 7;

    /// <summary>Milliseconds in which an attempt may still succeed: a far service answers late.</summary>
    private const int LongestAttempt = 10000;

    /// <summary>Milliseconds. Whoever finds no way back into his room for so long gives it up: soon the others go on.</summary>
    public const int MISSING_INTERVAL = 15000;

    private IRoomLine line;

    /// <summary>How the connection is taken up again when it breaks.</summary>
    private Hello hello;

    /// <summary>When the last attempt was made; null while none is due.</summary>
    private int? lastRetry;

    /// <summary>Since when the player's room has given no sign.</summary>
    private int? lostSince;

    /// <summary>How often the player has signed in for this connection. The service may begin anew again meanwhile, but not for ever.</summary>
    private int signIns;

    private const int MostSignIns = 3;

    private int lastUiUpdate;

    /// <summary>In real time, when the game last moved on.</summary>
    private double lastGameAlive;

    /// <summary>Milliseconds of the game. They stand still with it: nobody else seems to be gone because this device was busy.</summary>
    public static int now => (int)(long)(Time.unscaledNow * 1000);

    public string UserId => userId;

    /// <summary>Proves to the service who this is.</summary>
    public Func<string> session { get; init; } = static () => "";

    /// <summary>Gets another session and then calls back; without it a service that doesn't know the session any more is lost.</summary>
    public Action<Action> signIn { get; init; }

    /// <summary>Milliseconds between two calls of <see cref="OnUpdate"/> while nothing happens.</summary>
    public int updateInterval { get; init; } = 1000;

    /// <summary>Called after all that comes, and regularly.</summary>
    public Action OnUpdate;

    public MultiplayPlayer LocalPlayer { get; } = new(0, userId, playerName, "");

    public ClientState State { get; private set; }
    public bool isInLobby => State == ClientState.InLobby;
    public bool isInRoom => State == ClientState.InRoom;

    /// <summary>It is connected, or tries to be. Whoever stood still for too long has to begin anew.</summary>
    public bool isRunning { get; private set; }

    /// <summary>Not while the player may well be away, as at the store.</summary>
    public bool DoCheckGameThread { get; set; } = true;

    /// <summary>Attempts since the connection broke.</summary>
    public int RetryCount { get; private set; }

    /// <summary>Also of the connections before this one.</summary>
    public static DisconnectCause LastDisconnectedCause { get; private set; }

    /// <summary>How many milliseconds the service took for its last answer.</summary>
    public int RoundTripTime { get; private set; }

    /// <summary>When it was asked for something that it hasn't answered yet.</summary>
    private int? asked;

    // ---- regions -------------------------------------------------------------------------------------------------

    public string regionCode { get; set; } = "";

    /// <summary>The address of each; null until the service has told.</summary>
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

    /// <param name="paramsJson">What others can read about the player.</param>
    public void Connect(string lobby, string paramsJson)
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
            new Member(player.number, player.UserId, player.NickName, player.ParamsJson, isUnheard: player.heard == 0))]));

    private void Ask(RoomMessage question)
    {
        asked = now;
        line.Send(question);
    }

    public void Disconnect()
    {
        isRunning = false;
        lastRetry = null;
        Hang();
        GiveUpRoom();
    }

    /// <summary>What the others hear if the program ends now. Null if there is nothing to say.</summary>
    public string lastWord;

    /// <summary>
    /// Before the program ends: the others hear at once that nobody is coming back, instead of waiting for a line that might.
    /// </summary>
    public void SayGoodbye()
    {
        const int LongestFarewell = 300; // milliseconds in which the window still stands there
        if (lastWord != null) SetRequestSyncSingle(lastWord);
        var last = CurrentRoom == null ? null : line;
        SetLeaveRoom(LeaveCause.MySelf);
        Disconnect();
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

    /// <summary>Takes what has come and does what is due, once a frame.</summary>
    public void Step()
    {
        if (!isRunning) return;
        if (IsLeftBehind())
        {
            SetLeaveRoom(LastLeaveCause);
            Disconnect();
            LastDisconnectedCause = DisconnectCause.StoodStill;
            return;
        }
        while (line?.Receive() is { } message)
        {
            Take(message);
            OnUpdate?.Invoke();
        }
        if (line is { isOpen: false }) Lose();
        if (now - lostSince > MISSING_INTERVAL + (line == null ? 0 : LongestAttempt)) GiveUpRoom(); // the others have gone on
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
            case Entered entered: TakeEntry(entered); break;
            case Refused refusal: TakeRefusal(refusal.why, refusal.room); break;
            default:
                if (isInRoom) TakeNews(message);
                break;
        }
    }
}
