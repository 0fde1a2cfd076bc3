/// <summary>Which music belongs to a place.</summary>
public partial class SceneManager
{
    /// <summary>A battle begins its music itself.</summary>
    public void PlaySceneBGM(TransitParam _nextScene)
    {
        if (_nextScene.scene != nameof(SceneList.SceneBattle)) PlayBattleSceneBGM(_nextScene);
    }

    public void PlayBattleSceneBGM(TransitParam _nextScene)
    {
        if (MusicOf(_nextScene) is { } cue) PlayMusic(cue);
    }

    public bool IsChangeBGMTransit(TransitParam _nextScene) => _nextScene.to == (uint)TransitMode.Battle_Main;

    /// <summary>Null leaves the music that plays.</summary>
    private static string MusicOf(TransitParam place) => PageBook.Of((TransitMode)place.to).music ?? PageBook.Of(place.scene).music;
}
