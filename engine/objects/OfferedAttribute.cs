using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Marks members that this program doesn't use, but that belong to the API of their class. On a class, or a part of a partial class, it applies to all members
/// there. Unused members without this mark should be removed.
/// </summary>
[AttributeUsage(AttributeTargets.All, AllowMultiple = true)]
public sealed class OfferedAttribute : Attribute
{
    /// <summary>The compiler passes the position of the mark.</summary>
    public OfferedAttribute([CallerFilePath] string file = null, [CallerLineNumber] int line = 0) { }
}
