namespace Engine;

/// <summary>A sound that can be played, in the "quite OK" format.</summary>
public sealed class AudioClip : LiveObject
{
    private readonly byte[] data;

    /// <summary>Throws <see cref="InvalidDataException"/> for data that isn't in this format.</summary>
    public AudioClip(string name, byte[] data)
    {
        this.name = name;
        this.data = data;
        var reader = Open();
        length = (double)reader.length / reader.rate;
    }

    /// <summary>In seconds.</summary>
    public double length { get; }

    /// <summary>Each of those who play it has a place of his own.</summary>
    public QoaReader Open() => new(data);
}
