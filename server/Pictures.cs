using System.Collections.Concurrent;
using System.IO.Hashing;

namespace Server;

/// <summary>The pictures that players download one by one, in their own language.</summary>
internal sealed class Pictures(string content)
{
    private const string Fallback = "en";

    private readonly ConcurrentDictionary<string, Dictionary<string, byte[]>> languages = new();

    /// <summary>Returns the content of the picture's file. Null if there is none.</summary>
    public byte[]? Find(string language, string name) =>
        LanguageStringParams.language.Contains(language) ? languages.GetOrAdd(language, Read).GetValueOrDefault(name) : null;

    /// <summary>
    /// Returns the picture's address, and the checksum with which the game checks whether it already has the picture. Both are empty if there is no such
    /// picture.
    /// </summary>
    public (string address, string checksum) Locate(string site, string language, string name)
    {
        if (Find(language, name) == null) language = Fallback;
        return Find(language, name) is { } file ? ($"{site}pictures/{language}/{name}.png", $"{Crc32.HashToUInt32(file):X8}") : ("", "");
    }

    private Dictionary<string, byte[]> Read(string language)
    {
        string file = Path.Combine(content, BundleInfo.FileOf($"serverbin/pictures/{language}"));
        return !File.Exists(file) ? []
            : BundleForm.Read(File.ReadAllBytes(file)).ToDictionary(static picture => picture.name, static picture => picture.data.ToArray());
    }
}
