using Net;
using static GameConfig;
using static TransitMode;
using Product = InfiniteScrollTavolenListItem.Product;

/// <summary>Asks how many of a product the player wants, and exchanges them.</summary>
public partial class TavolenPageManager
{
    [Serializable]
    public class DataPageTavolenBuyConfirm
    {
        public TavolenListItem productListItem;
        public MultiSelectCounter multiSelectCounter;
        public UILabel needPoint, playerPoint, buyConfirmTitleLabel;
        public UISprite needPointIcon, playerPointIcon;
        public UIButton exchange;
    }

    public DataPageTavolenBuyConfirm dataPageTavolenBuyConfirm = new();

    private Product selectProduct;

    private int exChangeCount => dataPageTavolenBuyConfirm.multiSelectCounter.currentCnt;

    private uint purse => ed.getPlayerConsumePointMaxCap(selectProduct.consumeItemData.ItemType, shop.gemLimitedId);

    private void OnClickSelectProduct(Product product)
    {
        Play(SE_Type.SE_SELECT);
        selectProduct = product;
        sm.Go(shop.confirmPage);
    }

    /// <summary>Returns how many the player's coins, the stock and the counter allow.</summary>
    private int GetMaxExchangeCount()
    {
        int most = (int)Math.Min(purse / Math.Max(selectProduct.practicalNum, 1), MaxTradeGemShop);
        return selectProduct.stockNumber == 0 ? most : Math.Min(most, ed.GetRemainTavolenItem(selectProduct));
    }

    private sealed class PageTavolenBuyConfirm(TavolenPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Shop_TavolenBuyConfirm or Shop_TrialCoinBuyConfirm or Shop_LeagueCoinBuyConfirm or Shop_LimitedCoinConfirm;

        public override void Start()
        {
            base.Start();
            if (manager.selectProduct == null || manager.shop == null)
            {
                sm.Go(Shop_MenuTop); // opened by a link, without a product
                return;
            }
            backKey = _ => manager.OnClickBuyConfirmCancel();
            LockBars(true);
            Touches.Ask();
            manager.ShowSelected();
        }

        public override void End()
        {
            base.End();
            LockBars(false);
        }

        public override void Update()
        {
            base.Update();
            if (isOn && manager.selectProduct != null) manager.FollowCounter();
        }
    }

    private void ShowSelected()
    {
        var data = dataPageTavolenBuyConfirm;
        data.buyConfirmTitleLabel.text = ed.GetLanguageData(PageBook.Of(shop.confirmPage).title);
        data.productListItem.SetData(selectProduct, null);
        data.needPointIcon.spriteName = data.playerPointIcon.spriteName = data.productListItem.pointMark.spriteName;
        data.playerPoint.text = $"{purse:#,0}";
        data.multiSelectCounter.Initialize(GetMaxExchangeCount(), 1);
        UpdateCommonExchange();
    }

    private void FollowCounter()
    {
        var counter = dataPageTavolenBuyConfirm.multiSelectCounter;
        if (counter.isUpdateOnButton) counter.UpdateSliderOnButton();
        else if (counter.isUpdateOnSlider) counter.UpdateCountOnSlider();
        else return;
        counter.isUpdateOnButton = counter.isUpdateOnSlider = false;
        UpdateCommonExchange();
    }

    private void UpdateCommonExchange()
    {
        dataPageTavolenBuyConfirm.needPoint.text = $"{(ulong)selectProduct.practicalNum * (ulong)exChangeCount:#,0}";
        dataPageTavolenBuyConfirm.exchange.isEnabled = exChangeCount <= GetMaxExchangeCount();
    }

    public void OnClickBuyConfirmOk()
    {
        uint count = (uint)exChangeCount;
        if (shop.gemLimitedId == 0) nm.JewelShop(selectProduct.shopId, count, ConfirmBuyResponse);
        else nm.JewelShopLimited(selectProduct.shopId, count, ConfirmBuyResponse);
        Leave();
    }

    public void OnClickBuyConfirmCancel()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        Leave();
    }

    private void Leave() => sm.Go(shop.shopPage);

    private void ConfirmBuyResponse(CommonData answer)
    {
        if (NetworkManager.IsJewelShopResponseOk((StatusCode)answer.status_code))
            cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.TavolenBuySuccess, static close => close());
        if (this == null || shop == null) return; // the player has left the page
        pointInfo.SetConsumePoint(shop.consumeItem, shop.gemLimitedId);
        ApplyScrollListFilter();
    }
}
