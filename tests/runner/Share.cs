using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests.Runner;

/// <summary>One process's share of the classes. What it takes gets a file, so that nobody else takes it, with a line for each test when it begins, another one for its result, and a last one.</summary>
internal sealed class Share(string folder) : LongLivedMarshalByRefObject, IMessageSink, ITestFrameworkDiscoveryOptions, ITestFrameworkExecutionOptions
{
    public const string ListName = "classes";
    private const string End = "end";

    private static readonly TimeSpan LongestTest = TimeSpan.FromMinutes(10), LastHour = TimeSpan.FromHours(23);

    public sealed class Result
    {
        public string test, failure;
        public double seconds;
    }

    private readonly XunitTestFramework framework = new(new NullMessageSink());
    private readonly ManualResetEventSlim isDone = new();
    private readonly Timer limit = new(static _ => Environment.Exit(1));
    private readonly List<ITestCase> cases = [];
    private readonly Dictionary<string, object> options = new()
    {
        ["xunit.execution.SynchronousMessageReporting"] = true, // else a dying process takes some along
    };
    private StreamWriter results;

    public void Run()
    {
        // What a test begins, it ends on the same day of the game; those that want tomorrow go there themselves.
        if ((DateTime.UtcNow + TimeUtility.serverOffset).TimeOfDay > LastHour) TimeUtility.serverOffset -= TimeSpan.FromHours(1);
        var assembly = typeof(Share).Assembly;
        using var discoverer = framework.GetDiscoverer(Reflector.Wrap(assembly));
        using var executor = framework.GetExecutor(assembly.GetName());
        foreach (string type in File.ReadLines(Path.Combine(folder, ListName)))
        {
            try { results = new(new FileStream(Path.Combine(folder, type), FileMode.CreateNew)) { AutoFlush = true }; }
            catch (IOException) { continue; }
            using (results)
            {
                cases.Clear();
                WaitFor(() => discoverer.Find(type, false, this, this));
                WaitFor(() => executor.RunTests(cases, this, this));
                results.WriteLine(End);
            }
        }
    }

    /// <summary>How a class's tests went. When a process has ended in the middle, the test that it had begun last has failed.</summary>
    public static List<Result> Read(string folder, string type)
    {
        string file = Path.Combine(folder, type);
        string[] lines = File.Exists(file) ? File.ReadAllLines(file) : [];
        var results = lines.Where(IsResult).Select(Json.Read<Result>).ToList();
        if (lines.LastOrDefault() != End)
            results.Add(new()
            {
                test = lines.LastOrDefault(static line => !IsResult(line)) ?? type,
                failure = $"Its process has ended too early, or it took longer than {LongestTest.TotalMinutes} minutes.",
            });
        return results;
    }

    private static bool IsResult(string line) => line.StartsWith('{');

    public bool OnMessage(IMessageSinkMessage message)
    {
        switch (message)
        {
            case ITestCaseDiscoveryMessage discovery: cases.Add(discovery.TestCase); break;
            case IDiscoveryCompleteMessage or ITestAssemblyFinished: isDone.Set(); break;
            case ITestStarting start:
                limit.Change(LongestTest, Timeout.InfiniteTimeSpan);
                results.WriteLine(start.Test.DisplayName);
                break;
            case ITestPassed passed: Write(new() { test = passed.Test.DisplayName, seconds = (double)passed.ExecutionTime }); break;
            case IFailureInformation failure:
                string name = message is ITestFailed failed ? failed.Test.DisplayName : $"{message.GetType().Name}";
                Write(new() { test = name, failure = $"{ExceptionUtility.CombineMessages(failure)}\n{ExceptionUtility.CombineStackTraces(failure)}" });
                break;
        }
        return true;
    }

    private void Write(Result result) => results.WriteLine(Json.Write(result));

    private void WaitFor(Action work)
    {
        isDone.Reset();
        work();
        isDone.Wait();
    }

    TValue ITestFrameworkOptions.GetValue<TValue>(string name) => options.TryGetValue(name, out object value) ? (TValue)value : default;

    void ITestFrameworkOptions.SetValue<TValue>(string name, TValue value) => options[name] = value;
}
