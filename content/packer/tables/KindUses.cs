using System.Collections.Concurrent;
using Net;

namespace Content;

/// <summary>
/// Checks that the tables use everything that the game supports: each kind must be named in some row, and each field that the client reads must have a value
/// somewhere. Exceptions are listed in <see cref="Unused.Source"/> with the reason.
/// </summary>
internal static class KindUses
{
    private const string Use = "use of ", Row = "row with ", Reader = "reader of ";

    public static void Tell(object record, PackOutput output)
    {
        foreach (string kind in Kinds.In(record)) output.TryTell(Use + kind, "");
    }

    public static void TellFields(object table, PackOutput output) => FieldUses.Look(table, (field, isSet) =>
    {
        if (field.DeclaringType.IsAssignableTo(typeof(ServerRecord))) return; // tools/days checks the server's answers
        string name = FieldUses.NameOf(field);
        output.TryTell(Row + name, "");
        if (isSet) output.TryTell(Use + name, "");
    });

    public static void TellReaders(PackOutput output)
    {
        foreach (string field in FieldUses.FindRead()) output.Tell(Reader + field, "");
    }

    public static void Check(SourceTree sources, IReadOnlyDictionary<string, string> known, ConcurrentBag<string> mistakes)
    {
        if (!sources.Exists(Unused.Source)) return;
        var fields = known.Keys.Where(static fact => fact.StartsWith(Reader)).Select(static fact => fact[Reader.Length..]).Where(IsInTables);
        var missing = Kinds.All.Concat(fields).Where(name => !known.ContainsKey(Use + name)).ToHashSet();
        foreach (var unused in Unused.Read(sources.ReadText(Unused.Source)))
        {
            if (!unused.HasReason) Tell($"{unused.Name} needs a reason");
            if (!missing.Remove(unused.Name) && (IsInTables(unused.Name) || !known.ContainsKey(Reader + unused.Name)))
                Tell($"{unused.Name} is used, or not known at all: it needs no reason");

            void Tell(string reason) => mistakes.Add(new PackException(Unused.Source, unused.Line, reason).Message);
        }
        foreach (string name in missing) mistakes.Add($"{name}: no row of the tables uses it, and {Unused.Source} gives no reason");

        bool IsInTables(string field) => known.ContainsKey(Row + field);
    }
}
