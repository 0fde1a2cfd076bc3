using System.Text.Json;

namespace Engine;

/// <summary>
/// Small things that last from one start to the next, by their keys. They are written when a frame has changed some, and when
/// the program ends.
/// </summary>
public static class Preferences
{
    private static Dictionary<string, JsonElement> values;
    private static string loadedFrom;
    private static bool isChanged;
    private static Task writing = Task.CompletedTask;

    private static string File => Path.Combine(Folders.data, "preferences.json");

    private static Dictionary<string, JsonElement> Values
    {
        get
        {
            if (values == null || loadedFrom != File) Load();
            return values;
        }
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string otherwise = "") =>
        Values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString() : otherwise;

    public static int GetInt(string key, int otherwise = 0) =>
        Values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out int number) ? number : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        Values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.Number ? value.GetSingle() : otherwise;

    public static void Set(string key, string value) => SetValue(key, JsonSerializer.SerializeToElement(value ?? ""));
    public static void Set(string key, int value) => SetValue(key, JsonSerializer.SerializeToElement(value));
    public static void Set(string key, float value) => SetValue(key, JsonSerializer.SerializeToElement(value));

    public static void Delete(string key) => isChanged |= Values.Remove(key);

    public static void DeleteAll()
    {
        isChanged |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>Writes what has changed before the call returns.</summary>
    public static void Save()
    {
        writing.Wait();
        if (!isChanged) return;
        BeginWriting();
        writing.Wait();
    }

    /// <summary>Writes it beside the game: a disk may take longer than a frame.</summary>
    internal static void SaveLater()
    {
        if (isChanged && writing.IsCompleted) BeginWriting();
    }

    private static void BeginWriting()
    {
        isChanged = false;
        var (file, bytes) = (loadedFrom, JsonSerializer.SerializeToUtf8Bytes(values));
        writing = Task.Run(() => Write(file, bytes));
    }

    private static void Write(string file, byte[] bytes)
    {
        try { Folders.WriteWhole(file, bytes); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error("preferences can't be written", exception);
        }
    }

    private static void SetValue(string key, JsonElement value)
    {
        Values[key] = value;
        isChanged = true;
    }

    private static void Load()
    {
        Save();
        values = [];
        loadedFrom = File;
        if (!System.IO.File.Exists(File)) return;
        try { values = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(System.IO.File.ReadAllBytes(File)) ?? []; }
        catch (JsonException exception) { Folders.KeepAside(File, $"line {exception.LineNumber}"); }
        catch (IOException exception) { Log.Error("preferences can't be read", exception); }
    }
}
