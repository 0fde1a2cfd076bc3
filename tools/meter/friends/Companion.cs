using System.Collections;
using System.Runtime.CompilerServices;
using Net;
using Utility;
using static GameManager;
using static TransitMode;
using Dial = System.Func<(System.Action<string> say, System.Func<string> hear, System.Func<bool> isOpen, System.Action hangUp)>;

namespace Speed;

/// <summary>A simulated player who goes on a mission with friends, or fights against one. Its methods are called through an <see cref="OwnGame"/>.</summary>
internal static partial class Companion
{
    /// <summary>
    /// The run starts in this frame, regardless of how long loading takes. Otherwise, times would be rounded differently when it is repeated.
    /// </summary>
    private const int FirstFrame = 60;

    /// <summary>If no battle has started after this time, the player gives up. In seconds.</summary>
    private const double LongestSearch = 200;

    public const string Won = "won", Lost = "lost", SentHome = "sent home", Alone = "met nobody", HasLeft = "left";

    /// <summary>The state of the battle at the start of each phase, with the state of its random numbers.</summary>
    private static readonly List<string> journal = [];
    private static readonly List<string> errors = [];

    private static IEnumerator life;
    private static Random whim;
    private static Phase phase;
    private static int steps;
    private static double decided, leaves;
    private static bool isGone;
    private static BadPost post;
    private static string end;

    private static NetworkManager nm => NetworkManager.instance;
    private static ExternalData ed => ExternalData.instance;
    private static UIManager um => UIManager.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;
    private static GameManager battle => BareBattle.Battle;

    public static List<string> Journal() => journal;
    public static List<string> Errors() => errors;

    /// <summary>Increases whenever the preparations or the battle make progress.</summary>
    public static int Steps() => steps;

    /// <summary>The player's result. Null until the run has ended.</summary>
    public static string End() => end;

    /// <summary>The players who had left when this player won, as the game reports them to the server.</summary>
    public static List<ulong> Missed() => rooms.leftPlayerIdList;

    /// <summary>What the player has received so far, as the game shows it.</summary>
    public static string Purse() => PurseOf(ed.userInfo.playerData.u_status);

    public static string PurseOf(PlayerStatusData status) => $"{status.coin} coins, {status.friend_point} friend points, {status.stone_free} jewels, rank {status.player_rank}";

    /// <summary>Describes the current state for people who read the log.</summary>
    public static string Tell() => battle?.process == null ? $"{(TransitMode)ed.transitParamTo} {rooms.CurrentPlayerState}"
        : $"turn {battle.getTurn} {battle.GetPhase()}{(battle.process.selector ? ", own turn" : "")}{(battle.process.isNetwork ? "" : ", alone")}";

    public static void Load()
    {
        Folders.data = Directory.CreateTempSubdirectory("friend").FullName;
        AppDomain.CurrentDomain.ProcessExit += static (_, _) =>
        {
            Preferences.Save(); // otherwise, it could still be writing when the folder is deleted
            Directory.Delete(Folders.data, recursive: true);
        };
        Log.heard += static (level, text) =>
        {
            if (level != LogLevel.Info) lock (errors) errors.Add(text);
        };
    }

