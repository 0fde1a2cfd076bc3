public static partial class GameConfig
{
    public const int LAYER_DEPTH_UILayer = 99;
    public const int LAYER_DEPTH_OverTopLayer = 97;
    public const int LAYER_DEPTH_LastLayer = -80;
    public const int LAYER_DEPTH_AppNaviLayer = 0;
    public const int LAYER_DEPTH_CommonLayer = 50;
    public const int LAYER_DEPTH_PurchaseTopLayer = 95;
    public const int LAYER_DEPTH_SystemLayer = 96;
    public const int LAYER_DEPTH_SystemDialogLayer = 100;
    public const int LAYER_DEPTH_AppBackLayer = -20;
    public const int LAYER_DEPTH_Bg = 0;
    public const int LAYER_DEPTH_AppMainLayer = 0;
    public const int LAYER_DEPTH_AppOverObjectLayer = 80;
    public const int LAYER_DEPTH_StoryLayer = 50;
    public const int LAYER_DEPTH_AppObjectTopLayer = 85;
    public const int LAYER_DEPTH_AppTopLayer = 30;
    public const int LAYER_DEPTH_WebviewLayer = 100;
    public const int LAYER_DEPTH_SystemTextLayer = 70;
    public const int LAYER_DEPTH_Wipe = 89;
    public const int LAYER_DEPTH_MaskLayer = 90;
    public const int LAYER_DEPTH_AppOverLayer = 95;
    public const int LAYER_DEPTH_TutorialLayer = 98;
    public const int LAYER_DEPTH_PurchaseLayer = 72;
    public const int LAYER_DEPTH_BgObjectLayer = 20;
}
