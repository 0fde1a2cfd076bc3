using System.Diagnostics;
using Desktop;
using Server;
using Viewer;

namespace Speed;

/// <summary>Measures how long a player has to wait after a tap. Only the best of several attempts counts, because the others were disturbed.</summary>
internal sealed record Walk(string name, double mostSeconds, Action<Visitor> begin, Action tap, Func<bool> isThere)
{
    private const int Times = 3;
    private const uint FirstMission = 100101;

    private static SceneManager sm => SceneManager.instance;

    public static readonly Walk[] All =
    [
        new("from the title to home", 3,
            static visitor => visitor.Go(TransitMode.Title_Title),
            static () => sm.Go(TransitMode.Connect_Connecting),
            static () => sm.GetPageManager<HomeManager>() is { isReady: true } home && home.IsAllPageIn()),
        new("from the team to the first turn", 3,
            static visitor =>
            {
                UIManager.instance.SetSelectMissionData(FirstMission, null);
                ExternalData.instance.userInfo.isStoryPlay = false; // otherwise, the story would come first
                visitor.Go(TransitMode.Location_Top_mission_Solo_Setting);
            },
            static () => UIManager.instance.OnClickSelectMissionStageSolo(),
            static () => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.Touch),
    ];

    public bool Measure(Window window)
    {
        string folder = Directory.CreateTempSubdirectory("players").FullName;
        using var server = LocalServer.Start(folder, hasEditors: true);
        var visitor = new Visitor(server.address);
        visitor.Arrive("Hana");
        double best = double.MaxValue;
        for (int i = 0; i < Times; i++)
        {
            begin(visitor);
            best = Math.Min(best, Go(window));
        }
        World.Clear();
        bool holds = best <= mostSeconds;
        Console.WriteLine($"{name}: {best:0.0} s{(holds ? "" : "  TOO SLOW")}");
        return holds;
    }

    private double Go(Window window)
    {
        var (clock, way) = (new FrameClock(), Stopwatch.StartNew());
        tap();
        while (!isThere())
        {
            int frames = clock.Wait(window.Listen);
            World.Step(frames);
            window.Show();
        }
        return way.Elapsed.TotalSeconds;
    }
}
