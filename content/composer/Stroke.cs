namespace Content.Composer;

/// <summary>One sounding note. Times are in seconds, the pitch counts semitones as MIDI does (69 is the A of 440 Hz).</summary>
public readonly record struct Stroke(double Start, double Length, double Pitch, float Force)
{
    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; init; }

    /// <summary>The pitch glides here from the note before.</summary>
    public bool Slide { get; init; }

    /// <summary>Semitones by which sounds of a fixed height are moved: how an effect varies its recipe.</summary>
    public double Shift { get; init; }

    /// <summary>Factor for every duration within the sound.</summary>
    public double Stretch { get; init; } = 1;

    /// <summary>Two strokes with one seed sound the same.</summary>
    public uint Seed { get; init; }

    public double End => Start + Length;
}
