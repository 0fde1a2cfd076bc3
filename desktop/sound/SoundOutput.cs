using Raylib = Raylib_cs.Raylib;

namespace Desktop;

/// <summary>Lets the player hear the sources that play.</summary>
internal sealed class SoundOutput : IDisposable
{
    /// <summary>Music that streams has this many samples ready: enough for a frame of a third of a second.</summary>
    private const int StreamBuffer = 16384;

    private readonly Dictionary<AudioSource, Voice> voices = [];
    private readonly bool hasDevice;

    public SoundOutput()
    {
        Raylib.InitAudioDevice();
        hasDevice = Raylib.IsAudioDeviceReady();
        if (hasDevice) Raylib.SetAudioStreamBufferSizeDefault(StreamBuffer);
        else Log.Warning("there is no sound device; the game goes on silently");
    }

    /// <summary>Begins, changes and ends what is heard to match what plays now.</summary>
    public void Follow()
    {
        if (!hasDevice) return;
        foreach (var (source, voice) in voices)
        {
            if (source.isPlaying && voice?.Fits(source) != false) continue;
            voice?.Dispose();
            voices.Remove(source);
        }
        foreach (var source in AudioSource.playing)
        {
            if (!voices.TryGetValue(source, out var voice)) voices[source] = voice = Begin(source);
            voice?.Follow(source);
        }
    }

    /// <summary>Null for what can't be heard; the source goes on without it.</summary>
    private static Voice Begin(AudioSource source)
    {
        if (source.clip == null) return null;
        try { return Voice.Of(source); }
        catch (InvalidDataException damage)
        {
            Log.Error(damage.Message);
            return null;
        }
    }

    public void Dispose()
    {
        if (!hasDevice) return;
        foreach (var voice in voices.Values) voice?.Dispose();
        Raylib.CloseAudioDevice();
    }
}
