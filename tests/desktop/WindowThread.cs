using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using Desktop;

namespace Tests.OnDesktop;

/// <summary>A window for all tests of a class, and the thread that owns it.</summary>
public sealed class WindowThread : IDisposable
{
    public const int Width = 300, Height = 400;

    private readonly BlockingCollection<Action> work = [];
    private readonly Thread thread;
    private Window window;

    public WindowThread()
    {
        thread = new Thread(() =>
        {
            foreach (var action in work.GetConsumingEnumerable()) action();
        });
        thread.Start();
    }

    internal void Run(Action<Window> test)
    {
        Assert.SkipWhen(OperatingSystem.IsMacOS(), "A Mac opens windows only on a program's first thread.");
        Exception failure = null;
        using var isDone = new ManualResetEventSlim();
        work.Add(() =>
        {
            try
            {
                window ??= Open();
                Screen.Resize(Width, Height);
                test(window);
            }
            catch (Exception exception) { failure = exception; }
            Screen.Resize(750, 1334); // the size that tests without a window expect
            isDone.Set();
        });
        isDone.Wait();
        if (failure != null) ExceptionDispatchInfo.Throw(failure);
    }

    internal VirtualScreen screen { get; private set; }

    private Window Open()
    {
        screen = new VirtualScreen();
        return new Window("tests", (Width, Height));
    }

    public void Dispose()
    {
        work.Add(() =>
        {
            window?.Dispose();
            screen?.Dispose();
        });
        work.CompleteAdding();
        thread.Join();
    }
}
