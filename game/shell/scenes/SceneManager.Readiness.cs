/// <summary>When scenes may begin. Once any of these is true, all are for the rest of the run.</summary>
public partial class SceneManager
{
    private static bool _isInitialize;

    /// <summary>The pages of the overlay are made; those of the boot's own overlay.</summary>
    public bool isCommonPage, isPreCommonPage;

    public static bool isInitialize => _isInitialize || (_isInitialize = areServicesThere);

    public static bool isInitializePreCommon =>
        _isInitialize || (_isInitialize = areServicesThere && PreCommonManager.isInstance && instance.isPreCommonPage);

    public static bool isInitializeCommon => _isInitialize || (_isInitialize = areServicesThere && CommonManager.isInstance
        && SystemTextManager.isInstance && PurchaseManager.isInstance && TutorialManager.isInstance && instance.isCommonPage);

    /// <summary>For tests, and for looks at a single scene: the game goes on without bars, covers and dialogs.</summary>
    public static void GoWithoutOverlay() => _isInitialize = true;

    private static bool areServicesThere =>
        isInstance && ProjectManager.isInstance && AudioManager.isInstance && ExternalData.isInstance && ResourceManager.isInstance;
}
