using System.Runtime.InteropServices;
using Desktop;

namespace Tests.OnDesktop;

public sealed class SoundOutputTests : WorldTest
{
    private const int Frame = 2 * AudioClip.Rate / Time.FramesPerSecond;
    private const float Tone = 8000f / short.MaxValue;

    /// <summary>Replaces the loudspeaker by a pipe and reads what arrives there. The output waits until the pipe is read.</summary>
    [Fact]
    public void PlayedSoundReachesTheLoudspeaker()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only on Linux can a pipe replace the loudspeaker.");
        string folder = Directory.CreateTempSubdirectory().FullName, pipe = Path.Combine(folder, "loudspeaker"), settings = Path.Combine(folder, "asound.conf");
        Assert.Equal(0, MakePipe(pipe, 0b110_000_000));
        File.WriteAllText(settings, $$"""pcm.!default { type file slave.pcm { type null } file "{{pipe}}" format raw }""");
        _ = SetEnvironment("ALSA_CONFIG_PATH", settings, 1);

        using var loudspeaker = new FileStream(pipe, FileMode.Open, FileAccess.ReadWrite); // both, as opening only one end would block
        var output = new SoundOutput();
        var bytes = new byte[Frame * sizeof(float)];

        var tone = Play(loops: true);
        Assert.InRange(Loudest(60, Listen), 1.9f * Tone, 2.2f * Tone);
        tone.category = new AudioCategory { volume = 0 };
        Loudest(20, Listen);
        Assert.Equal(0, Loudest(20, Listen));

        // The loudspeaker stops responding. The game must continue.
        var game = new Thread(() =>
        {
            for (int i = 0; i < 200; i++)
            {
                output.Follow();
                Thread.Sleep(1);
            }
        }) { IsBackground = true };
        game.Start();
        Assert.True(game.Join(30_000));

        _ = Task.Run(() => loudspeaker.CopyTo(Stream.Null), TestContext.Current.CancellationToken); // reads the rest, as closing would wait for it
        output.Dispose();
        Directory.Delete(folder, recursive: true);

        ReadOnlySpan<float> Listen()
        {
            World.Step();
            output.Follow();
            loudspeaker.ReadExactly(bytes);
            return MemoryMarshal.Cast<byte, float>(bytes);
        }
    }

    [Fact]
    public void ShortSoundPlaysToItsEndAtALowFrameRate()
    {
        using var mixer = new Mixer();
        var source = Play(loops: false, seconds: 0.03);
        World.Step(4);
        mixer.Follow();
        Assert.False(source.isPlaying);
        int heard = 0;
        for (int i = 0; i < 10; i++)
            foreach (float sample in Mix(mixer)) heard += sample != 0 ? 1 : 0;
        Assert.InRange(heard, 2 * 0.028 * AudioClip.Rate, 2 * 0.03 * AudioClip.Rate);

        source.Play();
        source.Stop();
        Loudest(2, () => Mix(mixer)); // fades out, to avoid a click
        Assert.Equal(0, Loudest(10, () => Mix(mixer)));
    }

    [Theory]
    [InlineData(0.8f)]
    [InlineData(1.2f)]
    public void HigherPitchShortensASound(float pitch)
    {
        using var mixer = new Mixer();
        Play(loops: false, pitch: pitch);
        var heard = new List<float>();
        for (int i = 0; i < 50; i++) heard.AddRange(Mix(mixer));
        int end = heard.FindLastIndex(static sample => sample != 0), waves = 0;
        for (int i = 2; i < end; i += 2)
        {
            if (heard[i - 2] < 0 && heard[i] >= 0) waves++;
            Assert.InRange(Math.Abs(heard[i] - heard[i - 2]), 0, 3 * Tone * pitch / 16); // no click between two buffers
        }
        Assert.InRange(end / 2.0 / AudioClip.Rate, 0.49 / pitch, 0.51 / pitch);
        Assert.InRange(waves, 0.49 * AudioClip.Rate / 16 / Math.Tau, 0.51 * AudioClip.Rate / 16 / Math.Tau);
    }

    [Fact]
    public void ManySoundsTogetherAreNeverTooLoud()
    {
        using var mixer = new Mixer();
        Play(loops: true);
        Assert.InRange(Loudest(30, () => Mix(mixer)), 1.9f * Tone, 2.2f * Tone);
        var others = Enumerable.Range(0, 9).Select(static _ => Play(loops: true)).ToArray();
        Assert.InRange(Loudest(60, () => Mix(mixer)), 0.75f, 0.781f);
        foreach (var source in others) source.Stop();
        Loudest(60, () => Mix(mixer));
        Assert.InRange(Loudest(30, () => Mix(mixer)), 1.9f * Tone, 2.2f * Tone); // as loud as before
        mixer.isMuted = true;
        Loudest(30, () => Mix(mixer));
        Assert.Equal(0, Loudest(30, () => Mix(mixer)));
    }

    private delegate ReadOnlySpan<float> Ear();

    private static float Loudest(int frames, Ear listen)
    {
        float loudest = 0;
        for (int i = 0; i < frames; i++)
            foreach (float sample in listen()) loudest = Math.Max(loudest, Math.Abs(sample));
        return loudest;
    }

    private static ReadOnlySpan<float> Mix(Mixer mixer)
    {
        var sound = new float[Frame];
        mixer.Mix(sound);
        return sound;
    }

    private static AudioSource Play(bool loops, double seconds = 0.5, float pitch = 1)
    {
        var samples = new short[(int)(seconds * AudioClip.Rate)];
        for (int i = 0; i < samples.Length; i++) samples[i] = (short)(8000 * Math.Sin((i + 1) / 16.0));
        var source = new SceneObject("sound").Add<AudioSource>();
        source.clip = new AudioClip("tone", Qoa.Encode(samples, 1, AudioClip.Rate));
        (source.loop, source.pitch) = (loops, pitch);
        source.Play();
        return source;
    }

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetEnvironment([MarshalAs(UnmanagedType.LPUTF8Str)] string name, [MarshalAs(UnmanagedType.LPUTF8Str)] string value, int replaces);

    [DllImport("libc", EntryPoint = "mkfifo")]
    private static extern int MakePipe([MarshalAs(UnmanagedType.LPUTF8Str)] string path, uint mode);
}
