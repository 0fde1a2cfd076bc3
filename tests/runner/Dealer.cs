using System.Diagnostics;

namespace Tests.Runner;

/// <summary>
/// Runs all tests, or those whose classes have one of the given words in their names. A process has only one world, so several of them share the
/// classes: whoever is done takes the next, and those that took longest the last time come first.
/// </summary>
internal static class Dealer
{
    private const int MostLines = 40;
    private const string Memory = "/dev/shm";
    private const long RoomyBytes = 4L << 30;

    private static readonly string TimesFile = Path.Combine(AppContext.BaseDirectory, "seconds.json");

    /// <summary>Those that take longest, for the first time, when nothing is known of the others either.</summary>
    private static readonly Type[] LongOnes =
    [
        typeof(Servers.RoadTests), typeof(Games.StoppedServerTests), typeof(Battle.FightTests), typeof(Games.LeagueHallTests), typeof(Battle.StoryTests),
        typeof(Servers.StoreTests), typeof(Servers.MeetingTests), typeof(Games.LessonWalkTests), typeof(Games.GrowthTests), typeof(Games.CoopRoadTests),
        typeof(Servers.RewardTests), typeof(Games.ShopTests),
    ];

    private static int Main(string[] arguments)
    {
        if (arguments is ["--share", var shared])
        {
            Console.SetOut(TextWriter.Null); // the game's log
            Console.SetError(TextWriter.Null);
            _ = Task.Run(static () =>
            {
                Console.OpenStandardInput().ReadByte(); // ends with the dealer
                Environment.Exit(1);
            });
            new Share(shared).Run();
            return 0;
        }
        var seconds = File.Exists(TimesFile) ? Json.Read<Dictionary<string, double>>(File.ReadAllText(TimesFile)) : [];
        string[] classes = [.. typeof(Dealer).Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type.GetMethods().Any(static method => method.IsDefined(typeof(FactAttribute), true)))
            .Where(type => arguments.Length == 0 || arguments.Any(word => type.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
            .OrderByDescending(type => seconds.GetValueOrDefault(type.FullName, double.MaxValue)).ThenByDescending(LongOnes.Contains)
            .Select(static type => type.FullName)];
        if (classes.Length == 0) Console.WriteLine("No class of tests has such a name.");
        // Tests save so often that they would wait for the disk for a tenth of their time.
        if (Directory.Exists(Memory) && new DriveInfo(Memory).AvailableFreeSpace > RoomyBytes) Environment.SetEnvironmentVariable("TMPDIR", Memory);
        string folder = Directory.CreateTempSubdirectory("tests").FullName;
        Console.CancelKeyPress += (_, _) => Directory.Delete(folder, true);
        try
        {
            File.WriteAllLines(Path.Combine(folder, Share.ListName), classes);
            var processes = Enumerable.Range(0, Math.Min(Environment.ProcessorCount, classes.Length)).Select(_ => Start(folder)).ToList();
            processes.ForEach(static process => process.WaitForExit());

            var results = new List<Share.Result>();
            foreach (string name in classes)
            {
                var own = Share.Read(folder, name);
                // Who broke off has told no time, and would come last from then on.
                if (own.TrueForAll(static result => result.failure == null)) seconds[name] = own.Sum(static result => result.seconds);
                results.AddRange(own);
            }
            File.WriteAllText(TimesFile, Json.Write(seconds));
            results.AddRange(processes.Where(static process => process.ExitCode != 0)
                .Select(static process => new Share.Result { test = "A process of tests", failure = $"It ended with {process.ExitCode}." }));

            var failures = results.FindAll(static result => result.failure != null);
            foreach (var result in failures) Console.WriteLine($"{result.test}\n{Shorten(result.failure)}\n");
            Console.WriteLine($"{results.Count - failures.Count} passed, {failures.Count} failed");
            return failures.Count == 0 && results.Count > 0 ? 0 : 1;
        }
        finally { Directory.Delete(folder, true); }
    }

    /// <summary>Without how the test was called, which is always the same.</summary>
    private static string Shorten(string failure)
    {
        var lines = failure.Trim().Split('\n').Where(static line => !line.StartsWith("   at System.R") && !line.StartsWith("   at InvokeStub")).ToList();
        return string.Join('\n', lines.Take(MostLines).Select(static line => $"    {line}"))
            + (lines.Count > MostLines ? $"\n    … and {lines.Count - MostLines} more lines" : "");
    }

    /// <summary>What its tests leave behind goes with the folder.</summary>
    private static Process Start(string folder) =>
        Process.Start(new ProcessStartInfo(Environment.ProcessPath,
            [typeof(Dealer).Assembly.Location, "--share", folder]) { RedirectStandardInput = true, Environment = { ["TMPDIR"] = folder } });
}
