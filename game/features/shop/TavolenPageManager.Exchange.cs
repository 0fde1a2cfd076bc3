using Net;
using static GameConfig;
using static TransitMode;
using Product = InfiniteScrollTavolenListItem.Product;

/// <summary>Asks how many of a product the player wants, and exchanges them.</summary>
public partial class TavolenPageManager
{
    public TavolenListItem productListItem;
    public MultiSelectCounter multiSelectCounter;
    public UILabel needPoint, playerPoint, buyConfirmTitleLabel;
    public UISprite needPointIcon, playerPointIcon;
    public UIButton exchange;

    private Product selected;

    private uint purse => ed.getPlayerConsumePointMaxCap(selected.consumeItemData.ItemType, shop.gemLimitedId);

    private void OnClickSelectProduct(Product product)
    {
        Play(SE_Type.SE_SELECT);
        selected = product;
        sm.Go(shop.confirmPage);
    }

    /// <summary>Returns how many the player's coins, the stock and the counter allow.</summary>
    private int GetMaxExchangeCount()
    {
        int most = (int)Math.Min(purse / Math.Max(selected.practicalNum, 1), MaxTradeGemShop);
        return selected.stockNumber == 0 ? most : Math.Min(most, ed.GetRemainTavolenItem(selected));
    }

    private sealed class PageTavolenBuyConfirm(TavolenPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Shop_TavolenBuyConfirm or Shop_TrialCoinBuyConfirm or Shop_LeagueCoinBuyConfirm or Shop_LimitedCoinConfirm;

        public override void Start()
        {
            base.Start();
            if (manager.selected == null || manager.shop == null)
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
            if (isOn && manager.selected != null) manager.FollowCounter();
        }
    }

    private void ShowSelected()
    {
        buyConfirmTitleLabel.text = ed.GetLanguageData(PageBook.Of(shop.confirmPage).title);
        productListItem.SetData(selected, null);
        needPointIcon.spriteName = playerPointIcon.spriteName = productListItem.pointMark.spriteName;
        playerPoint.text = $"{purse:#,0}";
        multiSelectCounter.Initialize(GetMaxExchangeCount(), 1);
        ShowPrice();
    }

    private void FollowCounter()
    {
        if (multiSelectCounter.isUpdateOnButton) multiSelectCounter.UpdateSliderOnButton();
        else if (multiSelectCounter.isUpdateOnSlider) multiSelectCounter.UpdateCountOnSlider();
        else return;
        multiSelectCounter.isUpdateOnButton = multiSelectCounter.isUpdateOnSlider = false;
        ShowPrice();
    }

    private void ShowPrice()
    {
        needPoint.text = $"{(ulong)selected.practicalNum * (ulong)multiSelectCounter.currentCnt:#,0}";
        exchange.isEnabled = multiSelectCounter.currentCnt <= GetMaxExchangeCount();
    }

    public void OnClickBuyConfirmOk()
    {
        uint count = (uint)multiSelectCounter.currentCnt;
        if (shop.gemLimitedId == 0) nm.JewelShop(selected.shopId, count, ConfirmBuyResponse);
        else nm.JewelShopLimited(selected.shopId, count, ConfirmBuyResponse);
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
        SetConsumePoint();
        ShowProducts();
    }
}
