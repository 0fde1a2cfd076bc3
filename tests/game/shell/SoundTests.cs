namespace Tests.Games;

/// <summary>What the game plays, from the packed sounds.</summary>
public sealed class SoundTests : WorldTest
{
    private const string Title = "BGM_2_tittle", Home = "bgm_1_menu_home";

    private static AudioManager am => AudioManager.instance;

    private static string[] Playing => AudioSource.playing.Select(static source => source.clip.name).ToArray();

    [Fact]
    public void MusicGoesOnUntilOtherMusicTakesItsPlace()
    {
        am.BGMPlay(Title, 1, true);
        World.Step(60);
        var source = AudioSource.playing.Single();
        double place = source.time;
        am.BGMPlay("music/" + Title.ToLowerInvariant() + ".wav", 1, true);
        am.BGMPlay("nothing", 1, true);
        World.Step(1);
        Assert.True(source.isPlaying && source.time > place && source.volume == 1);

        am.BGMPlay(Home, 1, true);
        World.Step(10);
        Assert.Equal(2, Playing.Length); // one goes while the other comes
        am.BGMPlay(Title, 1, true);
        World.Step(40);
        Assert.Equal([Title], Playing, StringComparer.OrdinalIgnoreCase);
        am.BGMStop();
        World.Step(40);
        Assert.Empty(Playing);
    }

    [Fact]
    public void MusicMakesRoomForAJingleAndSilencedMusicNeverComesBack()
    {
        am.BGMPlay(Title, 1, true);
        World.Step(60);
        var music = AudioSource.playing.Single();
        float full = music.finalVolume;
        am.SEPlay("JG_5_evolution", 1, false);
        World.Step(30);
        Assert.InRange(music.finalVolume, full * 0.1f, full * 0.2f);
        am.SEPlay("JG_6_Revolution", 1, false);
        Assert.Equal([Title, "JG_6_Revolution"], Playing, StringComparer.OrdinalIgnoreCase); // one tune at a time
        World.Step(700);
        Assert.Equal(full, music.finalVolume, 1e-4f);

        am.SetPause(CriAudioManager.AudioCategory.BGM, true);
        World.Step(30);
        Assert.Equal(0, music.finalVolume);
        am.BGMPlay(Home, 1, true);
        Assert.False(music.isPlaying);
        World.Step(60);
        Assert.Equal(full, AudioSource.playing.Single().finalVolume, 1e-4f);
    }

    [Fact]
    public void TheSameSoundAtTheSameMomentIsHeardOnce()
    {
        for (int i = 0; i < 3; i++) am.SEHit(1);
        Assert.Single(Playing);
        World.Step(5);
        am.SEHit(1);
        Assert.Equal(2, Playing.Length);
    }

    [Theory]
    [InlineData("voice_ui_titlecall_01")]
    [InlineData("nobody")]
    [InlineData("")]
    [InlineData(null)]
    public void TheEndOfAVoiceIsToldOnce(string name)
    {
        int ends = 0;
        am.VoicePlay(name, 1, () => ends++);
        am.SE_UI_play(AudioManager.SE_Type.SE_SELECT, 1, false);
        World.Step(600);
        Assert.Equal((1, 0), (ends, AudioSource.playing.Count));
    }
}
