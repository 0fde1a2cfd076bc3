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
        if (heldScene != null) heldScene.SetEnableMainUICamera(true); // even if it isn't the current scene any more, because the player may return to it
        heldScene = null;
    }
}
