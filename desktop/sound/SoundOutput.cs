using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop;

/// <summary>Plays the game's sound. The sound device may appear, disappear and return while the game runs.</summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    /// <summary>The number of images after which a device that requests no samples counts as lost, and after which the game searches for a new one.</summary>
    private const int Patience = 60, Pause = 180;

    /// <summary>How long the game's start and end wait for the sound system, in milliseconds.</summary>
    private const int LongestWait = 1000;

    /// <summary>
    /// How much sound PulseAudio and PipeWire hold ready, in milliseconds. The library asks for 25, which often run out while other programs keep the processor
    /// busy, and the sound crackles.
    /// </summary>
    private const string Reserve = "60";

    /// <summary>The library reduces the volume of centred sounds to this share.</summary>
    private const float ShareOfMiddle = 0.6875f;

    /// <summary>Null while there is no sound device.</summary>
    private static volatile Mixer mixer;
    private static volatile bool isFetched;
    private static AudioStream stream;

    /// <summary>
    /// The task that opens or closes the device. This may take long, for example if the system's sound server hangs, so the game continues meanwhile.
    /// </summary>
    private Task change;
    private int waited;

    public SoundOutput()
    {
        if (OperatingSystem.IsLinux())
        {
            _ = SetEnvironment("PULSE_LATENCY_MSEC", Reserve, replaces: 0); // .NET's own method doesn't reach native libraries
            if (NativeLibrary.TryLoad(Alsa, out _)) _ = SetAlsaErrorHandler(&Ignore);
        }
        Begin(Open);
        change.Wait(LongestWait);
        if (!Raylib.IsAudioDeviceReady()) Log.Warning("there is no sound device; the game is silent until one comes");
    }

    /// <summary>Call this once per image.</summary>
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
        // Without a device, the system's libraries would fill the terminal with messages about their search for one.
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady()) return;
        stream = Raylib.LoadAudioStream(AudioClip.Rate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, 1 / ShareOfMiddle);
        Raylib.SetAudioStreamCallback(stream, &Fetch);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>
    /// Closes the device. If the system's sound server has died or is suspended, the library waits for a thread that is blocked. Any signal wakes this thread.
    /// </summary>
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

    /// <summary>Called on the sound device's own thread.</summary>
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

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetEnvironment([MarshalAs(UnmanagedType.LPUTF8Str)] string name, [MarshalAs(UnmanagedType.LPUTF8Str)] string value, int replaces);

    [DllImport("libc", EntryPoint = "tgkill")]
    private static extern int Signal(int program, int thread, int signal);

    [DllImport(Alsa, EntryPoint = "snd_lib_error_set_handler")]
    private static extern int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<void*, int, void*, int, void*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(void* file, int line, void* function, int error, void* format) { }
}
