/// <summary>Shortcuts to the managers that pages use.</summary>
public partial class PageBase
{
    protected static ExternalData ed => ExternalData.instance;
    protected static SceneManager sm => SceneManager.instance;
    protected static CommonManager cm => CommonManager.instance;
    protected static PreCommonManager pcm => PreCommonManager.instance;
    protected static SystemTextManager stm => SystemTextManager.isInstance ? SystemTextManager.instance : SystemTextManager.Create();
    protected static PurchaseManager pm => PurchaseManager.instance;
    protected static TutorialManager tutorial => TutorialManager.instance;

    /// <summary>Called by pages that are windows above other pages, so that the player can only leave them with their own buttons.</summary>
    protected static void LockBars(bool isLocked)
    {
        if (CommonManager.isInstance) cm.pageManager.dataPageCommon.FooterColliderEnableWithoutUICamera(isLocked);
    }
}
