using Raylib_cs;

namespace Desktop;

/// <summary>One source as the player hears it.</summary>
internal abstract class Voice(AudioSource source) : IDisposable
{
    /// <summary>Longer sounds are decoded while they play.</summary>
    private const double LongestSample = 10;

    /// <summary>A sound that has got no further begins anew: the game's frames and the loudspeaker needn't agree to the millisecond.</summary>
    protected const double Beginning = 0.1;

    protected const string Format = ".qoa";

    private readonly AudioClip clip = source.clip;
    private int jumps = -1;
    private bool isHeld;
    private float volume = -1, pitch = 1;

    public static Voice Of(AudioSource source) =>
        source.loop || source.clip.length > LongestSample || source.time > Beginning ? new StreamVoice(source) : new SampleVoice(source);

    /// <summary>Still the same sound, though its volume, pitch or place may have changed.</summary>
    public bool Fits(AudioSource now) => now.clip == clip && (jumps == now.jumps || CanJump);

    public virtual void Follow(AudioSource now)
    {
        if (now.finalVolume != volume) SetVolume(volume = now.finalVolume);
        if (now.pitch != pitch) SetPitch(pitch = now.pitch);
        if (now.jumps != jumps)
        {
            jumps = now.jumps;
            Start(now.time);
            isHeld = false;
        }
        if (now.isHeld != isHeld) Hold(isHeld = now.isHeld);
    }

    protected virtual bool CanJump => false;
    protected abstract void Start(double time);
    protected abstract void Hold(bool isHeld);
    protected abstract void SetVolume(float volume);
    protected abstract void SetPitch(float pitch);
    public abstract void Dispose();
}

/// <summary>A short sound, decoded once for all that play it.</summary>
internal sealed class SampleVoice(AudioSource source) : Voice(source)
{
    private readonly Sound sound = Raylib.LoadSoundAlias(Sample.Of(source.clip).sound);

    protected override void Start(double time) => Raylib.PlaySound(sound);

    protected override void Hold(bool isHeld)
    {
        if (isHeld) Raylib.PauseSound(sound);
        else Raylib.ResumeSound(sound);
    }

    protected override void SetVolume(float volume) => Raylib.SetSoundVolume(sound, volume);
    protected override void SetPitch(float pitch) => Raylib.SetSoundPitch(sound, pitch);
    public override void Dispose() => Raylib.UnloadSoundAlias(sound);

    private sealed class Sample : IDisposable
    {
        public readonly Sound sound;

        private Sample(AudioClip clip)
        {
            var wave = Raylib.LoadWaveFromMemory(Format, clip.data);
            if (!Raylib.IsWaveValid(wave)) throw new InvalidDataException($"the sound {clip.name} is damaged");
            sound = Raylib.LoadSoundFromWave(wave);
            Raylib.UnloadWave(wave);
        }

        public static Sample Of(AudioClip clip) => (Sample)(clip.deviceData ??= new Sample(clip));

        public void Dispose() => Raylib.UnloadSound(sound);
    }
}

/// <summary>Music and whatever else is long or repeats itself without a gap.</summary>
internal sealed class StreamVoice : Voice
{
    private Music music;

    public StreamVoice(AudioSource source) : base(source)
    {
        music = Raylib.LoadMusicStreamFromMemory(Format, source.clip.data);
        if (!Raylib.IsMusicValid(music)) throw new InvalidDataException($"the sound {source.clip.name} is damaged");
        music.Looping = source.loop;
    }

    protected override bool CanJump => true;

    public override void Follow(AudioSource now)
    {
        music.Looping = now.loop;
        base.Follow(now);
        Raylib.UpdateMusicStream(music);
    }

    protected override void Start(double time)
    {
        Raylib.StopMusicStream(music);
        Raylib.PlayMusicStream(music);
        if (time > Beginning) Raylib.SeekMusicStream(music, (float)time);
    }

    protected override void Hold(bool isHeld)
    {
        if (isHeld) Raylib.PauseMusicStream(music);
        else Raylib.ResumeMusicStream(music);
    }

    protected override void SetVolume(float volume) => Raylib.SetMusicVolume(music, volume);
    protected override void SetPitch(float pitch) => Raylib.SetMusicPitch(music, pitch);
    public override void Dispose() => Raylib.UnloadMusicStream(music);
}
