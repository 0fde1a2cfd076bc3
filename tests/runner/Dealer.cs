using System.Collections.Concurrent;
using System.Diagnostics;
using Xunit.Runner.Common;
using Xunit.Runner.InProc.SystemConsole;
using Xunit.Sdk;

namespace Tests.Runner;

/// <summary>
/// Runs all tests, or those that have one of the given words in their name or in the name of their class. A process can hold only one world, so several
/// processes share the classes: each takes the next class when it is done, and the classes that took longest the last time come first.
/// </summary>
internal static class Dealer
{
    private const string ShareSign = "--share", Memory = "/dev/shm";
    private const long RoomyBytes = 4L << 30, BytesOfProcess = 384 << 20;

    private static readonly TimeSpan LongestTest = TimeSpan.FromMinutes(10);
    private static readonly string TimesFile = Path.Combine(AppContext.BaseDirectory, "seconds.json");

    /// <summary>The slowest classes. They come first as long as no times are known.</summary>
    private static readonly Type[] LongOnes =
    [
        typeof(Servers.PlayerRequestTests), typeof(Games.StoppedServerTests), typeof(Battle.FightTests), typeof(Games.LeagueHallTests), typeof(Battle.StoryTests),
        typeof(Servers.StoreTests), typeof(Servers.MeetingTests), typeof(Games.LessonWalkTests), typeof(Games.GrowthTests), typeof(Games.CoopRoadTests),
        typeof(Servers.RewardTests), typeof(Games.ShopTests),
    ];

    private static readonly QuietReporterMessageHandler reporter = new(new ConsoleRunnerLogger(false, false, new(Console.In, Console.Out), false));

    /// <summary>Each entry is the name of a class, followed by the names of its tests that are still to run.</summary>
    private static ConcurrentQueue<List<string>> classes;
    private static ConcurrentDictionary<string, double> seconds = [];
    private static int passed, failed;
    private static volatile bool isStopped;

    private static async Task<int> Main(string[] words)
    {
        if (words is [.., ShareSign]) await Share.Run(); // after "dotnet run", the path of this program comes first
        if (words is [['-' or '@', ..], ..]) return await ConsoleRunner.Run(words); // arguments of editors and `dotnet test`
        if (File.Exists(TimesFile)) seconds = Json.Read<ConcurrentDictionary<string, double>>(File.ReadAllText(TimesFile));
        classes = new(typeof(Dealer).Assembly.GetTypes().Where(static type => !type.IsAbstract)
            .OrderByDescending(static type => seconds.GetValueOrDefault(type.FullName, double.MaxValue)).ThenByDescending(LongOnes.Contains)
            .Select(type => (List<string>)[type.FullName, .. type.GetMethods().Where(static method => method.IsDefined(typeof(FactAttribute), true))
                .Select(static method => method.Name)
                .Where(name => words.Length == 0 || words.Any(word => IsMeant(word, type, name)))])
            .Where(static names => names.Count > 1));
        if (classes.IsEmpty) Console.WriteLine("No test has such a name.");
        // Tests save so often that waiting for the disk would take a tenth of their time.
        if (OperatingSystem.IsLinux() && Directory.Exists(Memory) && File.GetUnixFileMode(Memory).HasFlag(UnixFileMode.OtherWrite)
            && new DriveInfo(Memory).AvailableFreeSpace > RoomyBytes)
            Environment.SetEnvironmentVariable("TMPDIR", Memory);
        string folder = Directory.CreateTempSubdirectory("tests").FullName;
        Environment.SetEnvironmentVariable("TMPDIR", folder);
        Console.CancelKeyPress += static (_, press) => press.Cancel = isStopped = true; // this also ends the processes, and their current tests are reported
        long room = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesOfProcess + 1; // a machine may have many cores but little memory
        int most = (int)Math.Min(room, Environment.ProcessorCount);
        try { Task.WaitAll(Enumerable.Range(0, Math.Min(most, classes.Count)).Select(static _ => Task.Run(Deal))); }
        finally { Directory.Delete(folder, true); }
        if (words.Length == 0) File.WriteAllText(TimesFile, Json.Write(seconds));
        Console.WriteLine($"{passed} passed, {failed} failed");
        return passed > 0 && failed == 0 && !isStopped ? 0 : 1;
    }

    /// <summary>Also accepts a name as it is printed when the test fails, with its namespace and arguments.</summary>
    private static bool IsMeant(string word, Type type, string name) => $"{type.Name}.{name}".Contains(word, StringComparison.OrdinalIgnoreCase)
        || $"{type.FullName}.{name}".StartsWith(word.Split('(')[0], StringComparison.Ordinal);

    /// <summary>Lets a process run one class after another. If the process ends too early, its current test has failed, and a new process continues.</summary>
    private static void Deal()
    {
        Process process = null;
        string begun = null;
        using var limit = new Timer(_ => process.Kill(entireProcessTree: true));
        while (!isStopped && classes.TryDequeue(out var names))
        {
            // Files that its tests leave behind are deleted with the folder.
            process ??= Process.Start(new ProcessStartInfo(Environment.ProcessPath, [typeof(Dealer).Assembly.Location, ShareSign])
            {
                RedirectStandardInput = true, RedirectStandardOutput = true,
                Environment = { ["TMPDIR"] = Directory.CreateTempSubdirectory().FullName, ["LC_ALL"] = "C.UTF-8" }, // independent of the developer's language
            });
            try { process.StandardInput.WriteLine(string.Join(' ', names)); }
            catch (IOException) { } // the process has ended meanwhile
            while (true)
            {
                limit.Change(LongestTest, Timeout.InfiniteTimeSpan);
                string line = process.StandardOutput.ReadLine();
                if (line == null)
                {
                    Interlocked.Increment(ref failed);
                    Console.WriteLine($"    {begun ?? names[0]} [FAIL]\n"
                        + $"      Its process has ended too early, or it took longer than {LongestTest.TotalMinutes} minutes.");
                    if (begun != null && names.Count > 1) classes.Enqueue(names);
                    (process, begun) = (null, null);
                    break;
                }
                var message = MessageSinkMessageDeserializer.Deserialize(line, null);
                if (message == null) continue; // output of a library
                reporter.OnMessage(message);
                if (message is ITestMethodStarting method) names.Remove(method.MethodName);
                if (message is ITestStarting test) begun = test.TestDisplayName;
                if (message is ITestPassed) Interlocked.Increment(ref passed);
                if (message is IErrorMetadata) Interlocked.Increment(ref failed);
                if (message is not ITestAssemblyFinished end) continue;
                seconds[names[0]] = (double)end.ExecutionTime;
                break;
            }
        }
        process?.StandardInput.Close();
        process?.WaitForExit();
    }
}
