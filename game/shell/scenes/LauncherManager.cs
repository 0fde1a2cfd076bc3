/// <summary>The first thing that runs: it asks for the boot.</summary>
public class LauncherManager : Component
{
    protected override void OnStart() => SceneManager.instance.Go(TransitMode.Boot_SplashImage);
}
