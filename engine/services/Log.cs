using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The program's log. Never log a secret or a complete response of the server.</summary>
public static class Log
{
    private const int MostWaiting = 1000, LongestFarewell = 1000;

    private static readonly Lock Gate = new();
    private static readonly HashSet<string> Said = [];

    /// <summary>Lines are printed by a separate thread. If the output isn't read fast enough, lines are dropped instead of delaying the game.</summary>
    private static readonly BlockingCollection<(bool isError, string text)> Waiting = new(MostWaiting);

    /// <summary>The number of lines that aren't printed yet.</summary>
    private static int unprinted;

    private static volatile LogFile file;

    static Log()
    {
        new Thread(Print) { IsBackground = true }.Start();
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => Finish();
        AppDomain.CurrentDomain.UnhandledException += static (_, end) =>
        {
            file?.Write($"The end: {end.ExceptionObject}"); // the runtime prints the exception itself
            Finish();
        };
    }

    /// <summary>Also writes all following lines to a file.</summary>
    public static void KeepIn(string path)
    {
        file = new LogFile(path);
        file.Write($"---- {RuntimeInformation.OSDescription}, {RuntimeInformation.FrameworkDescription}");
    }

    /// <summary>Raised for every line, also from other threads. Used by debug screens and tests.</summary>
    public static event Action<LogLevel, string> heard;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Error(string text, Exception error) => Error($"{text}: {error}");

    /// <summary>Logs a text only once, even if the reason differs, for problems that would otherwise recur in every frame.</summary>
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
            catch (IOException) { } // the output may be redirected to a file on a full disk: the game continues
            Interlocked.Decrement(ref unprinted);
        }
    }

    private static void Finish() => SpinWait.SpinUntil(static () => Volatile.Read(ref unprinted) == 0, LongestFarewell);
}
