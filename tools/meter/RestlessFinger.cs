using Server;

namespace Speed;

/// <summary>
/// Touches and pulls whatever can be touched, first what it knows least, sometimes with the back key in between; and notes what the game complains of. The
/// server stands still now and then, and comes back without its sessions.
/// </summary>
internal sealed class RestlessFinger(int seed)
{
    private const int LongestStuck = 600, OneInBack = 20, OneInPull = 8, TouchesTold = 8;
    private const int BetweenStops = 250, StopLength = 12, BetweenWeighings = 5000;

    private readonly Random chance = new(seed);
    private readonly List<string> touched = [];
    private readonly Dictionary<string, int> times = [];
    private readonly HashSet<string> complaints = [], places = [];
    private int stuck;

    private static SceneManager sm => SceneManager.instance;

    /// <returns>How many different complaints there were.</returns>
    public static int Play(int touches, int seed)
    {
        Console.WriteLine($"{touches} touches, seed {seed}");
        string folder = Directory.CreateTempSubdirectory("restless").FullName;
        Folders.data = folder;
        var server = LocalServer.Start(Path.Combine(folder, "server"), hasEditors: true);
        NetworkManager.ownServer = server.address;
        var finger = new RestlessFinger(seed);
        Log.heard += finger.Note;
        Scenes.Load("SceneLauncher");
        for (int i = 1; i <= touches && finger.stuck < LongestStuck; i++)
        {
            if (i % BetweenStops == 0) server.Dispose();
            if (i % BetweenStops == StopLength && i > BetweenStops) server = LocalServer.Start(Path.Combine(folder, "server"), new Uri(server.address).Port, hasEditors: true);
            finger.Touch();
            if (i % BetweenWeighings == 0) Console.WriteLine($"after {i} touches: {GC.GetTotalMemory(true) >> 20} MB at {Where}");
        }
        Log.heard -= finger.Note;
        if (finger.stuck >= LongestStuck) finger.Note(LogLevel.Error, $"nothing can be touched any more at {Where}");
        Console.WriteLine($"\nseen: {string.Join(", ", finger.places.Order())}");
        server.Dispose();
        Directory.Delete(folder, recursive: true);
        return finger.complaints.Count;
    }

    private static string Where => $"{sm.nowScene?.scene} {(sm.GetNowSceneCache() == null ? "" : sm.GetNowSceneCache().transitMode)}";

    private void Touch()
    {
        Pass(chance.Next(1, 25));
        places.Add(Where);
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
