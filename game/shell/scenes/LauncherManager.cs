/// <summary>The first component that runs. It opens the boot.</summary>
public class LauncherManager : Component
{
    protected override void OnStart() => SceneManager.instance.Go(TransitMode.Boot_SplashImage);
}
