using System.Collections.Concurrent;

namespace Desktop;

/// <summary>
/// Makes one sound of all that play. The game begins and changes them in its frames, the loudspeaker fetches the sound whenever it needs more:
/// neither waits for the other, so a slow picture can't be heard, and what was begun is heard to its end.
/// </summary>
internal sealed class Mixer : IDisposable
{
    /// <summary>At most so many samples are mixed at once.</summary>
    public const int Piece = 1024;

    /// <summary>Brings the game to the loudness that players know from others.</summary>
    private const float Gain = 2.06f;

    private const float SecondsToSilence = 0.3f;

    private readonly Dictionary<AudioSource, Voice> followed = [];
    private readonly ConcurrentQueue<Voice> begun = [];
    private readonly List<Voice> voices = []; // touched by the loudspeaker alone
    private readonly short[] room = new short[2 * Piece];
    private readonly Limiter limiter = new();
    private float openness = 1;

    public Mixer()
    {
        foreach (var source in AudioSource.playing)
            if (source.clip != null) Begin(source);
        (AudioSource.began, AudioSource.stopped) = (Begin, Stop);
    }

    /// <summary>Nothing is heard until it turns false.</summary>
    public volatile bool isMuted;

    private void Begin(AudioSource source) => begun.Enqueue(followed[source] = new Voice(source));

    private void Stop(AudioSource source)
    {
        if (followed.Remove(source, out var voice)) voice.Stop();
    }

    /// <summary>Once a picture. A source that has come to its end leaves its voice to play out.</summary>
    public void Follow()
    {
        foreach (var (source, voice) in followed)
        {
            if (source.isPlaying) voice.Follow(source);
            else followed.Remove(source);
        }
    }

    /// <summary>The next samples, both sides by turns.</summary>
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
