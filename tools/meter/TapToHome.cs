using System.Diagnostics;
using Desktop;
using Server;
using Viewer;

namespace Speed;

/// <summary>How long a known player waits between his tap on the title and home at rest. The best of several ways counts: the others were disturbed.</summary>
internal static class TapToHome
{
    public const string Name = "from the title to home";
    private const int Times = 3;
    private const double MostSeconds = 3;

    public static bool Measure(Window window)
    {
        string folder = Directory.CreateTempSubdirectory("players").FullName;
        using var server = LocalServer.Start(folder, hasEditors: true);
        var visitor = new Visitor(server.address);
        visitor.Arrive("Hana");
        double best = double.MaxValue;
        for (int i = 0; i < Times; i++)
        {
            visitor.Go(SceneList.SceneTitle, TransitMode.Title_Title);
            best = Math.Min(best, Walk(window));
        }
        World.Clear();
        bool holds = best <= MostSeconds;
        Console.WriteLine($"{Name}: {best:0.0} s{(holds ? "" : "  TOO SLOW")}");
        return holds;
    }

    private static double Walk(Window window)
    {
        var (sm, clock, way) = (SceneManager.instance, new FrameClock(), Stopwatch.StartNew());
        sm.LoadScene(SceneList.SceneConnect, TransitMode.Connect_Connecting, false, false, null);
        while (sm.GetPageManager<HomeManager>() is not { isReady: true } home || !home.IsAllPageIn())
        {
            int frames = clock.Wait();
            window.Listen();
            World.Step(frames);
            window.Show();
        }
        return way.Elapsed.TotalSeconds;
    }
}