    /// <summary>Prepares everything that has to be known before the frames count.</summary>
    /// <param name="number">1 for the host.</param>
    /// <param name="ask">Sends a request to the server.</param>
    /// <param name="equip">Gives a player on the server a team, and access to a mission.</param>
    public static void Begin(
        int seed, int number, int players, bool isMatch, Dial dial, Action<string, string, Action<string>> ask, Action<ulong, string, uint> equip)
    {
        World.Clear();
        Preferences.DeleteAll();
        Time.isCounted = SpriteResourceManager.isBare = true;
        (Dice.seed, whim) = (seed, new(seed * 10 + number));
        (steps, decided, leaves, isGone, end, phase) = (0, 0, double.MaxValue, false, null, Phase.Start);
        BareBattle.LoadTables();
        post = BadPost.Open(ask, whim, $"{number}");
        Ask(static heard => nm.StartUp(heard, static failure => throw failure));
        NetworkManager.assetbundleURL = "";
        Ask(heard => nm.Regist($"Mori {number}", heard));
        Ask(nm.Auth);

        var shared = new Random(seed);
        Plan plan = isMatch ? new Match(number, shared) : new Mission(number, players, shared);
        equip(ed.getPlayerId, Json.Write(plan.team), plan.mission);
        Ask(nm.Player);
        plan.Prepare();
        BareBattle.PrepareWay(plan.mission);
        rooms.CreateClient(new Service(dial), $"{ed.getPlayerId}", ed.getPlayerName, static () => ed.getSSId, nm.SignInAgain).regionCode = "us";
        Time.scale = shared.Next(4, 16);
        lock (errors) errors.Clear();
        journal.Clear();
        life = Live(plan);
        while (Time.frame < FirstFrame) World.Step();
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

    /// <summary>Called when the player's device falls asleep, and when it wakes up after the given number of seconds.</summary>
    public static void Sleep(double slept)
    {
        Time.Sleep(slept);
        World.Pause(slept == 0);
    }

    /// <summary>What the player does with the others.</summary>
    private abstract class Plan
    {
        public uint mission { get; protected init; }

        /// <summary>The units in the player's places, alternately in front and behind. Null for empty places.</summary>
        public CharaData[] team { get; protected init; }

        /// <summary>Makes the selections that the player would have made before entering a room.</summary>
        public abstract void Prepare();

        /// <summary>Runs a frame of the preparations. Returns true as soon as the battle is about to open.</summary>
        public abstract bool SetOut();

        /// <summary>Called when the battle has started. The pages that follow it don't exist here.</summary>
        public abstract void Begin();

        public abstract void Act();

        /// <summary>Describes the state in a way that is the same for all players who see it. Null if there is nothing to compare.</summary>
        public abstract string Describe();

        public abstract string FindEnd();

        /// <summary>The player's result if the game is closed now.</summary>
        public virtual string endIfClosed => HasLeft;
    }

    private static IEnumerator Live(Plan plan)
    {
        while (!plan.SetOut())
        {
            if (Time.unscaledNow > LongestSearch)
            {
                GoOut(Alone);
                yield break;
            }
            yield return null;
        }
        steps++;
        LiveObject.Destroy(CommonManager.instance.sceneObject); // it has no pages, so notices can't be shown
        while (battle?.process == null) yield return null;
        BareBattle.HidePanels();
        plan.Begin();
        if (whim.Next(10) == 0) leaves = Time.unscaledNow + whim.Next(90);
        while (!IsOver(plan))
        {
            plan.Act();
            if (Time.unscaledNow > leaves) Leave(plan);
            yield return null;
            if (isGone) yield break;
        }
        double left = Time.unscaledNow + whim.Next(3, 9);
        while (Time.unscaledNow < left) yield return null;
        rooms.ConnectStop(); // the player leaves the result
    }

    private static void GoOut(string how)
    {
        rooms.ConnectStop();
        (end, isGone) = (how, true);
    }

    /// <summary>The player closes the game, or gives up.</summary>
    private static void Leave(Plan plan)
    {
        leaves = double.MaxValue;
        if (whim.Next(2) == 0) battle.GameGiveUpExit();
        else if (rooms.Client.isRunning)
        {
            rooms.Client.SayGoodbye();
            GoOut(plan.endIfClosed);
        }
    }

    private static bool IsOver(Plan plan)
    {
        if (phase != battle.GetPhase())
        {
            (phase, steps, decided) = (battle.GetPhase(), steps + 1, Time.unscaledNow + ThinkingTime());
            if (plan.Describe() is { } text) journal.Add(text);
        }
        end = plan.FindEnd();
        if (end != null) battle.enabled = false;
        return end != null;
    }

    private static string DescribeChance() => $"{ChanceOf(battle).mt[0]:x}.{DrawnOf(ChanceOf(battle))}";

    /// <summary>Sometimes, the player takes longer than allowed.</summary>
    private static double ThinkingTime() => whim.Next(12) == 0 ? 6 : whim.NextDouble() * 1.5;

    private static bool mayChoose => battle.GetPhase() == Phase.Touch && battle.process is BattleProcessSupport { selector: true, thinkTime: > 0 } process
        && MoveOf(process) == null && Time.unscaledNow > decided;

    /// <param name="wanted">The target. If null, the player attacks the closest opponent.</param>
    private static void Strike(Vector2? wanted = null)
    {
        var place = battle.process.selectBuddy;
        var unit = place.front;
        unit.attackType = (CharacterBase.UseAttackType)whim.Next(4); // if there is enough energy
        var others = unit.isDefender ? battle.GetEmUnits() : battle.GetMyUnits();
        var target = wanted ?? GameUtility.GetNearTarget(unit.mapPosition, others, unit)?.mapPosition ?? unit.mapPosition;
        battle.SendInfo(new() { px = target.x, py = target.y, action = (byte)unit.attackType, change = place.change ^ (place.isBack && whim.Next(4) == 0) });
    }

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
