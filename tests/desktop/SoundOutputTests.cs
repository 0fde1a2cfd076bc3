using System.Runtime.InteropServices;
using Desktop;

namespace Tests.OnDesktop;

/// <summary>Listens at the end of a pipe that stands in for the loudspeaker: what plays waits until it is heard.</summary>
public sealed class SoundOutputTests : WorldTest
{
    private const int Rate = 44100, BytesPerFrame = 8 * Rate / Time.FramesPerSecond;

    [Fact]
    public void WhatPlaysIsHeard()
    {
        string folder = Directory.CreateTempSubdirectory().FullName, pipe = Path.Combine(folder, "loudspeaker"), settings = Path.Combine(folder, "asound.conf");
        Assert.Equal(0, MakePipe(pipe, 0b110_000_000));
        File.WriteAllText(settings, $$"""pcm.!default { type file slave.pcm { type null } file "{{pipe}}" format raw }""");
        _ = SetEnvironment("ALSA_CONFIG_PATH", settings, 1);

        using var loudspeaker = new FileStream(pipe, FileMode.Open, FileAccess.ReadWrite); // both, or opening would wait for the other end
        var output = new SoundOutput();

        var sample = Play(Tone(), loops: false);
        Assert.InRange(LoudestOf(20, output, loudspeaker), 0.15, 0.2);
        sample.Stop();

        var stream = Play(Tone(), loops: true);
        Assert.InRange(LoudestOf(100, output, loudspeaker), 0.15, 0.2);
        Assert.True(stream.isPlaying);
        stream.category = new AudioCategory { volume = 0 };
        LoudestOf(20, output, loudspeaker);
        Assert.Equal(0, LoudestOf(20, output, loudspeaker));

        _ = Task.Run(() => loudspeaker.CopyTo(Stream.Null)); // what is still under way, or closing would wait for it
        output.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static float LoudestOf(int frames, SoundOutput output, FileStream loudspeaker)
    {
        float loudest = 0;
        var bytes = new byte[BytesPerFrame];
        for (int i = 0; i < frames; i++)
        {
            World.Step();
            output.Follow();
            loudspeaker.ReadExactly(bytes);
            foreach (float sample in MemoryMarshal.Cast<byte, float>(bytes)) loudest = Math.Max(loudest, Math.Abs(sample));
        }
        return loudest;
    }

    private static AudioSource Play(AudioClip clip, bool loops)
    {
        var source = new SceneObject("sound").Add<AudioSource>();
        source.clip = clip;
        source.loop = loops;
        source.Play();
        return source;
    }

    private static AudioClip Tone()
    {
        var samples = new short[Rate / 2];
        for (int i = 0; i < samples.Length; i++) samples[i] = (short)(8000 * Math.Sin(i / 16.0));
        return new AudioClip("tone", Qoa.Encode(samples, 1, Rate));
    }

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetEnvironment([MarshalAs(UnmanagedType.LPUTF8Str)] string name, [MarshalAs(UnmanagedType.LPUTF8Str)] string value, int replaces);

    [DllImport("libc", EntryPoint = "mkfifo")]
    private static extern int MakePipe([MarshalAs(UnmanagedType.LPUTF8Str)] string path, uint mode);
}
