using System.Collections;
using static TransitMode;

/// <summary>The shop: what the player can get for jewels, and the buttons to buy jewels and to open the exchange.</summary>
public partial class ShopPageManager : ManagerPageBase
{
    public Transform rootPageShopMenuTop;
    public InfiniteScrollList list;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneShop);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageShopMenuTop(this, rootPageShopMenuTop));
        // The windows for buying jewels are used by this scene and by battles.
        Add(Shop_AgeConfirm, static () => pm.ppm.OpenAgeConfirm());
        Add(Shop_AgeReconfirm, static () => pm.ppm.OpenAgeReconfirm());
        Add(Shop_AgeError, static () => pm.ppm.OpenAgeError());
        Add(Shop_AgeRegistryComplete, static () => pm.ppm.OpenAgeRegistryComplete());
        Add(Shop_CheckJewellPurchase, static () => um.ToJewelPurchase());
        Add(Shop_JewellPurchase, static () => pm.ppm.OpenJewelPurchase());
        Add(Shop_ParentAgreePaymentConfirm, static () => pm.ppm.OpenParentAgreePaymentConfirm());
        pages.AddPage(new PageRecoverStamina(this));
        pages.AddPage(new PageRecoverArenaPoint(this));
        Add(Shop_StaminaRecoveryJewelError, static () => um.CheckJewellPurchaseDialog(null));
        Add(Shop_RecoverArenaPointJewelError, static () => um.CheckJewellPurchaseDialog(null));
        AddPlacePages();
        Add(Shop_MenuTopReload, static () => sm.Go(ed.reloadTransitNextPage));
        OpenScene(Shop_MenuTop);
    }

    private void Add(TransitMode own, Action started) => pages.AddPage(new PlainPage(this, null, own, started));

    private static void BackToMenu() => sm.Go(Shop_MenuTop);

    /// <summary>Shows a notice. Its button returns to the menu.</summary>
    private static void Tell(CommonManager.ConfirmDialogType text, params object[] values) => cm.OpenConfirmDialog(text, static close =>
    {
        close();
        BackToMenu();
    }, values);

    /// <summary>Stays visible below the questions of its entries.</summary>
    private sealed class PageShopMenuTop(ShopPageManager manager, Transform root) : PageBase(manager, root)
    {
        private bool isExistLimitedShop;
        private DateTime lastCheck;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Shop_MenuTop or >= Shop_StaminaRecovery and <= Shop_RecoverArenaPointJewelError or Shop_UnitListExtendConfirm or Shop_FriendListExtendConfirm;

        public override void Start()
        {
            base.Start();
            ShowMenu();
        }

        /// <summary>The shop for limited coins may close while the menu is open, or have nothing left to sell.</summary>
        public override void Update()
        {
            base.Update();
            if (isOn && isExistLimitedShop && TimeUtility.IsNewSecond(ref lastCheck) && ed.GetLimitedCoinDataList.Count == 0) ShowMenu();
        }

        private void ShowMenu()
        {
            isExistLimitedShop = ed.GetLimitedCoinDataList.Count > 0;
            manager.list.Initialize(ed.playerParamInfo.getShopMenuDataList, UIManager.ShopMenu);
        }
    }
}

[Offered]
public partial class ShopPageManager
{
    /// <summary>Slides the menu out, and in again with updated entries.</summary>
    public void ShopMenuTopReload()
    {
        ed.reloadTransitNextPage = Shop_MenuTop;
        sm.Go(Shop_MenuTopReload);
    }
}

/// <summary>An entry of the shop. Grey if there is nothing for sale.</summary>
public sealed class ShopMenuListItem : InfiniteScrollListItem
{
    private static readonly Color Paper = Color.Rgb(252, 244, 225), Ink = Color.Rgb(42, 32, 28);

    public UIButton button;

    /// <summary>The coins that are worth a visit: those with a sale, or the current limited ones.</summary>
    public CommonMenuListSubIcon commonMenuListSubIcon;

    public SceneObject heap, free;

    protected override MenuEntry[] entries => UIManager.ShopMenu;

    protected override string Show(long count) => ed.GetLanguageData("shop_new");

    protected override void ShowCampaigns()
    {
        Stress(entry.isMain);
        base.ShowCampaigns();
        commonMenuListSubIcon.SetSubIcon(entry.signs());
        button.isEnabled = entry.isOpen();
    }

    /// <summary>The entry that the page is mainly for has the colours of a main button.</summary>
    private void Stress(bool isMain)
    {
        button.isEnabled = true; // a disabled button keeps its colours
        string look = isMain ? "button_primary" : "button_secondary";
        (button.normalSprite, button.pressedSprite, button.disabledSprite) = (look, look + "_pressed", look + "_disabled");
        Get<UISprite>().spriteName = look;
        title.color = isMain ? Paper : Ink;
        heap.SetActive(isMain);
        free.SetActive(isMain && NetworkManager.instance.hasFreeJewels);
    }

    public void OnClickSelectShopMenu() => UIManager.instance.OnClickSelectShopMenu((UIManager.ShopMenuType)menuId);
}
