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

/// <summary>Marks a reference that layouts may leave out. For any other, packing demands an object.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OptionalAttribute : Attribute;
