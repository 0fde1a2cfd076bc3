using System.Buffers.Binary;

namespace Engine;

/// <summary>Decodes a sound in pieces, from any position. Damaged data ends the sound.</summary>
public sealed class QoaReader
{
    private const int FileHeader = 8, FrameHeader = 8, StateSize = 16, SliceSize = 8;

    private readonly byte[] data;
    private readonly int frameSize;
    private readonly short[] frame;
    private int frameStart = -1, position;

    /// <summary>Throws <see cref="InvalidDataException"/> for data that isn't in this format.</summary>
    public QoaReader(byte[] data)
    {
        this.data = data;
        if (data.Length < FileHeader + FrameHeader || !data.AsSpan().StartsWith("qoaf"u8)) throw new InvalidDataException("not a QOA sound");
        length = BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(4));
        channels = data[8];
        rate = BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(8)) & 0xFFFFFF;
        if (length <= 0 || rate == 0 || channels is not (1 or 2)) throw new InvalidDataException("not a sound with one or two channels");
        frameSize = FrameHeader + channels * (StateSize + SliceSize * Qoa.SlicesPerFrame);
        frame = new short[Qoa.FrameLength * channels];
    }

    /// <summary>The number of samples per channel.</summary>
    public int length { get; }

    public int channels { get; }
    public int rate { get; }

    /// <summary>The position of the next sample, counted per channel.</summary>
    public int next { get => position; set => position = Math.Clamp(value, 0, length); }

    /// <summary>Fills the buffer with interleaved channels, up to the end of the sound. Returns the number of samples read per channel.</summary>
    public int Read(Span<short> buffer)
    {
        int wanted = buffer.Length / channels, read = 0;
        while (read < wanted && position < length)
        {
            int within = position % Qoa.FrameLength;
            if (position - within != frameStart && !Decode(position - within)) break;
            int count = Math.Min(wanted - read, Math.Min(Qoa.FrameLength - within, length - position));
            frame.AsSpan(within * channels, count * channels).CopyTo(buffer[(read * channels)..]);
            read += count;
            position += count;
        }
        return read;
    }

    private bool Decode(int start)
    {
        int at = FileHeader + start / Qoa.FrameLength * frameSize, count = Math.Min(Qoa.FrameLength, length - start);
        int slices = (count + Qoa.SliceLength - 1) / Qoa.SliceLength;
        if (data.Length < at + FrameHeader + channels * (StateSize + SliceSize * slices)) return false;
        frameStart = start;
        at += FrameHeader;
        Span<Qoa.Predictor> predictors = stackalloc Qoa.Predictor[channels];
        foreach (ref var predictor in predictors)
        {
            predictor = ReadState(data.AsSpan(at));
            at += StateSize;
        }
        for (int slice = 0; slice < slices; slice++)
            for (int channel = 0; channel < channels; channel++, at += SliceSize)
                DecodeSlice(BinaryPrimitives.ReadUInt64BigEndian(data.AsSpan(at)), ref predictors[channel], slice * Qoa.SliceLength * channels + channel);
        return true;
    }

    private static Qoa.Predictor ReadState(ReadOnlySpan<byte> from)
    {
        Span<short> numbers = stackalloc short[8];
        for (int i = 0; i < 8; i++) numbers[i] = BinaryPrimitives.ReadInt16BigEndian(from[(2 * i)..]);
        return new Qoa.Predictor { H0 = numbers[0], H1 = numbers[1], H2 = numbers[2], H3 = numbers[3], W0 = numbers[4], W1 = numbers[5],
            W2 = numbers[6], W3 = numbers[7] };
    }

    private void DecodeSlice(ulong bits, ref Qoa.Predictor predictor, int at)
    {
        int scale = (int)(bits >> 60);
        for (int i = 0; i < Qoa.SliceLength; i++, at += channels)
        {
            int step = Qoa.Steps[scale, (int)(bits >> 57 - 3 * i) & 7];
            int sample = Math.Clamp(predictor.Next + step, short.MinValue, short.MaxValue);
            predictor.Learn(sample, step);
            frame[at] = (short)sample;
        }
    }
}
