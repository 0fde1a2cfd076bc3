using System.Collections.Concurrent;
using System.Net;
using Xunit.Runner.Common;
using Xunit.Sdk;
using Xunit.v3;

namespace Tests.Runner;

/// <summary>Runs tests in one of the processes. The dealer sends a class with its tests, receives the results, and then sends the next class.</summary>
internal sealed class Share(TextWriter dealer) : IMessageSink
{
    /// <summary>The longest value in a failure message. The part that differs is often at the end of a line.</summary>
    private const int LongestShown = 1000;

    private static readonly TimeSpan LastHour = TimeSpan.FromHours(23);

    public static async Task Run()
    {
        var share = new Share(Console.Out);
        Console.SetOut(TextWriter.Null); // the game's log
        Console.SetError(TextWriter.Null);
        // A test must end on the game day on which it began. Tests that need the next day change the clock themselves.
        if ((DateTime.UtcNow + TimeUtility.serverOffset).TimeOfDay > LastHour) TimeUtility.serverOffset -= TimeSpan.FromHours(1);
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:9"); // tests must not use the computer's own proxy, and nothing listens at this address
        var named = new BlockingCollection<string[]>();
        _ = Task.Run(() =>
        {
            while (Console.ReadLine() is { } line) named.Add(line.Split(' '));
            Environment.Exit(0); // ends with the dealer, even during a test
        });

        TestContext.SetForInitialization(null, false, false);
        var assembly = typeof(Share).Assembly;
        var framework = new InProcessFrontController(new XunitTestFramework(), assembly, null);
        var settings = new TestAssemblyConfiguration
        {
            SynchronousMessageReporting = true, // otherwise messages get lost if the process crashes
            PrintMaxStringLength = LongestShown,
        };
        foreach (string[] names in named.GetConsumingEnumerable())
            await framework.FindAndRun(share, TestFrameworkOptions.ForDiscovery(settings), TestFrameworkOptions.ForExecution(settings),
                test => names.Contains(test.TestMethodName), new(), [assembly.GetType(names[0])]);
    }

    public bool OnMessage(IMessageSinkMessage message)
    {
        if (message is ITestMethodStarting or ITestStarting or ITestPassed or ITestSkipped or IErrorMetadata or ITestAssemblyFinished)
            dealer.WriteLine(message.ToJson());
        return true;
    }
}
