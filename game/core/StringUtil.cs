using System.Text;

/// <summary>Converts records to text and back, and measures the width of texts.</summary>
public static class StringUtil
{
    public static string Serialize(object _value) => Json.Write(_value);

    /// <summary>Throws if the text can't be read.</summary>
    public static T Deserialize<T>(string _json) => Json.Read<T>(_json);

    public static bool isASCIICode(string _text) => Ascii.IsValid(_text);

    /// <summary>Returns the width in columns: one for an ASCII character, two for any other.</summary>
    public static int GetStringMultiByte2(string _text)
    {
        int width = 0;
        foreach (char c in _text) width += char.IsAscii(c) ? 1 : 2;
        return width;
    }
}
