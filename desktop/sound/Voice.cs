namespace Desktop;

/// <summary>A sound that is being played. The game's thread sets its volume; the sound device's thread reads that and plays the sound.</summary>
internal sealed class Voice(AudioSource source)
{
    private readonly QoaReader reader = OpenAt(source);
    private readonly bool loops = source.loop;
    private readonly float pitch = source.pitch;
    private readonly float left = 1 - Math.Max(0, source.pan), right = 1 + Math.Min(0, source.pan);
    private volatile float volume = source.finalVolume;
    private volatile bool isHeld, isStopped;
    private float heard = source.finalVolume;

    /// <summary>
    /// For a changed pitch: the samples from which the next piece is interpolated. The piece starts at <see cref="offset"/> within the first of them.
    /// </summary>
    private readonly short[] stretch = source.pitch == 1 ? null : new short[2 * (int)(Mixer.Piece * source.pitch + 3)];
    private float offset;

    private static QoaReader OpenAt(AudioSource source)
    {
        var reader = source.clip.Open();
        reader.next = (int)(source.time * AudioClip.Rate);
        return reader;
    }

    public void Follow(AudioSource source) => (volume, isHeld) = (source.finalVolume, source.isHeld);

    public void Stop() => isStopped = true;

    /// <summary>Adds the next samples, with interleaved channels. Returns false when the sound has ended.</summary>
    /// <param name="piece">A buffer for the same number of samples.</param>
    public bool Add(Span<float> mix, Span<short> piece)
    {
        float wanted = isStopped || isHeld ? 0 : volume;
        if (heard == 0 && isStopped) return false;
        if (heard == 0 && isHeld) return true;
        int frames = mix.Length / 2, channels = reader.channels;
        piece = piece[..(frames * channels)];
        int read = stretch == null ? Read(piece) : Stretch(piece);
        float step = (wanted - heard) / frames / short.MaxValue, level = heard / short.MaxValue;
        for (int i = 0; i < read; i++, level += step)
        {
            mix[2 * i] += piece[i * channels] * level * left;
            mix[2 * i + 1] += piece[i * channels + channels - 1] * level * right;
        }
        heard = wanted;
        return read == frames;
    }

    /// <summary>Returns the number of samples that were read, per channel.</summary>
    private int Read(Span<short> piece)
    {
        int read = reader.Read(piece);
        while (loops && read * reader.channels < piece.Length)
        {
            reader.next = 0;
            int more = reader.Read(piece[(read * reader.channels)..]);
            if (more == 0) break; // damaged
            read += more;
        }
        return read;
    }

    private int Stretch(Span<short> piece)
    {
        int channels = reader.channels, frames = piece.Length / channels, passed = (int)(offset + frames * pitch), start = reader.next;
        int read = Read(stretch.AsSpan(0, (passed + 2) * channels));
        for (int i = 0; i < frames; i++)
        {
            float at = offset + i * pitch;
            int before = (int)at;
            if (before + 1 >= read) return i;
            for (int side = 0; side < channels; side++)
            {
                int from = stretch[before * channels + side], to = stretch[(before + 1) * channels + side];
                piece[i * channels + side] = (short)(from + (to - from) * (at - before));
            }
        }
        offset += frames * pitch - passed;
        reader.next = loops ? (start + passed) % reader.length : start + passed; // the next piece starts between two samples that were already read
        return frames;
    }
}
