using System.Collections;
using System.Runtime.CompilerServices;
using Net;
using Utility;
using static GameManager;
using static TransitMode;
using Dial = System.Func<(System.Action<string> say, System.Func<string> hear, System.Func<bool> isOpen, System.Action hangUp)>;

namespace Speed;

/// <summary>A player who goes on a mission with friends by himself. See <see cref="OwnGame"/> for who calls him.</summary>
internal static class Companion
{
    private const int Brought = 2, MostRecoveries = 2;
    private const string Lobby = "48151", SentHome = "sent home";

    /// <summary>How it stood whenever something new began, and what the battle would draw next.</summary>
    private static readonly List<string> journal = [];
    private static readonly List<string> errors = [];

    private static IEnumerator life;
    private static Random whim;
    private static Phase phase;
    private static int steps, recoveries;
    private static double decided;
    private static bool hasLost;
    private static string end;

    private static ExternalData ed => ExternalData.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;
    private static GameManager battle => BareBattle.Battle;

    public static List<string> Journal() => journal;
    public static List<string> Errors() => errors;

    /// <summary>Grows whenever his way or his battle goes on.</summary>
    public static int Steps() => steps;

    /// <summary>How it ended for him; null as long as it goes on.</summary>
    public static string End() => end;

    /// <summary>For whoever reads what has happened.</summary>
    public static string Tell() => battle?.process == null ? $"{(TransitMode)ed.transitParamTo}"
        : $"turn {battle.getTurn} {battle.GetPhase()}{(battle.process.selector ? ", his" : "")}{(battle.process.isNetwork ? "" : ", alone")}";

    public static void Load()
    {
        Folders.data = Directory.CreateTempSubdirectory("friend").FullName;
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => Directory.Delete(Folders.data, recursive: true);
        Log.heard += static (level, text) =>
        {
            if (level != LogLevel.Info) lock (errors) errors.Add(text);
        };
    }

    /// <summary>Learns what there is to know before the frames count.</summary>
    /// <param name="number">1 for the host.</param>
    public static void Begin(int seed, int number, int players, Dial dial)
    {
        World.Clear();
        Preferences.DeleteAll();
        Time.isCounted = SpriteResourceManager.isBare = true;
        NetworkManager.assetbundleURL = "";
        (Dice.seed, whim) = (seed, new(seed * 10 + number));
        (steps, recoveries, decided, hasLost, end, phase) = (0, 0, 0, false, null, Phase.Start);
        BareBattle.LoadTables();

        var shared = new Random(seed);
        uint[] missions = [.. StoryPlayer.Missions];
        uint mission = missions[shared.Next(missions.Length)], level = BareBattle.HighestLevelIn(mission) + (uint)shared.Next(2, 7);
        var scouts = LentTeam.Scouts(level, shared).Chunk(players == 2 ? 2 * Brought : Brought).Take(players).ToList();
        BareBattle.Prepare(mission, scouts[number - 1]);
        ed.battleMode = GameConfig.BattleMode.Multi;
        ed.SetMissionPlayMode(number == 1 ? ExternalData.MissionPlayMode.MultiHost : ExternalData.MissionPlayMode.MultiGuest);
        var members = scouts.Select(static (team, place) =>
            new MultiJoinPlayerData { player_id = (ulong)place + 1, player_name = $"player {place + 1}", u_chara_multi = [.. team.Take(place == 0 ? team.Length : Brought)] }).ToList();
        ed.multi_player_list = new() { multi_host = members[0] };
        foreach (var guest in members.Skip(1)) ed.AddMultiGuestData(guest);
        rooms.CreateClient(new Service(dial), $"{number}", $"player {number}", () => $"{number}").regionCode = "us";
        Time.scale = shared.Next(4, 16);
        lock (errors) errors.Clear();
        journal.Clear();
        life = Live(number == 1, players, mission, (uint)seed);
    }

    public static void Step()
    {
        if (end == SentHome) return; // home isn't in this game
        World.Step();
        life.MoveNext();
    }

