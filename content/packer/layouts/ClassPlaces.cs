using System.IO.Hashing;
using System.Text;
using System.Text.RegularExpressions;

namespace Content;

/// <summary>Finds the files that declare a class.</summary>
internal sealed partial class ClassPlaces
{
    private readonly SourceTree sources;
    private readonly ILookup<string, (string Name, string File, UInt128 Hash)> places;

    public ClassPlaces(SourceTree sources, string folder)
    {
        this.sources = sources;
        places = sources.Find(folder, "*.cs").AsParallel().AsOrdered().SelectMany(file =>
        {
            string text = sources.ReadText(file);
            var hash = sources.HashOf(file);
            return Declaration.Matches(text).Select(found => found.Groups["name"].Value).Distinct().Select(name => (name, file, hash));
        }).ToLookup(place => place.name);
    }

    public string HashOf(IEnumerable<string> names)
    {
        var hash = new XxHash128();
        foreach (var place in names.Select(name => name.Split('`')[0]).Distinct().Order(StringComparer.Ordinal).SelectMany(name => places[name]))
            hash.Append(Encoding.UTF8.GetBytes($"{place.File} {place.Hash}\n"));
        return hash.GetCurrentHashAsUInt128().ToString("x32");
    }

    /// <summary>Returns where the class is declared, or null if no file declares it.</summary>
    public (string File, int Line)? FindLine(string name)
    {
        if (!places.Contains(name)) return null;
        string file = places[name].Last().File, text = sources.ReadText(file);
        return (file, text.AsSpan(0, Declaration.Matches(text).First(found => found.Groups["name"].Value == name).Index).Count('\n') + 1);
    }

    [GeneratedRegex(@"\b(class|struct|enum|record|interface)\s+(?<name>\w+)", RegexOptions.ExplicitCapture)]
    private static partial Regex Declaration { get; }
}
