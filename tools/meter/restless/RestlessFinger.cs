using Net;
using Server;
using Viewer;

namespace Speed;

/// <summary>
/// Touches, holds and drags everything that can be touched, starting with what it has touched least, and sometimes presses the back key. From time to time, the
/// server stops and returns without its sessions, or the program ends and starts again with the same player. After each series of touches, it must still be
/// possible to continue.
/// </summary>
internal sealed class RestlessFinger
{
    private const int LongestBurst = 200, LongestBurstInLessons = 12, Patience = 600, MostTold = 20;
    private const int OneInBack = 20, OneInPull = 8, OneInHold = 12, OneInHaste = 4, OneInStop = 12, OneInEnd = 6, OneInSearch = 4;

    private readonly bool isLed;
    /// <summary>The folder of an existing player. The game uses a copy of it.</summary>
    private readonly string origin;
    private readonly TransitMode? haunt;
    private readonly List<string> touched = [], complaints = [];
    private readonly Dictionary<string, int> times = [], places = [];
    private readonly HashSet<string> told = [], steps = [];
    private LocalServer server;
    private int port;
    private Device device;
    private Random chance;
    private int seed;

    private static SceneManager sm => SceneManager.instance;
    private static ExternalData ed => ExternalData.instance;

    private static TransitMode Page => (TransitMode)(sm.nowScene?.to ?? 0);

    /// <summary>The player's progress in the lessons.</summary>
    private static string Step => GameManager.instance != null ? $"{ed.getPlayerTutorialProgress} in turn {GameManager.instance.getTurn}"
        : ed.tutorialIndex == 0 ? $"{ed.getPlayerTutorialProgress} at {Page}" : $"{ed.getPlayerTutorialProgress}.{ed.tutorialIndex}";

    private static bool IsAtHome => SceneManager.IsExsistNowScene(SceneList.SceneHome) && !sm.isTransiting
        && sm.GetNowSceneCache() is { isReady: true } home && home.IsAllPageIn()
        && CommonManager.isInstance && CommonManager.instance.pageManager.transitMode == TransitMode.Common_In;

    private RestlessFinger(int seed, string who)
    {
        this.seed = seed;
        if (who == "lessons") isLed = true;
        else if (Directory.Exists(who)) origin = who;
        else if (who != null) haunt = Enum.Parse<TransitMode>(who);
    }

    /// <param name="who">"lessons" for new players, the folder of an existing player, or a page that a new player often opens. Null for a player who opens any
    /// page.</param>
    /// <returns>The errors that were found.</returns>
    public static IReadOnlyList<string> Play(int touches, int seed, string who)
    {
        Time.isCounted = true;
        var finger = new RestlessFinger(seed, who);
        Log.heard += finger.Hear;
        finger.Arrive();
        while (finger.touched.Count < touches) finger.PlayOn();
        finger.Leave();
        Log.heard -= finger.Hear;
        Console.WriteLine($"\nseen: {string.Join(", ", finger.places.OrderByDescending(static place => place.Value).Select(static place => $"{place.Key} {place.Value}"))}");
        return finger.complaints;
    }

    private void PlayOn()
    {
        if (chance.Next(OneInStop) == 0)
        {
            touched.Add("the server stops");
            StopServer();
        }
        if (haunt is { } page && IsAtHome) GoTo(page);
        for (int i = chance.Next(isLed ? LongestBurstInLessons : LongestBurst); i >= 0 && !device.hasQuit; i--) Touch();
        if (server == null) StartServer();
        if (chance.Next(OneInEnd) == 0) device.Quit();
        int burstEnd = touched.Count;
        if (!GoesOn()) Complain($"nothing leads on from {Page}{(isLed ? $", lesson {Step}" : "")}", burstEnd);
        else if (!isLed || !ed.isFinishedTutorial) return;
        Leave();
        seed++;
        Arrive();
    }

    /// <summary>
    /// In the lessons, players who do what the guide asks for must reach the next step. All others must be able to return home. Windows that are in the way are
    /// closed by chance.
    /// </summary>
    private bool GoesOn()
    {
        steps.Add(Step);
        for (int i = 0; i < Patience; i++)
        {
            if (device.hasQuit) RunAgain();
            if (isLed ? steps.Add(Step) : IsAtHome) return true;
            if (chance.Next(OneInSearch) == 0) Touch();
            else if (isLed || chance.Next(2) == 0) Pupil.GoOn();
            else PressBack();
        }
        return false;
    }

    // ---- the program --------------------------------------------------------------------------------------------

