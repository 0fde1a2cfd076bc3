using System.Text.Json;

public static partial class StringExtensions
{
    /// <summary>Logs a text that can't be read and answers null.</summary>
    public static T JsonToObject<T>(this string json) => Json.ReadOrDefault<T>(json);

    public static T JsonUtilityToObject<T>(this string json) => Json.ReadOrDefault<T>(json);

    /// <summary>Logs a text that is no such list and answers an empty one.</summary>
    public static List<T> ListJsonUtilityToObject<T>(this string json) => Json.ReadOrDefault<List<T>>(json) ?? [];

    /// <summary>Logs a record that can't be written, as one that holds itself, and answers null.</summary>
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

    /// <summary>Digits, point and signs in full width.</summary>
    public static string ToBigNumber(this string s) => string.Create(s.Length, s, static (wide, s) =>
    {
        for (int i = 0; i < s.Length; i++) wide[i] = s[i] is >= '0' and <= '9' or '.' or '-' or '+' ? (char)(s[i] + 0xFEE0) : s[i];
    });

    /// <summary>A player's id in groups of three.</summary>
    public static string AddUserIdPeriod(this string s) => string.Join('.', s.Separate(3));

    public static string DeleteUserIdPeriod(this string s) => s.Replace(".", "");

    /// <summary>Breaks a text after every so many characters and at its end.</summary>
    public static string ToMultiline(this string s, int lineLength) =>
        string.Concat((s ?? "").Separate(lineLength).Select(line => line + "\n"));

    public static int NumberOf(this string s, char c) => s.AsSpan().Count(c);

    public static string[] Separate(this string self, int count) =>
        self.Chunk(count).Select(piece => new string(piece)).ToArray();

    /// <summary>Reads "#RRGGBB", "#RRGGBBAA", their short forms, and English names; anything else is transparent.</summary>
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
