using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib = Raylib_cs.Raylib;
using TraceLogLevel = Raylib_cs.TraceLogLevel;

namespace Desktop;

/// <summary>Lets the player hear the sources that play.</summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    private readonly Dictionary<AudioSource, Voice> voices = [];
    private readonly bool hasDevice;

    public SoundOutput()
    {
        // Without a device the system's libraries would fill the screen with their search for one.
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Alsa, out _)) _ = SetAlsaErrorHandler(&Ignore);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        hasDevice = Raylib.IsAudioDeviceReady();
        if (hasDevice) Raylib.SetAudioStreamBufferSizeDefault(Voice.Piece);
        else Log.Warning("there is no sound device; the game goes on silently");
    }

    /// <summary>Begins, changes and ends what is heard to match what plays now.</summary>
    public void Follow()
    {
        if (!hasDevice) return;
        foreach (var (source, voice) in voices)
        {
            if (voice.Plays(source)) continue;
            voice.Dispose();
            voices.Remove(source);
        }
        foreach (var source in AudioSource.playing)
        {
            if (source.clip == null) continue;
            if (!voices.TryGetValue(source, out var voice)) voices[source] = voice = new Voice(source.clip);
            voice.Follow(source);
        }
    }

    public void Dispose()
    {
        if (!hasDevice) return;
        foreach (var voice in voices.Values) voice.Dispose();
        Raylib.CloseAudioDevice();
    }

    private const string Alsa = "libasound.so.2";

    [DllImport(Alsa, EntryPoint = "snd_lib_error_set_handler")]
    private static extern int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<void*, int, void*, int, void*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(void* file, int line, void* function, int error, void* format) { }
}
