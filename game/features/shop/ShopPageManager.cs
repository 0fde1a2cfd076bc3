using System.Collections;
using static TransitMode;

/// <summary>The shop: what jewels do for the player himself, and the ways to jewels and to the exchange.</summary>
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
        // Where jewels are bought stands over this scene and over battles alike.
        Add(static () => pm.ppm.OpenAgeConfirm(), Shop_AgeConfirm);
        Add(static () => pm.ppm.OpenAgeReconfirm(), Shop_AgeReconfirm);
        Add(static () => pm.ppm.OpenAgeError(), Shop_AgeError);
        Add(static () => pm.ppm.OpenAgeRegistryComplete(), Shop_AgeRegistryComplete);
        Add(static () => um.ToJewelPurchase(), Shop_CheckJewellPurchase);
        Add(static () => pm.ppm.OpenJewelPurchase(), Shop_JewellPurchase);
        Add(static () => pm.ppm.OpenParentAgreePaymentConfirm(), Shop_ParentAgreePaymentConfirm);
        Add(RecoverStamina, Shop_StaminaRecovery);
        Add(RecoverArenaPoints, Shop_RecoverArenaPoint);
        Add(static () => um.CheckJewellPurchaseDialog(null), Shop_StaminaRecoveryJewelError, Shop_RecoverArenaPointJewelError);
        AddPlacePages();
        Add(static () => sm.Go(ed.reloadTransitNextPage), Shop_MenuTopReload);
        OpenScene(Shop_MenuTop);
    }

    private void Add(Action started, params TransitMode[] own) => pages.AddPage(new PlainPage(this, null, started, own));

    private static void BackToMenu() => sm.Go(Shop_MenuTop);

    /// <summary>Tells something; the button leads back to the menu.</summary>
    private static void Tell(CommonManager.ConfirmDialogType text, params object[] values) => cm.OpenConfirmDialog(text, static close =>
    {
        close();
        BackToMenu();
    }, values);

    /// <summary>It stays below the questions that its rows ask.</summary>
    private sealed class PageShopMenuTop(ShopPageManager manager, Transform root) : PageBase(manager, root)
    {
        private bool isLimitedOpen;

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Shop_MenuTop or >= Shop_StaminaRecovery and <= Shop_RecoverArenaPointJewelError or Shop_UnitListExtendConfirm or Shop_FriendListExtendConfirm;

        public override void Start()
        {
            base.Start();
            ShowMenu();
        }

        /// <summary>The shop for limited coins closes while the player looks on, or sells nothing any more.</summary>
        public override void Update()
        {
            base.Update();
            if (isOn && isLimitedOpen && ed.openLimitedShops.Count == 0) ShowMenu();
        }

        private void ShowMenu()
        {
            isLimitedOpen = ed.openLimitedShops.Count > 0;
            manager.list.Initialize(ed.playerParamInfo.getShopMenuDataList, UIManager.ShopMenu);
        }
    }
}

[Offered]
public partial class ShopPageManager
{
    /// <summary>The menu leaves and comes back, filled anew.</summary>
    public void ShopMenuTopReload()
    {
        ed.reloadTransitNextPage = Shop_MenuTop;
        sm.Go(Shop_MenuTopReload);
    }
}

/// <summary>A row of the shop. One behind which nothing is sold is grey.</summary>
public sealed class ShopMenuListItem : InfiniteScrollListItem
{
    private static readonly Color Paper = Color.Rgb(252, 244, 225), Ink = Color.Rgb(42, 32, 28);

    public UIButton button;

    /// <summary>Coins that are worth a visit: those whose shops have a sale, or the limited ones that are out.</summary>
    public UISprite[] coins;

    public SceneObject heap, free;

    protected override MenuEntry[] entries => UIManager.ShopMenu;

    protected override string Show(long count) => ed.GetLanguageData("shop_new");

    protected override void ShowCampaigns()
    {
        Stress(entry.isMain);
        base.ShowCampaigns();
        ShowCoins(entry.signs());
        button.isEnabled = entry.isOpen();
    }

    /// <summary>The row that the page is for has the colour of main buttons.</summary>
    private void Stress(bool isMain)
    {
        button.isEnabled = true; // a greyed one keeps its colours
        string look = isMain ? "button_primary" : "button_secondary";
        (button.normalSprite, button.pressedSprite, button.disabledSprite) = (look, look + "_pressed", look + "_disabled");
        Get<UISprite>().spriteName = look;
        title.color = isMain ? Paper : Ink;
        heap.SetActive(isMain);
        free.SetActive(isMain && NetworkManager.instance.hasFreeJewels);
    }

    private void ShowCoins(IEnumerable<string> names)
    {
        string[] shown = [.. names.Take(coins.Length)];
        for (int i = 0; i < coins.Length; i++)
        {
            coins[i].sceneObject.SetActive(i < shown.Length);
            if (i < shown.Length) coins[i].spriteName = shown[i];
        }
    }

    public void OnClickSelectShopMenu() => UIManager.instance.OnClickSelectShopMenu((UIManager.ShopMenuType)menuId);
}
