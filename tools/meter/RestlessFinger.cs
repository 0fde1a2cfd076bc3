using Net;
using Server;

namespace Speed;

/// <summary>
/// Touches and pulls whatever can be touched, first what it knows least, sometimes with the back key in between; and notes what the game complains of. The
/// server stands still now and then, and comes back without its sessions.
/// </summary>
internal sealed class RestlessFinger(int seed)
{
    private const int LongestStuck = 600, LongestStay = 500, OneInBack = 20, OneInPull = 8, OneInHaste = 4, TouchesTold = 8;
    private const int BetweenStops = 250, StopLength = 12, BetweenWeighings = 1000;

    private readonly Random chance = new(seed);
    private readonly List<string> touched = [];
    private readonly Dictionary<string, int> times = [];
    private readonly HashSet<string> complaints = [];
    private readonly Dictionary<string, int> places = [];
    private int stuck, stay, arrival;
    private string place;

    private static SceneManager sm => SceneManager.instance;

    /// <param name="haunt">Where the player often goes from home, with all that he needs there.</param>
    /// <returns>How many different complaints there were.</returns>
    public static int Play(int touches, int seed, TransitMode? haunt)
    {
        Console.WriteLine($"{touches} touches, seed {seed} {haunt}");
        string folder = Directory.CreateTempSubdirectory("restless").FullName;
        Folders.data = folder;
        var server = LocalServer.Start(Path.Combine(folder, "server"), hasEditors: true);
        NetworkManager.ownServer = server.address;
        var finger = new RestlessFinger(seed);
        Log.heard += finger.Note;
        Scenes.Load("SceneLauncher");
        bool isEquipped = false;
        for (int i = 1; i <= touches && finger.stuck < LongestStuck && finger.stay < LongestStay; i++)
        {
            if (i % BetweenStops == 0) server.Dispose();
            if (i % BetweenStops == StopLength && i > BetweenStops)
                server = LocalServer.Start(Path.Combine(folder, "server"), new Uri(server.address).Port, hasEditors: true);
            if (haunt is { } page && IsAtHome && finger.chance.Next(4) == 0)
            {
                if (!isEquipped) Equip();
                isEquipped = true;
                ExternalData.instance.achievementData.u_achievement["1009"] = new(); // the last lesson before the league
                finger.touched.Add($"link to {page}");
                UIManager.instance.LoadSceneFromTransitParam(new(SceneOf(page), page));
            }
            finger.Touch();
            if (i % BetweenWeighings == 0) Console.WriteLine($"after {i} touches: {GC.GetTotalMemory(true) >> 20} MB at {Where}");
        }
        Log.heard -= finger.Note;
        if (finger.stuck >= LongestStuck) finger.Note(LogLevel.Error, $"nothing can be touched any more at {Where}");
        if (finger.stay >= LongestStay)
            finger.Note(LogLevel.Error,
                $"no touch leads on from {Where}; the first were\n   {string.Join("\n   ", finger.touched.Skip(finger.arrival - 2).Take(TouchesTold * 2))}");
        Console.WriteLine($"\nseen: {string.Join(", ", finger.places.OrderByDescending(static place => place.Value).Select(static place => $"{place.Key} {place.Value}"))}");
        server.Dispose();
        Directory.Delete(folder, recursive: true);
        return finger.complaints.Count;
    }

    private static string Where => $"{sm.nowScene?.scene} {(sm.GetNowSceneCache() == null ? "" : sm.GetNowSceneCache().transitMode)}";

    private static bool IsAtHome => SceneManager.IsExsistNowScene(SceneList.SceneHome) && !sm.isTransiting
        && sm.GetNowSceneCache() is { isReady: true } home && home.IsAllPageIn()
        && CommonManager.isInstance && CommonManager.instance.pageManager.transitMode == TransitMode.Common_In;

    private static SceneList SceneOf(TransitMode page) =>
        page is TransitMode.Debug_APITop ? SceneList.SceneDebugAPI : Enum.Parse<SceneList>("Scene" + $"{page}".Split('_')[0]);

    /// <summary>Nothing is closed to him, and he can pay for a while.</summary>
    private static void Equip()
    {
        var (ed, nm) = (ExternalData.instance, NetworkManager.instance);
        foreach (var type in new[] { GameConfig.PresentItemType.Coin, GameConfig.PresentItemType.Jewel,
            GameConfig.PresentItemType.BattleSkipBill }) Ask(heard => nm.ModItem((uint)type, 5000, heard));
        Ask(heard => nm.ModPlayerRank(60, heard));
        Ask(heard => nm.ModStamina(5000, heard));
        var units = ed.teamUnits.Values.Take(40)
            .Select((unit, i) => KeyValuePair.Create($"{i}",
                new EventInfoData(new CharaData(unit.id)) { seq = (uint)i + 1, num = 1, type = (uint)GameConfig.PresentItemType.Charactor }));
        Ask(heard => nm.AddChara(new(units), heard));
    }

    private static void Ask(Action<Action<CommonData>> call)
    {
        bool isAnswered = false;
        call(_ => isAnswered = true);
        for (int i = 0; i < 300 && !isAnswered; i++) Pass(1);
    }

    private void Touch()
    {
        Pass(chance.Next(1, 25));
        places[Where] = places.GetValueOrDefault(Where) + 1;
        if (Where != place) (stay, place, arrival) = (0, Where, touched.Count);
        stay++;
        var targets = World.FindAll<BoxCollider>().Select(static target => (target, at: PointOf(target)))
            .Where(static each => TouchTarget.At(each.at, out _) == each.target.sceneObject).ToList();
        stuck = targets.Count == 0 ? stuck + 1 : 0;
        var at = new Vector2(chance.Next(Screen.width), chance.Next(Screen.height)); // some scenes hear a finger anywhere
        if (stuck == 0)
        {
            (var target, at) = targets.MinBy(each => times.GetValueOrDefault(NameOf(each.target)) * chance.NextSingle());
            string name = NameOf(target);
            times[name] = times.GetValueOrDefault(name) + 1;
            touched.Add(name);
        }
        Touches.Press(0, at);
        Pass(chance.Next(1, 5));
        if (chance.Next(OneInPull) == 0)
            for (var way = new Vector2(chance.Next(-40, 40), chance.Next(-80, 80)); chance.Next(12) > 0; at += way, Pass(1)) Touches.Move(0, at);
        Touches.Release(0, at);
        for (int i = chance.Next(OneInHaste) == 0 ? 2 : 0; i > 0; i--) // nothing seems to happen yet
        {
            Pass(chance.Next(3, 10));
            Touches.Press(0, at);
            Pass(1);
            Touches.Release(0, at);
        }
        if (chance.Next(OneInBack) > 0) return;
        touched.Add("back");
        Keys.Press(Key.Back);
        Pass(2);
        Keys.Release(Key.Back);
    }

    private static string NameOf(BoxCollider target) => $"{Where}: {target.sceneObject.path}";

    private static Vector2 PointOf(BoxCollider target) =>
        Camera.Seeing(target.sceneObject.layer) is { } camera ? camera.ToScreen(target.transform.ToWorld(target.center)) : new Vector2(-1, -1);

    private static void Pass(int frames)
    {
        World.Step(frames);
        Thread.Sleep(2); // answers and files take their time
    }

    private void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Info) return;
        string source = string.Join('\n', Environment.StackTrace.Split('\n').Where(static line => line.Contains("/game/")).Take(8));
        if (!complaints.Add(source == "" ? text : source)) return;
        Console.WriteLine($"\n{text}\n{source}\nafter\n   {string.Join("\n   ", touched.TakeLast(TouchesTold))}");
    }
}
