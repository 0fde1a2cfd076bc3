/// <summary>Which music belongs to a place.</summary>
public partial class SceneManager
{
    /// <summary>A battle begins its music itself.</summary>
    public void PlaySceneBGM(TransitParam _nextScene) { }

    public void PlayBattleSceneBGM(TransitParam _nextScene) { }
}
