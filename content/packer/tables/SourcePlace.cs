using System.Runtime.CompilerServices;

namespace Content;

/// <summary>A line of a source file.</summary>
internal sealed record SourcePlace(string File, int Line)
{
    private static readonly ConditionalWeakTable<object, SourcePlace> Places = [];

    public PackException Error(string reason) => new(File, Line, reason);

    /// <summary>Returns null if no place was stored for the record.</summary>
    public static SourcePlace Of(object record) => Places.TryGetValue(record, out var place) ? place : null;

    public static void Remember(object record, SourcePlace place) => Places.AddOrUpdate(record, place);
}

internal static class SourcePlaces
{
    /// <summary>Stores the line that a record was made from, so that mistakes can be reported there.</summary>
    public static T From<T>(this T record, Node line) where T : class
    {
        SourcePlace.Remember(record, new(line.File, line.Line));
        return record;
    }
}
