/// <summary>Whom pages speak to.</summary>
public partial class PageBase
{
    protected static ExternalData ed => ExternalData.instance;
    protected static SceneManager sm => SceneManager.instance;
    protected static CommonManager cm => CommonManager.instance;
    protected static PreCommonManager pcm => PreCommonManager.instance;
    protected static SystemTextManager stm => SystemTextManager.isInstance ? SystemTextManager.instance : SystemTextManager.Create();
    protected static PurchaseManager pm => PurchaseManager.instance;
    protected static TutorialManager tutorial => TutorialManager.instance;

    /// <summary>For a page that is a window over another one: its own buttons are the only ways out.</summary>
    protected static void LockBars(bool isLocked)
    {
        if (CommonManager.isInstance) cm.pageManager.dataPageCommon.FooterColliderEnableWithoutUICamera(isLocked);
    }
}
