using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Marks what nothing that runs here calls, but belongs to what its class offers. On a class, or on a part of one, it counts for whatever stands
/// below it there. What neither runs nor has this mark is a leftover.
/// </summary>
[AttributeUsage(AttributeTargets.All, AllowMultiple = true)]
public sealed class OfferedAttribute : Attribute
{
    /// <summary>The compiler keeps what it is given.</summary>
    public OfferedAttribute([CallerFilePath] string file = null, [CallerLineNumber] int line = 0) { }
}
