/// <summary>Plays the music of scenes and pages.</summary>
public partial class SceneManager
{
    /// <summary>Battles start their music themselves.</summary>
    public void PlaySceneBGM(TransitParam _nextScene)
    {
        if (_nextScene.scene != nameof(SceneList.SceneBattle)) PlayBattleSceneBGM(_nextScene);
    }

    public void PlayBattleSceneBGM(TransitParam _nextScene)
    {
        if (MusicOf(_nextScene) is { } cue) PlayMusic(cue);
    }

    public bool IsChangeBGMTransit(TransitParam _nextScene) => _nextScene.to == (uint)TransitMode.Battle_Main;

    /// <summary>Returns null if the current music should continue.</summary>
    private static string MusicOf(TransitParam place) => PageBook.Of((TransitMode)place.to).music ?? PageBook.Of(place.scene).music;
}
