using System.Diagnostics;

namespace Speed;

/// <summary>Lets simulated friends play missions and matches together over connections that break, and prints what went wrong.</summary>
internal static class Friends
{
    private sealed class Tally
    {
        public int runs, failures, breaks, silences, newServers;
    }

    /// <summary>Several processes share the runs.</summary>
    /// <returns>The number of runs that went wrong.</returns>
    public static int Tell(int runs, int seed, string weathers)
    {
        var all = weathers == "" ? Enum.GetValues<Weather>() : [Enum.Parse<Weather>(weathers, ignoreCase: true)];
        int failures = 0;
        foreach (var weather in all)
        {
            var (tally, watch) = (new Tally(), Stopwatch.StartNew());
            int programs = Math.Clamp(Environment.ProcessorCount / 2, 1, runs);
            Parallel.For(0, programs, new() { MaxDegreeOfParallelism = programs }, first => Share(first, programs, runs, seed, weather, tally));
            Console.WriteLine($"{weather}: {tally.failures} of {tally.runs} went wrong, with {tally.breaks} breaks, {tally.silences} silences and "
                + $"{tally.newServers} new servers, in {watch.Elapsed.TotalSeconds:0} s\n");
            failures += tally.failures + runs - tally.runs;
        }
        return failures;
    }

    private static void Share(int first, int step, int runs, int seed, Weather weather, Tally tally)
    {
        using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath,
            ["--outings", $"{seed + first}", $"{step}", $"{seed + runs}", $"{weather}"]) { RedirectStandardOutput = true });
        while (program.StandardOutput.ReadLine() is { } line)
        {
            var result = Json.Read<Result>(line);
            lock (tally)
            {
                tally.runs++;
                (tally.breaks, tally.silences, tally.newServers) = (tally.breaks + result.breaks, tally.silences + result.silences, tally.newServers + result.newServers);
                if (result.fault == null) continue;
                tally.failures++;
                Console.WriteLine($"{weather} {result.seed}: {result.fault}");
            }
        }
        program.WaitForExit();
    }

    private sealed record Result(int seed, string fault, int breaks, int silences, int newServers);

    public static void Run(int first, int step, int end, Weather weather)
    {
        var output = Console.Out;
        Console.SetOut(TextWriter.Null); // the log of the games is part of the result
        Console.SetError(TextWriter.Null);
        for (int seed = first; seed < end; seed += step)
        {
            using var outing = new Outing(seed, weather, null);
            string fault = outing.Run();
            output.WriteLine(Json.Write(new Result(seed, fault, outing.breaks, outing.silences, outing.newServers)));
        }
    }

    /// <summary>Prints all events of a single run.</summary>
    public static int Trace(int seed, Weather weather)
    {
        using var outing = new Outing(seed, weather, Console.WriteLine);
        string fault = outing.Run();
        Console.WriteLine(fault ?? $"It went well: {outing.Tell()}");
        return fault == null ? 0 : 1;
    }
}
