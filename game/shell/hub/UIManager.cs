/// <summary>The hub that all menus call: where buttons, banners and links lead.</summary>
public partial class UIManager : SingleObject<UIManager>
{
    protected static SceneManager sm => SceneManager.instance;
    protected static NetworkManager nm => NetworkManager.instance;
    protected static ExternalData ed => ExternalData.instance;
    protected static CommonManager cm => CommonManager.instance;
    protected static PurchaseManager pm => PurchaseManager.instance;
    protected static TutorialManager tm => TutorialManager.instance;
    [Awaiting("callers that know it by this name")]
    protected static WebViewManager wm => WebViewManager.instance;
}
