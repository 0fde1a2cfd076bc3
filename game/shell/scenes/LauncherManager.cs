/// <summary>The first thing that runs: it asks for the boot.</summary>
public class LauncherManager : Component
{
    protected override void OnStart() => SceneManager.instance.LoadScene(SceneList.SceneBoot, TransitMode.Boot_SplashImage, false, false, null);
}
