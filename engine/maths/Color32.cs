namespace Engine;

/// <summary>Red, green, blue and alpha with 8 bits each.</summary>
public readonly record struct Color32(byte r, byte g, byte b, byte a);
