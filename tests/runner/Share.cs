using System.Collections.Concurrent;
using System.Net;
using Xunit.Runner.Common;
using Xunit.Sdk;
using Xunit.v3;

namespace Tests.Runner;

/// <summary>One process's share of the tests. The dealer names a class and what is to run of it, is told how that goes, and then names the next.</summary>
internal sealed class Share(TextWriter dealer) : IMessageSink
{
    /// <summary>What a test finds wrong often stands at the end of a line.</summary>
    private const int LongestShown = 1000;

    private static readonly TimeSpan LastHour = TimeSpan.FromHours(23);

    public static async Task Run()
    {
        var share = new Share(Console.Out);
        Console.SetOut(TextWriter.Null); // the game's log
        Console.SetError(TextWriter.Null);
        // What a test begins, it ends on the same day of the game; those that want tomorrow go there themselves.
        if ((DateTime.UtcNow + TimeUtility.serverOffset).TimeOfDay > LastHour) TimeUtility.serverOffset -= TimeSpan.FromHours(1);
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:9"); // many computers have one; nobody listens at this
        var named = new BlockingCollection<string[]>();
        _ = Task.Run(() =>
        {
            while (Console.ReadLine() is { } line) named.Add(line.Split(' '));
            Environment.Exit(0); // with the dealer, whatever is under way
        });

        TestContext.SetForInitialization(null, false, false);
        var assembly = typeof(Share).Assembly;
        var framework = new InProcessFrontController(new XunitTestFramework(), assembly, null);
        var settings = new TestAssemblyConfiguration
        {
            SynchronousMessageReporting = true, // else a dying process takes some along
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
