using System.Buffers.Binary;

namespace Engine;

/// <summary>A sound that can be played, in the "quite OK" format.</summary>
public sealed class AudioClip : LiveObject
{
    private const int HeaderSize = 16;

    /// <summary>Throws <see cref="InvalidDataException"/> for data that isn't in this format.</summary>
    public AudioClip(string name, byte[] data)
    {
        this.name = name;
        this.data = data;
        if (data.Length < HeaderSize || !data.AsSpan().StartsWith("qoaf"u8)) throw new InvalidDataException($"{name} is no QOA sound");
        uint samples = BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(4)), rate = BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(8)) & 0xFFFFFF;
        if (samples == 0 || rate == 0) throw new InvalidDataException($"{name} is an empty sound");
        length = (double)samples / rate;
    }

    public byte[] data { get; }

    /// <summary>In seconds.</summary>
    public double length { get; }

    /// <summary>What the sound output keeps for this clip; disposed with it.</summary>
    public IDisposable deviceData { get; set; }

    protected override void OnBuried() => deviceData?.Dispose();
}
