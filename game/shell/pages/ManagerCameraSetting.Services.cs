/// <summary>Shortcuts to the managers that scenes and overlays use.</summary>
public partial class ManagerCameraSetting
{
    protected static ExternalData ed => ExternalData.instance;
    protected static SceneManager sm => SceneManager.instance;
    protected static CommonManager cm => CommonManager.instance;
    protected static TutorialManager tutorial => TutorialManager.instance;
    protected static NetworkManager nm => NetworkManager.instance;
    protected static UIManager um => UIManager.instance;
    protected static ResourceManager rm => ResourceManager.instance;
    protected static PurchaseManager pm => PurchaseManager.instance;
}

[Offered]
public partial class ManagerCameraSetting
{
    protected static PreCommonManager pcm => PreCommonManager.instance;
    protected static SystemTextManager stm => SystemTextManager.isInstance ? SystemTextManager.instance : SystemTextManager.Create();
    protected static ABRManager abrm => ABRManager.instance;
    protected static AudioManager am => AudioManager.instance;
}
