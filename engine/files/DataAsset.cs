using System.Text;

namespace Engine;

/// <summary>Bytes or text that the game parses itself.</summary>
public sealed class DataAsset(byte[] bytes) : LiveObject
{
    public byte[] bytes { get; } = bytes;

    /// <summary>The bytes as UTF-8.</summary>
    public string text => Encoding.UTF8.GetString(bytes);
}
