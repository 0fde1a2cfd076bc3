using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests.Runner;

/// <summary>One process's share of the classes. What it takes gets a file, so that nobody else takes it, and each test a line there when it begins and when it ends.</summary>
internal sealed class Share(string folder) : LongLivedMarshalByRefObject, IMessageSink, ITestFrameworkDiscoveryOptions, ITestFrameworkExecutionOptions
{
    public const string ListName = "classes";

    private static readonly TimeSpan LongestTest = TimeSpan.FromMinutes(10);

    public sealed class Result
    {
        public string test, failure;
        public double seconds;
        public bool isOver = true;
    }

    private readonly XunitTestFramework framework = new(new NullMessageSink());
    private readonly ManualResetEventSlim isDone = new();
    private readonly Timer limit = new(static _ => Environment.Exit(1));
    private readonly List<ITestCase> cases = [];
    private readonly Dictionary<string, object> options = [];
    private StreamWriter results;

    public void Run()
    {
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
            }
        }
    }

    /// <summary>How a class's tests went. The last has no end if it took the process with it.</summary>
    public static List<Result> Read(string folder, string type)
    {
        string file = Path.Combine(folder, type);
        if (!File.Exists(file)) return [new() { test = type, failure = "All processes had ended before its turn." }];
        var results = File.ReadLines(file).Select(Json.Read<Result>).ToList();
        return results.FindAll(result => result.isOver || result == results[^1]);
    }

    public bool OnMessage(IMessageSinkMessage message)
    {
        switch (message)
        {
            case ITestCaseDiscoveryMessage discovery: cases.Add(discovery.TestCase); break;
            case IDiscoveryCompleteMessage or ITestAssemblyFinished: isDone.Set(); break;
            case ITestStarting start:
                limit.Change(LongestTest, Timeout.InfiniteTimeSpan);
                Write(new() { test = start.Test.DisplayName, failure = $"It has ended its process, or not come to an end in {LongestTest.TotalMinutes} minutes.", isOver = false });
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
