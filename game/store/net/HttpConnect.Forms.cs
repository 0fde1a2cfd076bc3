using System.IO.Hashing;
using System.Text;

/// <summary>Sends requests as forms, with a key by which the server identifies the sender.</summary>
[Offered]
public partial class HttpConnect
{
    public static Dictionary<string, string> ApplyKey(string _consumeKey, Dictionary<string, string> _paramList)
    {
        _paramList.Add("ckey", _consumeKey);
        return _paramList;
    }

    /// <summary>Throws if the form has no key.</summary>
    public static void Validation(Dictionary<string, string> _paramList) => new Validator(_paramList).AddRule_consumekey();

    /// <summary>Returns the value of a field that isn't encrypted.</summary>
    public static string GetValue(string text) => text;

    public static Dictionary<string, string> ConvertEncryptParamList(Dictionary<string, string> _paramList) =>
        _paramList.ToDictionary(field => field.Key, field => GetEncryptValue(field.Value));

    /// <summary>Returns a checksum of all fields, sorted by name.</summary>
    public static string MakeKey(Dictionary<string, string> _paramList)
    {
        string all = string.Concat(_paramList.OrderBy(field => field.Key).Select(field => $"{field.Key}={field.Value}"));
        return Crc32.HashToUInt32(Encoding.ASCII.GetBytes(all)).ToString("X8");
    }

    public static Dictionary<string, string> CreateWWWForm(string _consumeKey, Dictionary<string, string> _paramList)
    {
        Validation(ApplyKey(_consumeKey, _paramList));
        return new(_paramList);
    }

    public static Dictionary<string, string> CreateWWWForm(Dictionary<string, string> _paramList) => ConvertEncryptParamList(_paramList);
}
