using System.Collections.Concurrent;

namespace Desktop;

/// <summary>
/// Mixes all playing sounds. The game starts and changes them in its frames, and the sound device requests samples on its own thread. Neither waits for the
/// other, so slow frames can't be heard, and sounds are played to their end.
/// </summary>
internal sealed class Mixer : IDisposable
{
    /// <summary>The largest number of samples that are mixed at once, per channel.</summary>
    public const int Piece = 1024;

    /// <summary>Raises the volume to the level that players know from other games.</summary>
    private const float Gain = 2.06f;

    private const float SecondsToSilence = 0.3f;

    private readonly Dictionary<AudioSource, Voice> followed = [];
    private readonly ConcurrentQueue<Voice> begun = [];
    private readonly List<Voice> voices = []; // only used by the sound device's thread
    private readonly short[] room = new short[2 * Piece];
    private readonly Limiter limiter = new();
    private float openness = 1;

    public Mixer()
    {
        foreach (var source in AudioSource.playing)
            if (source.clip != null) Begin(source);
        (AudioSource.began, AudioSource.stopped) = (Begin, Stop);
    }

    /// <summary>Whether all sound is muted.</summary>
    public volatile bool isMuted;

    private void Begin(AudioSource source) => begun.Enqueue(followed[source] = new Voice(source));

    private void Stop(AudioSource source)
    {
        if (followed.Remove(source, out var voice)) voice.Stop();
    }

    /// <summary>Updates all voices; call this once per image. If a source has reached its end, its voice still plays the rest.</summary>
    public void Follow()
    {
        foreach (var (source, voice) in followed)
        {
            if (source.isPlaying) voice.Follow(source);
            else followed.Remove(source);
        }
    }

    /// <summary>Writes the next samples, with interleaved channels.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        while (begun.TryDequeue(out var voice)) voices.Add(voice);
        for (int start = 0; start < output.Length; start += 2 * Piece)
        {
            var piece = output[start..Math.Min(output.Length, start + 2 * Piece)];
            for (int i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].Add(piece, room)) voices.RemoveAt(i);
            float step = (isMuted ? -1 : 1) / (SecondsToSilence * AudioClip.Rate);
            for (int i = 0; i < piece.Length; i += 2)
            {
                openness = Math.Clamp(openness + step, 0, 1);
                limiter.Pass(ref piece[i], ref piece[i + 1], Gain * openness);
            }
        }
    }

    public void Dispose() => (AudioSource.began, AudioSource.stopped) = (null, null);
}
