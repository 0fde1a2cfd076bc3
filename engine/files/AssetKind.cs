namespace Engine;

/// <summary>What an asset in a bundle is. The numbers are part of the bundle's form.</summary>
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
