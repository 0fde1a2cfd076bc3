using System.Collections.Concurrent;
using System.IO.Hashing;

namespace Server;

/// <summary>Pictures that players fetch by an address of their own, in their language.</summary>
internal sealed class Pictures(string content)
{
    private const string Fallback = "en";

    private readonly ConcurrentDictionary<string, Dictionary<string, byte[]>> languages = new();

    /// <summary>The file of a picture.</summary>
    public byte[]? Find(string language, string name) =>
        LanguageStringParams.language.Contains(language) ? languages.GetOrAdd(language, Read).GetValueOrDefault(name) : null;

    /// <summary>Where a picture is, and the checksum by which players know whether they have it. Both are empty for one that doesn't exist.</summary>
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
