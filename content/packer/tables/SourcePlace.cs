using System.Runtime.CompilerServices;

namespace Content;

/// <summary>Where something stands in a source.</summary>
internal sealed record SourcePlace(string File, int Line)
{
    private static readonly ConditionalWeakTable<object, SourcePlace> Places = [];

    public PackException Error(string reason) => new(File, Line, reason);

    /// <summary>Null for a record of which nobody has told it.</summary>
    public static SourcePlace Of(object record) => Places.TryGetValue(record, out var place) ? place : null;

    public static void Remember(object record, SourcePlace place) => Places.AddOrUpdate(record, place);
}

internal static class SourcePlaces
{
    /// <summary>Remembers the line that a record is made of, so that its mistakes are found there.</summary>
    public static T From<T>(this T record, Node line) where T : class
    {
        SourcePlace.Remember(record, new(line.File, line.Line));
        return record;
    }
}
