using System.Runtime.CompilerServices;
using Net;
using Xunit.Sdk;
using Xunit.v3;

// There is one world, so tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]

namespace Tests;

/// <summary>Begins and ends with an empty world, and hears what is logged.</summary>
public abstract class WorldTest : IDisposable
{
    /// <summary>Tests keep off the player's own files, and off those of other tests that run beside them.</summary>
    private static readonly string data = Directory.CreateTempSubdirectory("data").FullName;

    protected const int MostFrames = 3 * 60 * Time.FramesPerSecond;

    protected readonly List<string> errors = [];

    protected WorldTest()
    {
        Folders.data = data;
        Preferences.DeleteAll();
        World.Clear();
        Time.isCounted = true;
        NetworkManager.assetbundleURL = ""; // bundles are those that came with the program
        Screen.Resize(750, 1334); // a test with a window has its own size
        Log.heard += Hear;
    }

    public virtual void Dispose()
    {
        Log.heard -= Hear;
        World.Clear();
    }

    /// <summary>Runs frames until something has come about. The limit is only for tests that fail.</summary>
    public static void StepUntil(Func<bool> isDone, [CallerArgumentExpression(nameof(isDone))] string what = "")
    {
        for (int i = 0; i < MostFrames && !isDone(); i++) World.Step();
        Assert.True(isDone(), $"It takes too long: {what}");
    }

    /// <summary>Asks a server, and waits for the status of its answer.</summary>
    protected static int Ask(Action<Action<CommonData>> call)
    {
        int status = 0;
        call(answer => status = answer.status_code);
        StepUntil(() => status != 0);
        return status;
    }

    protected static void MustAnswer(Action<Action<CommonData>> call) => Assert.Equal(200, Ask(call));

    private void Hear(LogLevel level, string text)
    {
        if (level != LogLevel.Info) errors.Add(text);
    }

    /// <summary>A finger, evenly, in so many frames.</summary>
    protected static void Pull(Vector2 start, Vector2 end, int frames)
    {
        Touches.Press(0, start);
        World.Step();
        for (int i = 1; i <= frames; i++)
        {
            Touches.Move(0, Vector2.Lerp(start, end, (float)i / frames));
            World.Step();
        }
        Touches.Release(0, end);
        World.Step();
    }
}
