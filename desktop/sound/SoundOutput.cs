using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Lets the player hear the game. A loudspeaker may come, go and come back while it runs.</summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    /// <summary>Pictures after which a loudspeaker that fetches nothing counts as gone, and after which another one is looked for.</summary>
    private const int Patience = 60, Pause = 180;

    /// <summary>The library leaves so much of what sounds in the middle.</summary>
    private const float ShareOfMiddle = 0.6875f;

    private static Mixer mixer;
    private static volatile bool isFetched;
    private static nint listener;

    private AudioStream stream;
    private bool hasDevice;
    private int waited;

    public SoundOutput()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Alsa, out _)) _ = SetAlsaErrorHandler(&Ignore);
        Open();
        if (!hasDevice) Log.Warning("there is no sound device; the game is silent until one comes");
    }

    /// <summary>Once a picture.</summary>
    public void Follow(bool isMuted = false)
    {
        waited = isFetched ? 0 : waited + 1;
        isFetched = false;
        if (hasDevice && waited > Patience) Dispose();
        if (!hasDevice && waited > Pause) Open();
        if (!hasDevice) return;
        mixer.isMuted = isMuted;
        mixer.Follow();
    }

    private void Open()
    {
        waited = 0;
        // Without a device the system's libraries would fill the screen with their search for one.
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        hasDevice = Raylib.IsAudioDeviceReady();
        if (!hasDevice) return;
        mixer = new Mixer();
        stream = Raylib.LoadAudioStream(AudioClip.Rate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, 1 / ShareOfMiddle);
        Raylib.SetAudioStreamCallback(stream, &Fetch);
        Raylib.PlayAudioStream(stream);
    }

    public void Dispose()
    {
        if (!hasDevice) return;
        hasDevice = false;
        Raylib.UnloadAudioStream(stream);
        CloseDevice();
        mixer.Dispose();
    }

    /// <summary>Where the system's own mixer has died, the library waits for a thread that sleeps on it. Any signal wakes it.</summary>
    private static void CloseDevice()
    {
        var closing = Task.Run(Raylib.CloseAudioDevice);
        if (!OperatingSystem.IsLinux())
        {
            closing.Wait();
            return;
        }
        using var handler = PosixSignalRegistration.Create(PosixSignal.SIGCONT, static _ => { });
        while (!closing.Wait(300)) _ = Signal(listener, SignalToContinue);
    }

    /// <summary>Called by the loudspeaker's own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fetch(void* buffer, uint frames)
    {
        if (OperatingSystem.IsLinux()) listener = FindThread();
        mixer.Mix(new Span<float>(buffer, 2 * (int)frames));
        isFetched = true;
    }

    private const string Alsa = "libasound.so.2";
    private const int SignalToContinue = 18;

    [DllImport("libc", EntryPoint = "pthread_self")]
    private static extern nint FindThread();

    [DllImport("libc", EntryPoint = "pthread_kill")]
    private static extern int Signal(nint thread, int signal);

    [DllImport(Alsa, EntryPoint = "snd_lib_error_set_handler")]
    private static extern int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<void*, int, void*, int, void*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(void* file, int line, void* function, int error, void* format) { }
}
