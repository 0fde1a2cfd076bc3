using static TransitMode;

/// <summary>The button that leads to the shop for jewels.</summary>
public partial class CommonHeader
{
    public BoxCollider jewellCollider;
    public UISprite jewellSprite;

    private static SceneManager sm => SceneManager.instance;
    private static CommonManager cm => CommonManager.instance;

    /// <summary>The button stays grey if there is no shop.</summary>
    public bool isShopEnabled
    {
        set
        {
            bool isOpen = value && Scenes.Exists(nameof(SceneList.SceneShop));
            jewellSprite.color = isOpen ? Color.white : Color.grey;
            jewellCollider.enabled = isOpen;
        }
    }

    [Offered]
    public void SetJewelColor(bool isGray) => isShopEnabled = !isGray;

    public void OnClickMoveToShopFromHeader()
    {
        if (sm.nowScene == null) return;
        bool mayBeInRoom = PageBook.Of((TransitMode)sm.nowScene.to) is { isStandby: true } or { isReachedFromRoom: true };
        cm.CloseDialog();
        Play(SE_Type.SE_SELECT);
        if (!mayBeInRoom || !MultiplayManager.instance.isCurrentRoom) GoToShop();
        else
            SceneManager.AskToLeaveRoom(close =>
            {
                close();
                GoToShop();
            }, static close => close());
    }

    private static void GoToShop()
    {
        sm.DisconnectMultiPlay();
        sm.Go(Shop_CheckJewellPurchase);
    }
}
