namespace Engine;

/// <summary>The kind of an asset in a bundle. The numbers are part of the file format.</summary>
public enum AssetKind : byte
{
    Bytes = 0,
    Texture = 1,
    Atlas = 2,
    Sound = 3,
    Template = 4,
    Clip = 5,
    Material = 6,
    Font = 7,
}
