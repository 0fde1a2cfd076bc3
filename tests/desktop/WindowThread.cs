using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using Desktop;

namespace Tests.OnDesktop;

/// <summary>One window for all tests that need it, with the thread to which it belongs.</summary>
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
            Screen.Resize(750, 1334); // as the tests without a window know it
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
