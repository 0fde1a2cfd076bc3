using Content;

namespace Tests.Contents;

internal static class Repository
{
    /// <summary>The sources that packing reads.</summary>
    public static readonly SourceTree Sources = SourceTree.OfThisProgram();
}
