using System.Buffers.Binary;

namespace Engine;

/// <summary>The "Quite OK Audio" format: 3.2 bits per sample, fast to decode, and good enough for music. <see cref="QoaReader"/> decodes it.</summary>
public static class Qoa
{
    internal const int SliceLength = 20, SlicesPerFrame = 256, FrameLength = SliceLength * SlicesPerFrame;
    private static readonly int[] Scales = [1, 7, 21, 45, 84, 138, 211, 304, 421, 562, 731, 928, 1157, 1419, 1715, 2048];
    private static readonly int[] Reciprocals = [65536, 9363, 3121, 1457, 781, 475, 311, 216, 156, 117, 90, 71, 57, 47, 39, 32];
    private static readonly int[] Codes = [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];
    internal static readonly int[,] Steps = MakeSteps();

    private static int[,] MakeSteps()
    {
        double[] shape = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
        var steps = new int[16, 8];
        for (int scale = 0; scale < 16; scale++)
            for (int code = 0; code < 8; code++)
                steps[scale, code] = (int)Math.Round(Scales[scale] * shape[code], MidpointRounding.AwayFromZero);
        return steps;
    }

    /// <summary>Predicts the next sample from the last four, and adapts to its error.</summary>
    internal struct Predictor
    {
        public int H0, H1, H2, H3, W0, W1, W2, W3;

        public readonly int Next => H0 * W0 + H1 * W1 + H2 * W2 + H3 * W3 >> 13;

        public readonly long Penalty
        {
            get
            {
                long size = ((long)W0 * W0 + (long)W1 * W1 + (long)W2 * W2 + (long)W3 * W3 >> 18) - 0x8ff;
                return size > 0 ? size * size : 0;
            }
        }

        public void Learn(int sample, int residual)
        {
            int delta = residual >> 4;
            W0 += H0 < 0 ? -delta : delta;
            W1 += H1 < 0 ? -delta : delta;
            W2 += H2 < 0 ? -delta : delta;
            W3 += H3 < 0 ? -delta : delta;
            (H0, H1, H2, H3) = (H1, H2, H3, sample);
        }
    }

    public static byte[] Encode(short[] samples, int channels, int rate)
    {
        int length = samples.Length / channels;
        var output = new MemoryStream();
        Span<byte> number = stackalloc byte[8];
        output.Write("qoaf"u8);
        BinaryPrimitives.WriteUInt32BigEndian(number, (uint)length);
        output.Write(number[..4]);

        var predictors = new Predictor[channels];
        for (int channel = 0; channel < channels; channel++) predictors[channel] = new Predictor { W2 = -(1 << 13), W3 = 1 << 14 };
        var lastScale = new int[channels];

        for (int frame = 0; frame < length; frame += FrameLength)
        {
            int count = Math.Min(FrameLength, length - frame), slices = (count + SliceLength - 1) / SliceLength;
            int size = 8 + 16 * channels + 8 * slices * channels;
            BinaryPrimitives.WriteUInt64BigEndian(number, (ulong)channels << 56 | (ulong)rate << 32 | (ulong)count << 16 | (uint)size);
            output.Write(number);
            foreach (ref var p in predictors.AsSpan())
            {
                WriteState(output, number, p.H0, p.H1, p.H2, p.H3);
                WriteState(output, number, p.W0, p.W1, p.W2, p.W3);
            }
            for (int slice = 0; slice < count; slice += SliceLength)
                for (int channel = 0; channel < channels; channel++)
                {
                    int end = Math.Min(slice + SliceLength, count);
                    ulong best = EncodeSlice(samples, channels, channel, frame + slice, frame + end, ref predictors[channel], ref lastScale[channel]);
                    BinaryPrimitives.WriteUInt64BigEndian(number, best);
                    output.Write(number);
                }
        }
        return output.ToArray();
    }

    private static void WriteState(MemoryStream output, Span<byte> number, int a, int b, int c, int d)
    {
        BinaryPrimitives.WriteInt16BigEndian(number, (short)a);
        BinaryPrimitives.WriteInt16BigEndian(number[2..], (short)b);
        BinaryPrimitives.WriteInt16BigEndian(number[4..], (short)c);
        BinaryPrimitives.WriteInt16BigEndian(number[6..], (short)d);
        output.Write(number);
    }

    private static ulong EncodeSlice(short[] samples, int channels, int channel, int from, int to, ref Predictor predictor, ref int lastScale)
    {
        long bestRank = long.MaxValue;
        ulong best = 0;
        int bestScale = 0;
        var start = predictor;
        for (int attempt = 0; attempt < 16; attempt++)
        {
            int scale = lastScale + attempt & 15;
            var trial = start;
            ulong bits = (ulong)scale;
            long rank = 0;
            for (int i = from; i < to && rank < bestRank; i++)
            {
                int sample = samples[i * channels + channel], predicted = trial.Next;
                int residual = sample - predicted;
                int scaled = residual * Reciprocals[scale] + (1 << 15) >> 16;
                if (scaled != 0) scaled += Math.Sign(residual) - Math.Sign(scaled);
                int code = Codes[Math.Clamp(scaled, -8, 8) + 8], step = Steps[scale, code];
                int heard = Math.Clamp(predicted + step, short.MinValue, short.MaxValue);
                long error = sample - heard;
                rank += error * error + trial.Penalty;
                trial.Learn(heard, step);
                bits = bits << 3 | (uint)code;
            }
            if (rank >= bestRank) continue;
            bestRank = rank;
            best = bits << (SliceLength - (to - from)) * 3;
            bestScale = scale;
            predictor = trial;
        }
        lastScale = bestScale;
        return best;
    }
}
