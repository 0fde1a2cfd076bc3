using System.Collections.Concurrent;

namespace Content;

/// <summary>
/// Whatever the game can do, some row of the tables lets it do. What none uses stands in <see cref="Source"/> with the reason.
/// </summary>
internal static class KindUses
{
    public const string Source = "content/tables/unused.txt";

    public static void Tell(object record, PackOutput output)
    {
        foreach (string kind in Kinds.In(record)) output.TryTell(FactOf(kind), "");
    }

    public static void Check(SourceTree sources, IReadOnlyDictionary<string, string> known, ConcurrentBag<string> mistakes)
    {
        if (!sources.Exists(Source)) return;
        var missing = Kinds.All.Where(kind => !known.ContainsKey(FactOf(kind))).ToHashSet();
        foreach (var (number, line) in sources.ReadText(Source).Split('\n').Index())
        {
            string[] words = line.Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "//") continue;
            if (!missing.Remove(words[0])) Tell($"{words[0]} is used, or not known at all: it needs no reason");
            else if (words.Length == 1) Tell($"{words[0]} needs a reason");

            void Tell(string reason) => mistakes.Add(new PackException(Source, number + 1, reason).Message);
        }
        foreach (string kind in missing) mistakes.Add($"{kind}: no row of the tables uses it, and {Source} gives no reason");
    }

    private static string FactOf(string kind) => $"use of {kind}";
}
