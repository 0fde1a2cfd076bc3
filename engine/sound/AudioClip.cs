namespace Engine;

/// <summary>A sound that can be played, in the "quite OK" format.</summary>
public sealed class AudioClip : LiveObject
{
    /// <summary>Samples a second. All sounds have as many, and most loudspeakers take them as they are.</summary>
    public const int Rate = 48000;

    private readonly byte[] data;

    /// <summary>Throws <see cref="InvalidDataException"/> for data that isn't in this format.</summary>
    public AudioClip(string name, byte[] data)
    {
        this.name = name;
        this.data = data;
        var reader = Open();
        if (reader.rate != Rate) throw new InvalidDataException($"the sound {name} has {reader.rate} samples a second, not {Rate}");
        length = (double)reader.length / Rate;
    }

    /// <summary>In seconds.</summary>
    public double length { get; }

    /// <summary>Each of those who play it has a place of his own.</summary>
    public QoaReader Open() => new(data);
}
