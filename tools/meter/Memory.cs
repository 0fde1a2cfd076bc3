using System.Diagnostics;
using System.Runtime.CompilerServices;
using Desktop;
using Server;
using Viewer;

namespace Speed;

/// <summary>Measures the memory of the game while a player goes through the same pages again and again. It must not grow with the number of rounds.</summary>
internal static class Memory
{
    public const string Name = "memory";
    private const int Rounds = 4, FramesOfAVisit = 30;

    /// <summary>The highest allowed growth from the end of the first round to the end of the last one, in MB. The first round loads code and tables.</summary>
    private const long MostGrowth = 40;

    private static readonly (SceneList scene, TransitMode page)[] Round =
        [(SceneList.SceneUnit, TransitMode.Unit_Top), (SceneList.SceneGacha, TransitMode.Gasha_Top), (SceneList.SceneShop, TransitMode.Shop_MenuTop),
            (SceneList.SceneMission, TransitMode.Mission_Story_Top), (SceneList.SceneHome, TransitMode.Home_Home)];

    public static bool Measure(Window window)
    {
        MemoryWatch.ReturnLargeBlocks();
        string folder = Directory.CreateTempSubdirectory("players").FullName;
        using var server = LocalServer.Start(folder, hasEditors: true);
        var visitor = new Visitor(server.address);
        visitor.Arrive("Hana");
        Look(window);
        Console.WriteLine($"{"",-16} {"process",8} {"managed",8} {"pictures",9}  MB");
        Tell("home");
        long first = 0, last = 0;
        WeakReference battle = null;
        for (int i = 1; i <= Rounds; i++)
        {
            foreach (var (scene, page) in Round) Visit(visitor, window, scene, page);
            visitor.Fight();
            battle = Watch();
            Look(window);
            Tell($"battle {i}");
            Visit(visitor, window, SceneList.SceneHome, TransitMode.Home_Home);
            last = Tell($"home {i}");
            if (i == 1) first = last;
        }
        Bundle.ReleaseUnused();
        bool isOver = !battle.IsAlive, holds = last - first <= MostGrowth && isOver;
        Console.WriteLine($"{Rounds - 1} rounds: {last - first:+0;-0;0} MB{(isOver ? "" : ", and the last battle is still held")}{(holds ? "" : "  TOO MUCH")}");
        World.Clear();
        return holds;
    }

    private static void Visit(Visitor visitor, Window window, SceneList scene, TransitMode page)
    {
        visitor.Go(page);
        Look(window);
    }

    /// <summary>Pictures are only sent to the graphics card when they are drawn.</summary>
    private static void Look(Window window)
    {
        for (int i = 0; i < FramesOfAVisit; i++)
        {
            World.Step();
            window.Show();
        }
    }

    /// <summary>This is a separate method, because the calling one would hold a reference to the battle itself.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Watch() => new(GameManager.instance);

    private static long Tell(string when)
    {
        using var self = Process.GetCurrentProcess();
        long process = self.WorkingSet64 >> 20;
        Console.WriteLine($"{when,-16} {process,8} {GC.GetGCMemoryInfo(GCKind.Any).TotalCommittedBytes >> 20,8} {CardTexture.all.bytes >> 20,9}");
        return process;
    }
}
