using System.Collections;
using Net;
using static TransitMode;

/// <summary>The windows for buying jewels. They are opened by pages of the shop and of battles, and their buttons lead back there.</summary>
public partial class PurchasePageManager : ManagerPageBase
{
    [Serializable]
    public class DataPageJewellPurchase
    {
        public InfiniteScrollJewellPurchaseList jewellPurchaseList;
        public FoldingSheet sheet;

        /// <summary>Updates the list, because a purchase may have changed the prices.</summary>
        public void UpdateItems()
        {
            jewellPurchaseList.Initialize(nm.storeProductList);
            sheet.Fold(jewellPurchaseList.emptyHeight);
        }
    }

    public Transform rootPageParentAgreePaymentConfirm, rootPageJewellPurchase, rootPageAgeConfirm, rootPageAgeReconfirm, rootPageAgeError,
        rootPageAgeRegistryComplete;
    public DataPageJewellPurchase dataPageJewellPurchase = new();

    private static bool isBattle => SceneManager.IsExsistNowScene(SceneList.SceneBattle);

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageJewellPurchase(this, rootPageJewellPurchase));
        pages.AddPage(new PlainPage(this, rootPageParentAgreePaymentConfirm, Purchase_ParentAgreePaymentConfirm));
        pages.AddPage(new PageAgeConfirm(this, rootPageAgeConfirm));
        pages.AddPage(new PlainPage(this, rootPageAgeReconfirm, Purchase_AgeReconfirm));
        pages.AddPage(new PlainPage(this, rootPageAgeError, Purchase_AgeError));
        pages.AddPage(new PlainPage(this, rootPageAgeRegistryComplete, Purchase_AgeRegistryComplete));
        pages.AddPage(new PageJewellPaymentBonus(this));
        TransitPage(Purchase_None);
        pages.UpdateAllPages(transitMode); // hides all pages before they become visible
        isReady = true;
    }

    public void OpenAgeConfirm() => TransitPage(Purchase_AgeConfirm);
    public void OpenAgeReconfirm() => TransitPage(Purchase_AgeReconfirm);
    public void OpenAgeError() => TransitPage(Purchase_AgeError);
    public void OpenAgeRegistryComplete() => TransitPage(Purchase_AgeRegistryComplete);
    public void OpenParentAgreePaymentConfirm() => TransitPage(Purchase_ParentAgreePaymentConfirm);
    public void OpenJewelPurchase() => TransitPage(Purchase_JewellPurchase);
    public void OpenJewelPurchaseBattle() => TransitPage(Purchase_JewellPurchaseBattle);

    private List<BoxData> bonuses;

    /// <summary>Shows the extras of a purchase, while the products stay open below.</summary>
    [Offered]
    public void OpenJewelPaymentBonus(List<BoxData> list)
    {
        bonuses = list;
        TransitPage(Purchase_JewellPaymentBonus);
    }

    private sealed class PageJewellPaymentBonus(PurchasePageManager manager) : PlainPage(manager, null, Purchase_JewellPaymentBonus, () =>
        cm.OpenPaymentDialog(ExternalData.PaymentItemType.Purchase_Bonus, "", manager.bonuses, () =>
        {
            cm.CloseDialog();
            manager.OpenJewelPurchase();
        }));

    public void ClosePurchase()
    {
        if (isReady) TransitPage(Purchase_None);
    }

    private static void Go(TransitMode shop, TransitMode battle, SE_Type sound = SE_Type.SE_SELECT)
    {
        Play(sound);
        sm.Go(isBattle ? battle : shop);
    }

    public void OnClickToShopTop() => Go(Shop_MenuTop, Battle_ContinueConfirm, SE_Type.SE_CANCEL_AUDIO);

    public void OnClickAgreementButton() => cm.AgreementConfirmOpen(ed.GetLanguageData("system_589"), static () => cm.CloseDialog());

    // ---- products -----------------------------------------------------------------------------------------------

    private sealed class PageJewellPurchase(PurchasePageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= Purchase_JewellPurchase and <= Purchase_JewellPaymentBonus;

        public override void Start()
        {
            base.Start();
            pm.IsPurchaseOpen = true;
            ed.presentIconType = ExternalData.PresentIconType.Black_Frame;
            cm.ConnectOpen();
            pm.RequestProductData(nm.GetProductIdList(), Receive);
        }

        private void Receive(List<StoreProduct> products)
        {
            if (!pm.IsPurchaseOpen) return; // the player has left the page
            if (products is not { Count: > 0 })
            {
                cm.ConnectClose();
                TellNothingToBuy(Battle_ContinueConfirm);
                return;
            }
            nm.SetStoreProductListData(products);
            pm.RestorePurchases(() =>
            {
                cm.ConnectClose();
                manager.dataPageJewellPurchase.UpdateItems();
            });
        }

        public override void End()
        {
            base.End();
            pm.IsPurchaseOpen = false;
            ed.presentIconType = ExternalData.PresentIconType.Default;
        }
    }

    /// <summary>Called when the offer that the player wanted to buy has ended.</summary>
    public void TellOfferEnded() => TellNothingToBuy(Battle_Continue);

    /// <param name="battlePage">The page that opens next during a battle.</param>
    private static void TellNothingToBuy(TransitMode battlePage) => cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.CloseRookieProduct, close =>
    {
        close();
        sm.Go(isBattle ? battlePage : Shop_MenuTop);
    });
}