    private static IEnumerator Live(bool isHost, int players, uint mission, uint seed)
    {
        rooms.ConnectStart(Lobby, "");
        while (!rooms.Client.isInLobby || !isHost && rooms.RoomCount == 0) yield return null;
        if (isHost) rooms.CreateRoom(1, new(10013), players, "", "", 1001, 0, mission, 0, 0, 0);
        else rooms.JoinRoom(rooms.RoomInfoList.Values.Single(), "");
        while (rooms.PlayerCountInRoom < players) yield return null;
        steps++;
        if (isHost)
        {
            rooms.Client.OrderedIds = [rooms.Client.UserId, .. ed.multi_player_list.multi_guest.Keys];
            rooms.StandbyToBattle();
            rooms.SendGuestInfoList("{}", seed);
        }
        else
        {
            bool hasHeard = false;
            rooms.SetUpdateCallback(() => hasHeard |= rooms.CurrentPlayerState == MultiplayPlayer.ActionStateCode.Entered
                && rooms.GetDataJsonFromHost(out var kind) != null && kind == JsonDataKind.GuestInfoList);
            while (!hasHeard) yield return null;
            rooms.SetUpdateCallback(null);
            rooms.StandbyToBattle();
        }
        steps++;
        BareBattle.SetOut(mission);
        while (battle?.process == null) yield return null;
        BareBattle.HidePanels();
        IsLeaving(battle.bpMng) = true; // what follows belongs to other pages
        FailedCallOf(battle.connecter) = static () => hasLost = true;
        while (!IsOver())
        {
            if (battle.GetPhase() == Phase.Touch && battle.process is BattleProcessSupport { selector: true, thinkTime: > 0 } process
                && MoveOf(process) == null && Time.unscaledNow > decided) Strike();
            if (battle.GetPhase() == Phase.GameOver && isHost && Time.unscaledNow > decided) GetUp();
            yield return null;
        }
        double left = Time.unscaledNow + whim.Next(3, 9);
        while (Time.unscaledNow < left) yield return null;
        rooms.ConnectStop(); // he has seen enough of his victory
    }

    private static bool IsOver()
    {
        if (phase != battle.GetPhase())
        {
            (phase, steps, decided) = (battle.GetPhase(), steps + 1, Time.unscaledNow + ThinkingTime());
            if (battle.process.isNetwork && phase is Phase.Touch or Phase.GameClear or Phase.GameOver) // alone everybody has a battle of his own
                journal.Add($"{BareBattle.Describe()} {ChanceOf(battle).mt[0]:x}.{DrawnOf(ChanceOf(battle))}");
        }
        end = (TransitMode)ed.transitParamTo == Home_Home ? SentHome : phase == Phase.GameClear ? "won" : hasLost ? "lost" : null;
        if (end != null) battle.enabled = false;
        return end != null;
    }

    /// <summary>Now and then he takes longer than he may.</summary>
    private static double ThinkingTime() => whim.Next(12) == 0 ? 6 : whim.NextDouble() * 1.5;

    /// <summary>Goes for whoever is nearest.</summary>
    private static void Strike()
    {
        var place = battle.process.selectBuddy;
        var unit = place.front;
        unit.attackType = (CharacterBase.UseAttackType)whim.Next(4); // if he can afford it
        var target = GameUtility.GetNearTarget(unit.mapPosition, battle.GetEmUnits(), unit)?.mapPosition ?? unit.mapPosition;
        battle.SendInfo(new() { px = target.x, py = target.y, action = (byte)unit.attackType, change = place.change ^ (place.isBack && whim.Next(4) == 0) });
    }

    private static void GetUp()
    {
        decided = double.MaxValue;
        if (recoveries++ < MostRecoveries) battle.connecter.SendContinue();
        else battle.connecter.SendGameOver();
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "isLeaving")]
    private static extern ref bool IsLeaving(BattlePageManager pages);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "failedCall")]
    private static extern ref Action FailedCallOf(BattleInfoConnecter connecter);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "receiveInfo")]
    private static extern ref BattleInfoConnecter.ConnectInfo? MoveOf(BattleProcessSupport process);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "rMT")]
    private static extern ref RandomMT ChanceOf(GameManager battle);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "mti")]
    private static extern ref int DrawnOf(RandomMT chance);

    private sealed class Service(Dial dial) : IRoomService
    {
        public IRoomLine Open(string address) => new Line(dial());
    }

    private sealed class Line((Action<string> say, Func<string> hear, Func<bool> isOpen, Action hangUp) way) : IRoomLine
    {
        public bool isOpen => way.isOpen();
        public void Send(RoomMessage message) => way.say(message.Write());
        public RoomMessage Receive() => way.hear() is { } text ? RoomMessage.Read(text) : null;
        public void Close() => way.hangUp();
    }
}
