using Server;

namespace Speed;

/// <summary>Touches whatever can be touched, in no order, sometimes with the back key in between; and notes what the game complains of.</summary>
internal sealed class RestlessFinger(int seed)
{
    private const int LongestStuck = 600, OneInBack = 20, TouchesTold = 8;

    private readonly Random chance = new(seed);
    private readonly List<string> touched = [];
    private readonly HashSet<string> complaints = [];
    private int stuck;

    private static SceneManager sm => SceneManager.instance;

    /// <returns>How many different complaints there were.</returns>
    public static int Play(int touches, int seed)
    {
        Console.WriteLine($"{touches} touches, seed {seed}");
        string folder = Directory.CreateTempSubdirectory("restless").FullName;
        Folders.data = folder;
        using (var server = LocalServer.Start(Path.Combine(folder, "server"), hasEditors: true))
        {
            NetworkManager.ownServer = server.address;
            var finger = new RestlessFinger(seed);
            Log.heard += finger.Note;
            Scenes.Load("SceneLauncher");
            for (int i = 0; i < touches && finger.stuck < LongestStuck; i++) finger.Touch();
            Log.heard -= finger.Note;
            if (finger.stuck >= LongestStuck) finger.Note(LogLevel.Error, $"nothing can be touched any more at {Where}");
            touches = finger.complaints.Count;
        }
        Directory.Delete(folder, recursive: true);
        return touches;
    }

    private static string Where => $"{sm.nowScene?.scene} {(sm.GetNowSceneCache() == null ? "" : sm.GetNowSceneCache().transitMode)}";

    private void Touch()
    {
        Pass(chance.Next(1, 25));
        var targets = World.FindAll<BoxCollider>().Select(static target => (target, at: PointOf(target)))
            .Where(static each => TouchTarget.At(each.at, out _) == each.target.sceneObject).ToList();
        stuck = targets.Count == 0 ? stuck + 1 : 0;
        if (stuck > 0) return;
        var (target, at) = targets[chance.Next(targets.Count)];
        touched.Add($"{Where}: {target.sceneObject.path}");
        Touches.Press(0, at);
        Pass(chance.Next(1, 5));
        Touches.Release(0, at);
        if (chance.Next(OneInBack) > 0) return;
        touched.Add("back");
        Keys.Press(Key.Back);
        Pass(2);
        Keys.Release(Key.Back);
    }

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
