using System.Globalization;

/// <summary>The log that developers read within the game: the latest lines, or those that an earlier run has saved.</summary>
public static class DebugLog
{
    public enum LogType { Normal, Warning, Error }

    public const int max = 1000, MAX_LENGTH = 10922;

    private const string Key = "DebugLog";

    /// <summary>Lines come from all threads.</summary>
    private static readonly Lock Gate = new();
    private static List<string> kept = [];
    private static bool init;

    /// <summary>Oldest first.</summary>
    public static List<string> texts
    {
        get
        {
            lock (Gate) return [.. kept];
        }
    }

    /// <summary>Starts to collect everything that is logged.</summary>
    public static void Init()
    {
        if (init) return;
        init = true;
        Engine.Log.heard += static (level, text) => LogInternal((LogType)level == LogType.Normal ? text : $"{(LogType)level}: {text}", (LogType)level);
    }

    public static void Log(object message) => LogSpliter(TextOf(message), Engine.Log.Info);
    public static void LogWarning(object message) => LogSpliter(TextOf(message), Engine.Log.Warning);
    public static void LogError(object message) => LogSpliter(TextOf(message), Engine.Log.Error);
    public static void LogException(Exception exception) => Engine.Log.Error($"{exception}");

    /// <summary>Splits long lines, because devices cut them off.</summary>
    public static void LogSpliter(string text, Action<string> write)
    {
        for (; text.Length > MAX_LENGTH; text = text[MAX_LENGTH..]) write($"DebugLog:{text[..MAX_LENGTH]}");
        write($"DebugLog:{text}");
    }

    public static void LogInternal(object message, LogType type)
    {
        string text = TextOf(message);
        lock (Gate)
        {
            if (kept.Count >= max) kept.RemoveAt(0);
            kept.Add(text);
        }
    }

    public static void Save() => Preferences.Set(Key, Json.Write(texts));

    /// <summary>Replaces the lines with the saved ones.</summary>
    public static void Load()
    {
        List<string> saved = null;
        try { saved = Json.Read<List<string>>(Preferences.GetText(Key, "[]")); }
        catch (System.Text.Json.JsonException) { } // not saved by this class
        lock (Gate) kept = [.. (saved ?? []).TakeLast(max)];
    }

    private static string TextOf(object message) => Convert.ToString(message, CultureInfo.InvariantCulture) ?? "";
}
