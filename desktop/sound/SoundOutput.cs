using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Lets the player hear the game. A loudspeaker may come, go and come back while it runs.</summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    /// <summary>Pictures after which a loudspeaker that fetches nothing counts as gone, and after which another one is looked for.</summary>
    private const int Patience = 60, Pause = 180;

    /// <summary>In milliseconds, how long the game's start and end wait for the system.</summary>
    private const int LongestWait = 1000;

    /// <summary>The library leaves so much of what sounds in the middle.</summary>
    private const float ShareOfMiddle = 0.6875f;

    /// <summary>Null as long as nobody would hear it.</summary>
    private static volatile Mixer mixer;
    private static volatile bool isFetched;
    private static AudioStream stream;

    /// <summary>The loudspeaker is opened or closed. That may take long, as where the system's own mixer hangs; the game goes on meanwhile.</summary>
    private Task change;
    private int waited;

    public SoundOutput()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Alsa, out _)) _ = SetAlsaErrorHandler(&Ignore);
        Begin(Open);
        change.Wait(LongestWait);
        if (!Raylib.IsAudioDeviceReady()) Log.Warning("there is no sound device; the game is silent until one comes");
    }

    /// <summary>Once a picture.</summary>
    public void Follow(bool isMuted = false)
    {
        if (!change.IsCompleted) return;
        waited = isFetched ? 0 : waited + 1;
        isFetched = false;
        bool isOpen = Raylib.IsAudioDeviceReady();
        if (waited > (isOpen ? Patience : Pause)) Begin(isOpen ? Close : Open);
        else if (isOpen)
        {
            mixer ??= new Mixer();
            mixer.isMuted = isMuted;
            mixer.Follow();
        }
    }

    private void Begin(Action way)
    {
        mixer?.Dispose();
        (mixer, waited) = (null, 0);
        change = Task.Run(way);
    }

    private static void Open()
    {
        // Without a device the system's libraries would fill the screen with their search for one.
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady()) return;
        stream = Raylib.LoadAudioStream(AudioClip.Rate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, 1 / ShareOfMiddle);
        Raylib.SetAudioStreamCallback(stream, &Fetch);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Where the system's own mixer has died or rests, the library waits for a thread that sleeps on it. Any signal wakes it.</summary>
    private static void Close()
    {
        Raylib.UnloadAudioStream(stream);
        var closing = Task.Run(Raylib.CloseAudioDevice);
        if (!OperatingSystem.IsLinux())
        {
            closing.Wait();
            return;
        }
        using var handler = PosixSignalRegistration.Create(PosixSignal.SIGCONT, static _ => { });
        while (!closing.Wait(300))
            foreach (string thread in Directory.GetDirectories("/proc/self/task"))
                _ = Signal(Environment.ProcessId, int.Parse(Path.GetFileName(thread)), SignalToContinue);
    }

    public void Dispose()
    {
        if (change.Wait(LongestWait) && Raylib.IsAudioDeviceReady()) Begin(Close);
        change.Wait(LongestWait);
    }

    /// <summary>Called by the loudspeaker's own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fetch(void* buffer, uint frames)
    {
        var sound = new Span<float>(buffer, 2 * (int)frames);
        if (mixer is { } playing) playing.Mix(sound);
        else sound.Clear();
        isFetched = true;
    }

    private const string Alsa = "libasound.so.2";
    private const int SignalToContinue = 18;

    [DllImport("libc", EntryPoint = "tgkill")]
    private static extern int Signal(int program, int thread, int signal);

    [DllImport(Alsa, EntryPoint = "snd_lib_error_set_handler")]
    private static extern int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<void*, int, void*, int, void*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(void* file, int line, void* function, int error, void* format) { }
}
