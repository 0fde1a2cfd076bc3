using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Marks what nothing uses yet, since what will use it is still to come, and says what that is. On a class, or on a part of one, it counts
/// for whatever stands below it there. What has neither a user nor this mark is a leftover.
/// </summary>
[AttributeUsage(AttributeTargets.All, AllowMultiple = true)]
public sealed class AwaitingAttribute : Attribute
{
    /// <summary>The compiler keeps what it is given.</summary>
    public AwaitingAttribute(string what, [CallerFilePath] string file = null, [CallerLineNumber] int line = 0) { }
}
