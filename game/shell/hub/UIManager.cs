/// <summary>The actions of buttons, banners and links that the menus share.</summary>
public partial class UIManager : SingleObject<UIManager>
{
    protected static SceneManager sm => SceneManager.instance;
    protected static NetworkManager nm => NetworkManager.instance;
    protected static ExternalData ed => ExternalData.instance;
    protected static CommonManager cm => CommonManager.instance;
    protected static PurchaseManager pm => PurchaseManager.instance;
    protected static TutorialManager tm => TutorialManager.instance;
    [Offered]
    protected static WebViewManager wm => WebViewManager.instance;
}
