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
    private const ushort GivenUp = 1, AsHost = 2;
    private const uint Together = 2;

    /// <summary>Seconds: without a battle for so long he looks for other friends.</summary>
    private const double LongestSearch = 200;

    public const string Won = "won", SentHome = "sent home", Alone = "met nobody", HasLeft = "left";

    /// <summary>How it stood whenever something new began, and what the battle would draw next.</summary>
    private static readonly List<string> journal = [];
    private static readonly List<string> errors = [];

    private static IEnumerator life;
    private static Random whim;
    private static Phase phase;
    private static int steps, recoveries;
    private static double decided, chats, leaves;
    private static bool hasLost, isGone;
    private static BadPost post;
    private static string end;

    private static NetworkManager nm => NetworkManager.instance;
    private static ExternalData ed => ExternalData.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;
    private static GameManager battle => BareBattle.Battle;

    public static List<string> Journal() => journal;
    public static List<string> Errors() => errors;

    /// <summary>Grows whenever his way or his battle goes on.</summary>
    public static int Steps() => steps;

    /// <summary>How it ended for him; null as long as it goes on.</summary>
    public static string End() => end;

    /// <summary>Who had gone when he won, as his game tells the server.</summary>
    public static List<ulong> Missed() => rooms.leftPlayerIdList;

    /// <summary>What he has been paid so far, as his game shows it.</summary>
    public static string Purse() => PurseOf(ed.userInfo.playerData.u_status);

    public static string PurseOf(PlayerStatusData status) => $"{status.coin} coins, {status.friend_point} friend points, {status.stone_free} jewels, rank {status.player_rank}";

    /// <summary>For whoever reads what has happened.</summary>
    public static string Tell() => battle?.process == null ? $"{(TransitMode)ed.transitParamTo} {rooms.CurrentPlayerState}"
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
    /// <param name="ask">Calls the server.</param>
    /// <param name="equip">Gives a player there a team for a mission.</param>
    public static void Begin(int seed, int number, int players, Dial dial, Action<string, string, Action<string>> ask, Action<ulong, string, uint> equip)
    {
        World.Clear();
        Preferences.DeleteAll();
        Time.isCounted = SpriteResourceManager.isBare = true;
        (Dice.seed, whim) = (seed, new(seed * 10 + number));
        (steps, recoveries, decided, chats, leaves, hasLost, isGone, end, phase) = (0, 0, 0, 0, double.MaxValue, false, false, null, Phase.Start);
        BareBattle.LoadTables();
        post = BadPost.Open(ask, whim, $"{number}");
        Ask(static heard => nm.StartUp(heard, static failure => throw failure));
        NetworkManager.assetbundleURL = "";
        Ask(heard => nm.Regist($"Mori {number}", heard));
        Ask(nm.Auth);

        var shared = new Random(seed);
        uint[] missions = [.. StoryPlayer.Missions];
        uint mission = missions[shared.Next(missions.Length)], level = BareBattle.HighestLevelIn(mission) + (uint)shared.Next(2, 7);
        equip(ed.getPlayerId, Json.Write(LentTeam.Scouts(level, shared).Chunk(players == 2 ? 2 * Brought : Brought).ElementAt(number - 1)), mission);
        Ask(nm.Player);
        ed.battleMode = GameConfig.BattleMode.Multi;
        ed.SetMissionPlayMode(number == 1 ? ExternalData.MissionPlayMode.MultiHost : ExternalData.MissionPlayMode.MultiGuest);
        UIManager.instance.SetSelectStageData(0, ed.stageInfo[StageInfo.Type.Storys].stageList.Find(stage => stage.missionList.Contains(mission)), static () => { });
        UIManager.instance.SetSelectMissionData(mission, null);
        BareBattle.PrepareWay(mission);
        rooms.CreateClient(new Service(dial), $"{ed.getPlayerId}", ed.getPlayerName, static () => ed.getSSId, nm.SignInAgain).regionCode = "us";
        Time.scale = shared.Next(4, 16);
        lock (errors) errors.Clear();
        journal.Clear();
        life = Live(number == 1 ? players - 1 : 0);
    }

    private static void Ask(Action<Action<CommonData>> call)
    {
        int status = 0;
        call(answer => status = answer.status_code);
        while (status == 0) World.Step();
        if (status != (int)StatusCode.OK) throw new InvalidOperationException($"{nm.resData.GetType().Name} answers {status}");
    }

    public static void Step()
    {
        if (isGone) return;
        World.Step();
        life.MoveNext();
    }

    /// <summary>His device falls asleep, or awakes after so many seconds.</summary>
    public static void Sleep(double slept)
    {
        Time.Sleep(slept);
        World.Pause(slept == 0);
    }

    private static IEnumerator Live(int guests)
    {
        var way = new WayIn(guests, post);
        while (!way.Step())
        {
            if (Time.unscaledNow > LongestSearch)
            {
                GoOut(Alone);
                yield break;
            }
            yield return null;
        }
        steps++;
        LiveObject.Destroy(CommonManager.instance.sceneObject); // it has no pages, and nobody reads a notice
        while (battle?.process == null) yield return null;
        BareBattle.HidePanels();
        FailedCallOf(battle.connecter) = static () => hasLost = true; // what follows belongs to other pages
        GiveUpCallOf(battle.connecter) = () => GiveUp(guests > 0);
        if (whim.Next(10) == 0) leaves = Time.unscaledNow + whim.Next(90);
        while (!IsOver())
        {
            if (battle.GetPhase() == Phase.Touch && battle.process is BattleProcessSupport { selector: true, thinkTime: > 0 } process
                && MoveOf(process) == null && Time.unscaledNow > decided) Strike();
            if (battle.GetPhase() == Phase.GameOver && guests > 0 && Time.unscaledNow > decided) GetUp();
            if (Time.unscaledNow > chats) Chat();
            if (Time.unscaledNow > leaves) Leave();
            yield return null;
            if (isGone) yield break;
        }
        double left = Time.unscaledNow + whim.Next(3, 9);
        while (Time.unscaledNow < left) yield return null;
        rooms.ConnectStop(); // he has seen enough of his victory
    }

    private static void GoOut(string how)
    {
        rooms.ConnectStop();
        (end, isGone) = (how, true);
    }

    /// <summary>He closes his game, or gives up.</summary>
    private static void Leave()
    {
        leaves = double.MaxValue;
        if (whim.Next(2) == 0) battle.GameGiveUpExit();
        else if (rooms.Client.isRunning)
        {
            rooms.Client.SayGoodbye();
            GoOut(HasLeft);
        }
    }

    private static void GiveUp(bool isHost)
    {
        IsLeaving(battle.bpMng) = true; // the end is told once, even if the fight goes on until he is answered
        if (isHost) nm.GiveUp(GivenUp, ed.userInfo.hash, AsHost, static _ => GoOut(HasLeft));
        else GoOut(HasLeft);
    }

    private static void Chat()
    {
        if (chats > 0)
        {
            if (whim.Next(2) == 0) battle.connecter.SendStamp(1);
            else battle.connecter.SendPoint(new(whim.Next(-300, 300), whim.Next(-300, 300)));
        }
        chats = Time.unscaledNow + whim.NextDouble() * 20;
    }

    private static bool IsOver()
    {
        if (phase != battle.GetPhase())
        {
            battle.clearMng.exitCall = null; // the result's pages aren't in this game
            (phase, steps, decided) = (battle.GetPhase(), steps + 1, Time.unscaledNow + ThinkingTime());
            if (battle.process.isNetwork && phase is Phase.Touch or Phase.RefreshGameClear or Phase.RefreshGameOver) // alone everybody has a battle of his own
                journal.Add($"{BareBattle.Describe()} {ChanceOf(battle).mt[0]:x}.{DrawnOf(ChanceOf(battle))}");
        }
        bool isPaid = nm.resultMultiHostData != null || nm.resultMultiGuestData != null;
        end = (TransitMode)ed.transitParamTo == Home_Home ? SentHome : phase == Phase.GameClear && isPaid ? Won : hasLost ? "lost" : null;
        isGone = end == SentHome; // home isn't in this game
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
        if (recoveries++ < MostRecoveries) nm.Continue(ed.userInfo.hash, Together, static _ => battle.connecter.SendContinue());
        else battle.connecter.SendGameOver();
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "failedCall")]
    private static extern ref Action FailedCallOf(BattleInfoConnecter connecter);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "isLeaving")]
    private static extern ref bool IsLeaving(BattlePageManager pages);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "sendGiveUpCall")]
    private static extern ref Action GiveUpCallOf(BattleInfoConnecter connecter);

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
