namespace Tests;

public sealed class AudioTests : WorldTest
{
    private const int Rate = AudioClip.Rate;

    private static short[] Wave(int length, int channels)
    {
        var samples = new short[length * channels];
        for (int i = 0; i < samples.Length; i++) samples[i] = (short)(10000 * Math.Sin(i / channels / 20.0) * (1 - i % channels * 0.5));
        return samples;
    }

    private static AudioSource AddSource(double seconds)
    {
        var source = new SceneObject("sound").Add<AudioSource>();
        source.clip = new AudioClip("wave", Qoa.Encode(Wave((int)(seconds * Rate), 1), 1, Rate));
        return source;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void EncodedSoundDecodesCorrectlyFromAnyPosition(int channels)
    {
        var original = Wave(12000, channels);
        var reader = new QoaReader(Qoa.Encode(original, channels, Rate));
        var whole = new short[original.Length + 100];
        Assert.Equal(12000, reader.Read(whole));
        for (int i = 0; i < original.Length; i++) Assert.InRange(whole[i] - original[i], -600, 600);

        reader.next = 5000;
        var part = new short[300 * channels];
        Assert.Equal(300, reader.Read(part));
        Assert.True(whole.AsSpan(5000 * channels, part.Length).SequenceEqual(part));
    }

    [Fact]
    public void SoundEndsOnTimeWithoutALoudspeakerAndCallsBackOnce()
    {
        int answers = 0;
        var source = AddSource(0.5);
        source.Play(() => answers++);
        World.Step(29);
        Assert.True(source.isPlaying);
        World.Step(2);
        Assert.False(source.isPlaying);
        Assert.Equal(1, answers);

        source.Play(() => answers++);
        LiveObject.Destroy(source.sceneObject);
        World.Step();
        Assert.Equal(2, answers);
        Assert.Empty(AudioSource.playing);
    }

    [Fact]
    public void LoopedSoundsRepeatAndPausedOnesWait()
    {
        var source = AddSource(0.5);
        source.loop = true;
        source.category = new AudioCategory { volume = 0.5f };
        source.volume = 0.5f;
        Assert.Equal(0.25f, source.finalVolume);
        source.Play();
        World.Step(45);
        Assert.Equal(0.25, source.time, 1e-5);
        source.category.isPaused = true;
        World.Step(10);
        Assert.Equal(0.25, source.time, 1e-5);
        source.category.isPaused = false;
        source.isPaused = true;
        World.Step(10);
        Assert.Equal(0.25, source.time, 1e-5);
    }

    [Fact]
    public void SoundThatCannotPlayStillCallsBack()
    {
        int answers = 0;
        var source = new SceneObject("sound").Add<AudioSource>();
        source.Play(() => answers++);
        World.Step();
        Assert.Equal(1, answers);
        source.sceneObject.SetActive(false);
        source.Play(() => answers++);
        Assert.Equal(2, answers);
        Assert.Single(errors);
    }
}
