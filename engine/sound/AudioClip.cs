namespace Engine;

/// <summary>A sound that can be played, in the "Quite OK Audio" format.</summary>
public sealed class AudioClip : LiveObject
{
    /// <summary>The number of samples per second. All sounds have this rate, because most sound devices use it.</summary>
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

    /// <summary>Returns a new reader for each player of the clip, with its own position.</summary>
    public QoaReader Open() => new(data);
}
