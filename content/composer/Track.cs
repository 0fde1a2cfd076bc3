using System.Numerics;
using Vector2 = System.Numerics.Vector2;

namespace Content.Composer;

/// <summary>A stereo sound while it is being rendered.</summary>
public sealed class Track(int length, int rate)
{
    public int Length { get; } = length;
    public int Rate { get; } = rate;
    public float[] Left { get; } = Silence(length);
    public float[] Right { get; } = Silence(length);

    /// <summary>The samples of both channels.</summary>
    public Vector2 this[int i]
    {
        get => new(Left[i], Right[i]);
        set => (Left[i], Right[i]) = (value.X, value.Y);
    }

    /// <summary>
    /// The array is cleared explicitly: the system provides fresh memory page by page, and reading it before writing is twice as slow and blocks all cores.
    /// </summary>
    private static float[] Silence(int length)
    {
        var silence = GC.AllocateUninitializedArray<float>(length);
        Array.Clear(silence);
        return silence;
    }

    public int IndexAt(double seconds) => (int)Math.Round(seconds * Rate);

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    public void Add(Track other, float level)
    {
        Add(other.Left, Left, level);
        Add(other.Right, Right, level);
    }

    private static void Add(ReadOnlySpan<float> from, Span<float> to, float level)
    {
        int length = Math.Min(from.Length, to.Length), i = 0;
        for (; i <= length - Vector<float>.Count; i += Vector<float>.Count) (new Vector<float>(to[i..]) + new Vector<float>(from[i..]) * level).CopyTo(to[i..]);
        for (; i < length; i++) to[i] += from[i] * level;
    }

    public void Scale(float factor)
    {
        for (int i = 0; i < Length; i++)
        {
            Left[i] *= factor;
            Right[i] *= factor;
        }
    }

    /// <summary>Returns the first part of the track, with everything after it added from the beginning on, as a loop sounds when it repeats.</summary>
    public Track Wrap(int length)
    {
        var loop = new Track(length, Rate);
        for (int from = 0; from < Length; from += length)
        {
            Add(Left.AsSpan(from), loop.Left, 1);
            Add(Right.AsSpan(from), loop.Right, 1);
        }
        return loop;
    }

    public Track Cut(int length)
    {
        var cut = new Track(length, Rate);
        Left.AsSpan(0, length).CopyTo(cut.Left);
        Right.AsSpan(0, length).CopyTo(cut.Right);
        return cut;
    }

    public short[] ToSamples()
    {
        var samples = new short[Length * 2];
        for (int i = 0; i < Length; i++)
        {
            samples[2 * i] = (short)Math.Round(Math.Clamp(Left[i], -1, 1) * short.MaxValue);
            samples[2 * i + 1] = (short)Math.Round(Math.Clamp(Right[i], -1, 1) * short.MaxValue);
        }
        return samples;
    }
}
