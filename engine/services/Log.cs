using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>What the program has to say to its developers. Never give it a secret or a whole answer of the server.</summary>
public static class Log
{
    private const int MostWaiting = 1000, LongestFarewell = 1000;

    private static readonly Lock Gate = new();
    private static readonly HashSet<string> Said = [];

    /// <summary>A thread of its own prints them. Whoever doesn't read what the program prints misses some, but never holds it up.</summary>
    private static readonly BlockingCollection<(bool isError, string text)> Waiting = new(MostWaiting);

    /// <summary>How many lines aren't printed yet.</summary>
    private static int unprinted;

    private static volatile LogFile file;

    static Log()
    {
        new Thread(Print) { IsBackground = true }.Start();
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => Finish();
        AppDomain.CurrentDomain.UnhandledException += static (_, end) =>
        {
            file?.Write($"The end: {end.ExceptionObject}"); // the system prints it
            Finish();
        };
    }

    /// <summary>From now on a file has it, too.</summary>
    public static void KeepIn(string path)
    {
        file = new LogFile(path);
        file.Write($"---- {RuntimeInformation.OSDescription}, {RuntimeInformation.FrameworkDescription}");
    }

    /// <summary>Hears every line; a debug screen or a test may listen, also from other threads.</summary>
    public static event Action<LogLevel, string> heard;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Error(string text, Exception error) => Error($"{text}: {error}");

    /// <summary>Says it the first time only, whatever the reason: for what would otherwise come back every frame.</summary>
    public static void WarnOnce(string text, Exception reason = null)
    {
        lock (Gate) if (!Said.Add(text)) return;
        Write(LogLevel.Warning, reason == null ? text : $"{text}: {reason.Message}");
    }

    private static void Write(LogLevel level, string text)
    {
        Interlocked.Increment(ref unprinted);
        if (!Waiting.TryAdd((level != LogLevel.Info, level == LogLevel.Info ? text : $"{level}: {text}"))) Interlocked.Decrement(ref unprinted);
        heard?.Invoke(level, text);
    }

    private static void Print()
    {
        foreach (var (isError, text) in Waiting.GetConsumingEnumerable())
        {
            file?.Write(text);
            try { (isError ? Console.Error : Console.Out).WriteLine(text); }
            catch (IOException) { } // it may go to a file on a full disk: no reason to end the game
            Interlocked.Decrement(ref unprinted);
        }
    }

    private static void Finish() => SpinWait.SpinUntil(static () => Volatile.Read(ref unprinted) == 0, LongestFarewell);
}
