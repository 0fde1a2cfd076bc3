namespace Engine;

/// <summary>
/// Marks a non-public field that layouts fill and copies take over. Public fields don't need it; <see cref="NotKeptAttribute"/> excludes one.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeptAttribute : Attribute;

/// <summary>Marks a public field as run-time state: copies get the constructor's value instead.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotKeptAttribute : Attribute;

/// <summary>
/// Marks a reference that layouts may omit. The packer reports other references without an object as errors. It also reports an optional field of the game that
/// no layout sets, unless a layout explicitly sets it to none or <paramref name="instead"/> is given.
/// </summary>
/// <param name="instead">What the code uses if no layout sets the field.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute(string instead = null) : Attribute
{
    public string Instead => instead;
}
