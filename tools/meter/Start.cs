using System.Diagnostics;
using Desktop;
using Raylib = Raylib_cs.Raylib;

namespace Speed;

/// <summary>
/// Measures the time from the start to the first picture, a sentence on a background, and compares it with a program that only makes plain calls. Each start is
/// a separate process, which is compiled in advance like the game. Only the best of several starts counts, because the others were disturbed.
/// </summary>
internal static class Start
{
    public const string Name = "start with a sentence";
    private const int Times = 7;
    private const double MostTimesPlain = 1.4;

    /// <summary>Returns whether the engine stays within its limit.</summary>
    public static bool Measure()
    {
        string folder = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../.."));
        using (var compiler = Process.Start("dotnet",
            ["publish", Path.Combine(folder, "../tools/meter"), "-c", "Release", "-p:NoBuild=true", "-v", "q", "--nologo"])) compiler.WaitForExit();
        string program = Path.Combine(folder, "publish/Meter/release/speed");
        var (engine, plain) = (Best(program, "engine"), Best(program, "plain"));
        bool holds = engine.milliseconds <= plain.milliseconds * MostTimesPlain && engine.megabytes <= plain.megabytes * MostTimesPlain;
        Console.WriteLine($"{Name}: {engine.milliseconds:0} ms of all threads ({engine.milliseconds / plain.milliseconds:0.00} of plain), {engine.megabytes:0} MB ({engine.megabytes / plain.megabytes:0.00} of plain){(holds ? "" : "  TOO SLOW")}");
        return holds;
    }

    private static (double milliseconds, double megabytes) Best(string program, string way)
    {
        var best = (milliseconds: double.MaxValue, megabytes: double.MaxValue);
        for (int i = 0; i < Times; i++)
        {
            using var process = Process.Start(new ProcessStartInfo(program, ["--first-picture", way]) { RedirectStandardOutput = true });
            var numbers = process.StandardOutput.ReadToEnd().Split('\n')[^2].Split(' ');
            best = (Math.Min(best.milliseconds, double.Parse(numbers[0])), Math.Min(best.megabytes, double.Parse(numbers[1])));
        }
        return best;
    }

    /// <summary>Runs in the processes that are started.</summary>
    public static void ShowFirstPicture(string way)
    {
        if (way == "plain") ShowPlainly();
        else ShowWithEngine();
        using var self = Process.GetCurrentProcess();
        Console.WriteLine($"{ProcessorTime.ofAllThreads} {self.WorkingSet64 / 1e6}");
    }

    private static void ShowWithEngine()
    {
        var window = new Window("start", (750, 1334));
        var camera = new SceneObject("camera").Add<Camera>();
        camera.clears = true;
        var canvas = new SceneObject("canvas");
        canvas.Add<UIRoot>();
        canvas.Add<UIPanel>();
        var ground = new SceneObject("ground");
        ground.transform.SetParent(canvas.transform);
        ground.Add<UITexture>().mainTexture = Texture.white;
        ground.Get<UITexture>().SetSize(700, 300);
        var label = new SceneObject("label");
        label.transform.SetParent(canvas.transform);
        label.Add<UILabel>().SetSize(600, 40);
        (label.Get<UILabel>().text, label.Get<UILabel>().color) = ("The first sentence of all.", Color.black);
        World.Step();
        window.Show();
    }

    private static void ShowPlainly()
    {
        Raylib.SetTraceLogLevel(Raylib_cs.TraceLogLevel.Warning);
        Raylib.InitWindow(750, 1334, "start");
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.DrawRectangle(25, 517, 700, 300, Raylib_cs.Color.White);
        Raylib.DrawText("The first sentence of all.", 75, 647, 40, Raylib_cs.Color.Black);
        Raylib.EndDrawing();
    }
}
