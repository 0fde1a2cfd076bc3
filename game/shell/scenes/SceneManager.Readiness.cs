/// <summary>Whether scenes can start. Once one of these properties is true, all of them are for the rest of the run.</summary>
public partial class SceneManager
{
    private static bool _isInitialize;

    /// <summary>Whether the pages of the overlay have been created, and those of the boot's own overlay.</summary>
    public bool isCommonPage, isPreCommonPage;

    public static bool isInitialize => _isInitialize || (_isInitialize = areServicesThere);

    public static bool isInitializePreCommon =>
        _isInitialize || (_isInitialize = areServicesThere && PreCommonManager.isInstance && instance.isPreCommonPage);

    public static bool isInitializeCommon => _isInitialize || (_isInitialize = areServicesThere && CommonManager.isInstance
        && SystemTextManager.isInstance && PurchaseManager.isInstance && TutorialManager.isInstance && instance.isCommonPage);

    /// <summary>For tests and previews of a single scene: the game runs without bars, covers and dialogs.</summary>
    public static void GoWithoutOverlay() => _isInitialize = true;

    private static bool areServicesThere =>
        isInstance && ProjectManager.isInstance && AudioManager.isInstance && ExternalData.isInstance && ResourceManager.isInstance;
}
