public sealed partial class PageMenuSlideIn
{
    private ManagerPageBase heldScene;

    private static ManagerPageBase scene => SceneManager.isInstance ? SceneManager.instance.GetNowSceneCache() : null;

    private static partial bool HasScene() => scene != null;

    private partial void HoldScene()
    {
        heldScene = scene;
        if (heldScene != null) heldScene.SetEnableMainUICamera(false);
    }

    private partial void LetSceneGo()
    {
        if (heldScene != null) heldScene.SetEnableMainUICamera(true); // it may have left meanwhile, and comes back
        heldScene = null;
    }
}
