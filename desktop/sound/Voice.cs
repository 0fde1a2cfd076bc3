namespace Desktop;

/// <summary>One sound on its way to the loudspeaker. The game says how it is heard; whoever mixes it reads that, and moves it on.</summary>
internal sealed class Voice(AudioSource source)
{
    private readonly QoaReader reader = OpenAt(source);
    private readonly bool loops = source.loop;
    private readonly float left = 1 - Math.Max(0, source.pan), right = 1 + Math.Min(0, source.pan);
    private volatile float volume = source.finalVolume;
    private volatile bool isHeld, isStopped;
    private float heard = source.finalVolume;

    private static QoaReader OpenAt(AudioSource source)
    {
        var reader = source.clip.Open();
        reader.next = (int)(source.time * AudioClip.Rate);
        return reader;
    }

    public void Follow(AudioSource source) => (volume, isHeld) = (source.finalVolume, source.isHeld);

    public void Stop() => isStopped = true;

    /// <summary>Adds the next piece, both sides by turns. False when there will be no more.</summary>
    /// <param name="piece">Room for as many samples.</param>
    public bool Add(Span<float> mix, Span<short> piece)
    {
        float wanted = isStopped || isHeld ? 0 : volume;
        if (heard == 0 && isStopped) return false;
        if (heard == 0 && isHeld) return true;
        int frames = mix.Length / 2, channels = reader.channels, read = reader.Read(piece[..(frames * channels)]);
        while (loops && read < frames)
        {
            reader.next = 0;
            int more = reader.Read(piece[(read * channels)..(frames * channels)]);
            if (more == 0) break; // damaged
            read += more;
        }
        float step = (wanted - heard) / frames / short.MaxValue, level = heard / short.MaxValue;
        for (int i = 0; i < read; i++, level += step)
        {
            mix[2 * i] += piece[i * channels] * level * left;
            mix[2 * i + 1] += piece[i * channels + channels - 1] * level * right;
        }
        heard = wanted;
        return read == frames;
    }
}
