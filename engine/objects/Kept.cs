namespace Engine;

/// <summary>
/// Marks a field that isn't public as part of what an object is: layouts fill it and copies take it over. Public fields are
/// kept without it; <see cref="NotKept"/> excepts one.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeptAttribute : Attribute;

/// <summary>Marks a public field as run-time state: a copy begins with what the constructor gives it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotKeptAttribute : Attribute;

/// <summary>
/// Marks a reference that layouts may leave out. For any other, packing demands an object; of the game's optional ones it demands
/// that at least one layout fills them, or says that it has none.
/// </summary>
/// <param name="instead">What takes its place when no layout names anything; then none has to.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute(string instead = null) : Attribute
{
    public string Instead => instead;
}
