namespace Content.Composer;

/// <summary>A note to play. Times are in seconds, and the pitch is a MIDI note number (69 is the A of 440 Hz).</summary>
public readonly record struct Stroke(double Start, double Length, double Pitch, float Force)
{
    /// <summary>From -1 (left) to 1 (right).</summary>
    public float Pan { get; init; }

    /// <summary>Whether the pitch slides here from the previous note.</summary>
    public bool Slide { get; init; }

    /// <summary>Semitones by which sounds with a fixed pitch are shifted. Effects use this to vary their recipes.</summary>
    public double Shift { get; init; }

    /// <summary>The factor for all durations within the sound.</summary>
    public double Stretch { get; init; } = 1;

    /// <summary>Strokes with the same seed sound the same.</summary>
    public uint Seed { get; init; }

    public double End => Start + Length;
}