    /// <summary>Each seed is a new player, who doesn't depend on the previous ones.</summary>
    private void Arrive()
    {
        chance = new(seed);
        times.Clear();
        Folders.data = Directory.CreateTempSubdirectory("restless").FullName;
        foreach (string file in origin == null ? [] : Directory.GetFiles(origin, "*", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(Folders.data, Path.GetRelativePath(origin, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy));
            File.Copy(file, copy);
        }
        Run();
    }

    private void Run()
    {
        StartServer();
        (NetworkManager.ownServer, NetworkManager.isServerWithin) = (server.address, true);
        Services.device = device = new Device();
        steps.Clear();
        Scenes.Load("SceneLauncher");
    }

    private void RunAgain()
    {
        touched.Add("end of the program");
        End();
        Run();
    }

    private void End()
    {
        NextRun.Begin();
        StopServer();
    }

    private void Leave()
    {
        End();
        Directory.Delete(Folders.data, recursive: true);
    }

    private void StartServer()
    {
        server = LocalServer.Start(Folders.players, port, hasEditors: true, hasLessons: isLed);
        port = new Uri(server.address).Port; // the next server uses the same address
    }

    private void StopServer()
    {
        server?.Dispose();
        server = null;
    }

    /// <summary>Opens a page. The player's rank makes everything available there, and there are enough coins and jewels for a while.</summary>
    private void GoTo(TransitMode page)
    {
        const uint Rank = 60;
        var nm = NetworkManager.instance;
        if (ed.getPlayerRank < Rank)
        {
            foreach (var type in new[] { GameConfig.PresentItemType.Coin, GameConfig.PresentItemType.Jewel,
                GameConfig.PresentItemType.BattleSkipBill }) Ask(heard => nm.ModItem((uint)type, 5000, heard));
            Ask(heard => nm.ModPlayerRank(Rank, heard));
            Ask(heard => nm.ModStamina(5000, heard));
            var units = ed.teamUnits.Values.Take(40)
                .Select((unit, i) => KeyValuePair.Create($"{i}",
                    new EventInfoData(new CharaData(unit.id)) { seq = (uint)i + 1, num = 1, type = (uint)GameConfig.PresentItemType.Charactor }));
            Ask(heard => nm.AddChara(new(units), heard));
        }
        ed.achievementData.u_achievement["1009"] = new(); // the last lesson before the league
        touched.Add($"link to {page}");
        sm.Go(page);
    }

    private static void Ask(Action<Action<CommonData>> call)
    {
        bool isAnswered = false;
        call(_ => isAnswered = true);
        for (int i = 0; i < 300 && !isAnswered; i++) World.Step();
    }

    // ---- touches ------------------------------------------------------------------------------------------------

    private void Touch()
    {
        World.Step(chance.Next(1, 25));
        places[$"{Page}"] = places.GetValueOrDefault($"{Page}") + 1;
        var at = new Vector2(chance.Next(Screen.width), chance.Next(Screen.height)); // some scenes react to touches anywhere
        string name = $"{at.x:0},{at.y:0}";
        var targets = World.FindAll<BoxCollider>().FindAll(Finger.IsInFront);
        if (targets.Count > 0)
        {
            var target = targets.MinBy(target => times.GetValueOrDefault(target.sceneObject.path) * chance.NextSingle());
            (name, at) = (target.sceneObject.path, Finger.PointOf(target));
            times[name] = times.GetValueOrDefault(name) + 1;
        }
        touched.Add($"{Page}: {name}");
        Touches.Press(0, at);
        World.Step(chance.Next(1, 5));
        if (chance.Next(OneInHold) == 0)
        {
            touched[^1] += ", held";
            World.Step(90);
        }
        if (chance.Next(OneInPull) == 0)
        {
            touched[^1] += ", pulled";
            for (var way = new Vector2(chance.Next(-40, 40), chance.Next(-80, 80)); chance.Next(12) > 0; at += way, World.Step()) Touches.Move(0, at);
        }
        Touches.Release(0, at);
        if (chance.Next(OneInHaste) == 0) // an impatient player
        {
            touched[^1] += ", three times";
            for (int i = 0; i < 2; i++)
            {
                World.Step(chance.Next(3, 10));
                Touches.Press(0, at);
                World.Step();
                Touches.Release(0, at);
            }
        }
        if (chance.Next(OneInBack) == 0) PressBack();
    }

    private void PressBack()
    {
        touched.Add($"{Page}: back");
        Keys.Press(Key.Back);
        World.Step(2);
        Keys.Release(Key.Back);
        World.Step(20);
    }

    private void Hear(LogLevel level, string text)
    {
        if (level == LogLevel.Info) return;
        string source = string.Join('\n', Environment.StackTrace.Split('\n').Where(static line => line.Contains("/game/")).Take(8));
        if (told.Add(source == "" ? text : source)) Complain($"{text}\n{source}", touched.Count);
    }

    private void Complain(string what, int end)
    {
        complaints.Add(what);
        Console.WriteLine($"\nSeed {seed}: {what}\nafter\n   {string.Join("\n   ", touched.Take(end).TakeLast(MostTold))}");
    }

    private sealed class Device : PlainDevice
    {
        public bool hasQuit { get; private set; }

        public override void Quit() => hasQuit = true;
    }
}
