using static AudioManager;

namespace Tests.Games;

/// <summary>The sounds that the game plays, from the packed files.</summary>
public sealed class SoundTests : WorldTest
{
    private const string Title = "BGM_2_tittle", Home = "bgm_1_menu_home";

    private static AudioManager am => AudioManager.instance;

    private static string[] Playing => AudioSource.playing.Select(static source => source.clip.name).ToArray();

    [Fact]
    public void MusicContinuesUntilOtherMusicReplacesIt()
    {
        PlayMusic(Title);
        World.Step(60);
        var source = AudioSource.playing.Single();
        double place = source.time;
        PlayMusic("music/" + Title.ToLowerInvariant() + ".wav");
        PlayMusic("nothing");
        World.Step(1);
        Assert.True(source.isPlaying && source.time > place && source.volume == 1);
        PlayMusic(Title, 0.4f);
        World.Step(60);
        Assert.Equal((true, 0.4f), (source.isPlaying, source.volume));

        PlayMusic(Home);
        World.Step(10);
        Assert.Equal(2, Playing.Length); // one fades out while the other fades in
        PlayMusic(Title);
        World.Step(40);
        Assert.Equal([Title], Playing, StringComparer.OrdinalIgnoreCase);
        am.BGMStop();
        World.Step(40);
        Assert.Empty(Playing);
    }

    [Fact]
    public void JingleLowersTheMusicAndSilencedMusicStaysOff()
    {
        PlayMusic(Title);
        World.Step(60);
        var music = AudioSource.playing.Single();
        float full = music.finalVolume;
        Play("JG_5_evolution");
        World.Step(30);
        Assert.InRange(music.finalVolume, full * 0.1f, full * 0.2f);
        Play("JG_6_Revolution");
        Assert.Equal([Title, "JG_6_Revolution"], Playing, StringComparer.OrdinalIgnoreCase); // only one jingle at a time
        World.Step(700);
        Assert.Equal(full, music.finalVolume, 1e-4f);

        am.SetPause(CriAudioManager.AudioCategory.BGM, true);
        World.Step(30);
        Assert.Equal(0, music.finalVolume);
        PlayMusic(Home);
        Assert.False(music.isPlaying);
        World.Step(60);
        Assert.Equal(full, AudioSource.playing.Single().finalVolume, 1e-4f);
    }

    [Theory]
    [InlineData("JG_5_evolution", 1f, true)]
    [InlineData("JG_5_evolution", 0f, false)]
    [InlineData("voice_mio_oug", 1f, true)]
    [InlineData("voice_mio_oug", 0f, false)]
    [InlineData("voice_mio_atk_1", 1f, false)] // the music would change its volume with each attack
    public void MusicIsOnlyLoweredForAudibleJinglesAndTechniques(string name, float setting, bool isLowered)
    {
        PlayMusic(Title);
        World.Step(60);
        var (music, player) = (AudioSource.playing.Single(), ExternalData.instance.userInfo);
        float full = music.finalVolume;
        (player.se, player.voice) = (setting, setting);
        if (name.StartsWith("JG")) Play(name);
        else PlayVoice(name);
        World.Step(30);
        Assert.Equal(isLowered, music.finalVolume < full);
    }

    [Fact]
    public void SameSoundAtTheSameMomentIsPlayedOnce()
    {
        for (int i = 0; i < 3; i++) Play(AUDIO_HIT);
        Assert.Single(Playing);
        World.Step(5);
        Play(AUDIO_HIT);
        Assert.Equal(2, Playing.Length);
        World.Step(60);
        Play(AUDIO_HIT, volume: 0.5f, pitch: 1.2f);
        Assert.Equal((0.5f, 1.2f), AudioSource.playing.Select(static source => (source.volume, source.pitch)).Single());
    }

    [Theory]
    [InlineData(ButtonSound.Select, null, "SE_1_menu_slct")]
    [InlineData(ButtonSound.Cancel, null, "SE_3_menu_cancel")]
    [InlineData(ButtonSound.None, null, "")]
    [InlineData(ButtonSound.Select, "SE_5_menu_flick", "SE_5_menu_flick")] // never two sounds for one tap
    public void ButtonSoundIsReplacedByTheSoundOfItsHandler(ButtonSound own, string ofHandler, string heard)
    {
        Assert.NotNull(am);
        var button = new SceneObject("button").Add<UIButton>();
        button.sound = own;
        button.OnClick();
        Assert.Empty(Playing); // the button has no handler yet
        button.onClick.Add(() =>
        {
            if (ofHandler != null) Play(ofHandler);
        });
        button.OnClick();
        Assert.Equal(heard, string.Concat(Playing), ignoreCase: true);
        button.isEnabled = false;
        World.Step(60);
        button.OnClick();
        Assert.Empty(Playing);
    }

    [Theory]
    [InlineData("voice_ui_titlecall_01")]
    [InlineData("nobody")]
    [InlineData("")]
    [InlineData(null)]
    public void EndOfAVoiceIsReportedOnce(string name)
    {
        int ends = 0;
        PlayVoice(name, () => ends++);
        Play(SE_Type.SE_SELECT);
        World.Step(600);
        Assert.Equal((1, 0), (ends, AudioSource.playing.Count));
        Assert.Empty(errors);
    }
}
