namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>What the program has to say to its developers. Never give it a secret or a whole answer of the server.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<string> Said = [];

    /// <summary>Hears every line; a debug screen or a test may listen, also from other threads.</summary>
    public static event Action<LogLevel, string> heard;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Error(string text, Exception error) => Error($"{text}: {error}");

    /// <summary>Says it the first time only: for what would otherwise come back every frame.</summary>
    public static void WarnOnce(string text)
    {
        lock (Gate) if (!Said.Add(text)) return;
        Write(LogLevel.Warning, text);
    }

    private static void Write(LogLevel level, string text)
    {
        try { lock (Gate) (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(level == LogLevel.Info ? text : $"{level}: {text}"); }
        catch (IOException) { } // it may go to a file on a full disk: no reason to end the game
        heard?.Invoke(level, text);
    }
}
