using System.Text.Json;

public static partial class StringExtensions
{
    /// <summary>Logs an error and returns null if the text can't be read.</summary>
    public static T JsonToObject<T>(this string json) => Json.ReadOrDefault<T>(json);

    public static T JsonUtilityToObject<T>(this string json) => Json.ReadOrDefault<T>(json);

    /// <summary>Logs an error and returns an empty list if the text isn't a list of this type.</summary>
    public static List<T> ListJsonUtilityToObject<T>(this string json) => Json.ReadOrDefault<List<T>>(json) ?? [];

    /// <summary>Logs an error and returns null if the record can't be written, for example because it contains itself.</summary>
    public static string ToJson(this object _value)
    {
        try
        {
            return Json.Write(_value);
        }
        catch (Exception error) when (error is JsonException or NotSupportedException)
        {
            Log.Error($"{_value.GetType()} can't be written as JSON: {error.GetType().Name}");
            return null;
        }
    }

    /// <summary>Converts digits, points and signs to full width.</summary>
    public static string ToBigNumber(this string s) => string.Create(s.Length, s, static (wide, s) =>
    {
        for (int i = 0; i < s.Length; i++) wide[i] = s[i] is >= '0' and <= '9' or '.' or '-' or '+' ? (char)(s[i] + 0xFEE0) : s[i];
    });

    /// <summary>Formats a player's id in groups of three, separated by points.</summary>
    public static string AddUserIdPeriod(this string s) => string.Join('.', s.Separate(3));

    public static string DeleteUserIdPeriod(this string s) => s.Replace(".", "");

    /// <summary>Adds a line break after each group of the given number of characters, and at the end.</summary>
    public static string ToMultiline(this string s, int lineLength) =>
        string.Concat((s ?? "").Separate(lineLength).Select(line => line + "\n"));

    public static int NumberOf(this string s, char c) => s.AsSpan().Count(c);

    public static string[] Separate(this string self, int count) =>
        self.Chunk(count).Select(piece => new string(piece)).ToArray();

    /// <summary>Reads "#RRGGBB", "#RRGGBBAA", their short forms, and English names. Everything else is transparent.</summary>
    public static Color ToColor(this string self)
    {
        if (self.StartsWith('#'))
        {
            string digits = self[1..];
            if (digits.Length is 3 or 4) digits = string.Concat(digits.Select(digit => new string(digit, 2)));
            return Color.TryParse(digits, out var color) ? color : Color.clear;
        }
        return Color.TryFind(self, out var named) ? named : Color.clear;
    }
}
