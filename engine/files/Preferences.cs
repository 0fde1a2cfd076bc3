using System.Diagnostics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Unicode;

namespace Engine;

/// <summary>
/// Small values that are kept between runs, by key. They are saved after each frame that has changed some, and at the end of the program. If saving fails, it
/// is tried again every few seconds. Because the player's account depends on some values, the previous file is kept as a backup.
/// </summary>
public static class Preferences
{
    /// <summary>Leaves most characters unescaped, as the values may be large texts.</summary>
    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static Dictionary<string, JsonElement> values;
    private static readonly Dictionary<string, Func<string>> unmade = [];
    private static string loadedFrom;

    /// <summary>The keys changed since the last write, and those that the last write contained.</summary>
    private static readonly HashSet<string> changed = [], sent = [];

    /// <summary>When the file was last written, as far as this instance of the game knows.</summary>
    private static DateTime knownSince;
    private static volatile bool hasFailed;
    private static Task writing = Task.CompletedTask;

    /// <summary>The number of seconds between two attempts.</summary>
    public const double Pause = 3;
    private static double nextAttempt;

    /// <summary>Whether changes can't be saved at the moment, for example because the disk is full or the folder is read-only.</summary>
    public static bool isStuck => hasFailed || isOutOfReach;

    /// <summary>Whether the file exists, but couldn't be read. Then it isn't overwritten until the next start.</summary>
    public static bool isOutOfReach { get; private set; }

    /// <summary>How long to wait at the start for a file that another program is using.</summary>
    internal static TimeSpan patience = TimeSpan.FromSeconds(3);

    private static string File => Path.Combine(Folders.data, "preferences.json");

    private static Dictionary<string, JsonElement> Values
    {
        get
        {
            if (values == null || loadedFrom != File) Load();
            return values;
        }
    }

    public static bool Has(string key) => Values.ContainsKey(key) || unmade.ContainsKey(key);

    public static string GetText(string key, string otherwise = "")
    {
        var values = Values;
        Make(key);
        return values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString() : otherwise;
    }

    public static int GetInt(string key, int otherwise = 0) =>
        Values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out int number) ? number : otherwise;

    public static void Set(string key, string value) => SetValue(key, JsonSerializer.SerializeToElement(value ?? "", Plain));
    public static void Set(string key, int value) => SetValue(key, JsonSerializer.SerializeToElement(value));

    /// <summary>Sets a text that takes a while to create. It is created when it is saved or read, so at most once a frame.</summary>
    public static void Set(string key, Func<string> make)
    {
        _ = Values;
        unmade[key] = make;
        changed.Add(key);
    }

    public static void Delete(string key)
    {
        if (unmade.Remove(key) | Values.Remove(key)) changed.Add(key);
    }

    public static void DeleteAll()
    {
        changed.UnionWith([.. Values.Keys, .. unmade.Keys]);
        Values.Clear();
        unmade.Clear();
    }

    /// <summary>Writes all changes before it returns.</summary>
    public static void Save()
    {
        writing.Wait();
        if (changed.Count == 0 && !hasFailed) return;
        BeginWriting();
        writing.Wait();
    }

    /// <summary>Writes changes on another thread, because a disk may take longer than a frame.</summary>
    internal static void SaveLater()
    {
        if (writing.IsCompleted && (hasFailed ? Time.realNow > nextAttempt : changed.Count > 0)) BeginWriting();
    }

    private static void BeginWriting()
    {
        foreach (string key in unmade.Keys.ToList()) Make(key);
        if (!hasFailed) sent.Clear();
        sent.UnionWith(changed);
        changed.Clear();
        nextAttempt = Time.realNow + Pause;
        if (WrittenAt(loadedFrom) != knownSince) TakeOver();
        if (isOutOfReach) return;
        var (file, bytes) = (loadedFrom, JsonSerializer.SerializeToUtf8Bytes(values, Plain));
        writing = Task.Run(() => Write(file, bytes));
    }

    /// <summary>Another instance of the game has written the file: keeps its values, except for the keys that were changed here.</summary>
    private static void TakeOver()
    {
        try
        {
            var others = Parse(loadedFrom) ?? [];
            foreach (string key in sent)
            {
                if (values.TryGetValue(key, out var value)) others[key] = value;
                else others.Remove(key);
            }
            values = others;
        }
        // then all values known here are written
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException) { }
    }

    private static void Write(string file, byte[] bytes)
    {
        try
        {
            Folders.WriteWhole(file, bytes, CopyOf(file));
            knownSince = WrittenAt(file);
            if (hasFailed) Log.Info("preferences can be saved again");
            hasFailed = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed) Log.Error("preferences can't be written", exception);
            hasFailed = true;
        }
    }

    /// <summary>Returns the default date if the file is missing or can't be accessed.</summary>
    private static DateTime WrittenAt(string file) => System.IO.File.Exists(file) ? System.IO.File.GetLastWriteTimeUtc(file) : default;

    private static string CopyOf(string file) => file + ".before";

    /// <summary>Creates the text for a key. If that fails, the previous text stays.</summary>
    private static void Make(string key)
    {
        if (!unmade.Remove(key, out var make)) return;
        try { values[key] = JsonSerializer.SerializeToElement(make(), Plain); }
        catch (Exception exception) { Log.Error("a preference can't be created", exception); }
    }

    private static void SetValue(string key, JsonElement value)
    {
        Values[key] = value;
        unmade.Remove(key);
        changed.Add(key);
    }

    private static void Load()
    {
        Save();
        loadedFrom = File;
        isOutOfReach = hasFailed = false;
        knownSince = WrittenAt(File);
        values = Read(File, patience);
        // Also if the file is missing: it may have been damaged in a run that ended before anything was saved.
        values ??= Read(CopyOf(File), TimeSpan.Zero) ?? [];
    }

    /// <summary>Also refuses invalid UTF-8, which the reader of JSON accepts until a value is used.</summary>
    private static Dictionary<string, JsonElement> Parse(string file)
    {
        byte[] bytes = System.IO.File.ReadAllBytes(file);
        if (!Utf8.IsValid(bytes)) throw new JsonException("invalid UTF-8", null, 0, null);
        return JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(bytes);
    }

    /// <summary>Returns null if the file is missing, damaged or can't be read. If it can't be read, it is never overwritten.</summary>
    private static Dictionary<string, JsonElement> Read(string file, TimeSpan patience)
    {
        if (!System.IO.File.Exists(file)) return null;
        Folders.KeepToOwner(file); // a backup may have restored it without any rights
        long start = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                if (Parse(file) is { } read) return read;
                Folders.KeepAside(file, "empty");
                return null;
            }
            catch (JsonException exception)
            {
                Folders.KeepAside(file, $"line {exception.LineNumber + 1}");
                return null;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                if (Stopwatch.GetElapsedTime(start) < patience)
                {
                    Thread.Sleep(20);
                    continue;
                }
                isOutOfReach = true;
                Log.Error($"{file} can't be read, so no preferences are saved in this run", exception);
                return null;
            }
        }
    }
}
