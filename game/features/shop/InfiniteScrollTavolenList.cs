using Net;
using static GameConfig;
using Product = InfiniteScrollTavolenListItem.Product;

/// <summary>The products of a shop in the exchange.</summary>
public sealed class InfiniteScrollTavolenList : InfiniteScrollCommonListBase<Product, TavolenListItem>
{
    private Action<Product> chosen;

    public void Initialize(List<Product> products, Action<Product> chosen)
    {
        this.chosen = chosen;
        SetRecords(products, false);
    }

    protected override void ShowRecord(TavolenListItem row, Product product) => row.SetData(product, chosen);
}

/// <summary>A product with its price, its stock and the remaining time.</summary>
public sealed class TavolenListItem : InfiniteScrollItemBase
{
    public UILabel productName, needPoint, stockNumber, releaseEndTime, buyLabel;
    public UISprite pointMark, StockBg, recommendMark;
    /// <summary>The last one covers the remaining time of a product that is sold out before its end.</summary>
    public SceneObject newMark, soldOut, limitedObject, soldOutLimited;
    public UnitIconBase unitIconBase;
    public PresentIconBase presentItemIconBase;
    public UIButton buyButton;

    private Product product;
    private Action<Product> chosen;

    private DateTime endTime => product.isSale ? product.saleEndTime : product.releaseEndTime;

    /// <param name="chosen">Null in the confirmation, which has its own buttons.</param>
    public void SetData(Product product, Action<Product> chosen)
    {
        (this.product, this.chosen) = (product, chosen);
        var price = product.consumeItemData;
        uint coin = price.ItemType == PresentItemType.Gem_Limited ? price.id : 0;
        productName.text = product.itemName;
        pointMark.spriteName = GetPointItemIconName(price.ItemType, coin);
        bool isAffordable = ed.getPlayerConsumePointUnlimit(price.ItemType, coin) >= product.practicalNum;
        needPoint.text = $"{(isAffordable ? "" : GameConfig.LimitTint)}{product.practicalNum:#,0}";
        if (product.isSale && price.num != product.practicalNum)
            needPoint.text = $"[A0A0A0]{price.num:#,0}[FFFFFF] → {(isAffordable ? "[FFEF37]" : "")}{needPoint.text}";
        buyLabel.text = ed.GetLanguageData(isAffordable ? "system_666" : "shop_lacking");

        int left = ed.GetRemainTavolenItem(product);
        bool isCounted = product.isLimitedNumber || product.isSale && product.stockNumberBySale > 0, isSoldOut = isCounted && left == 0;
        stockNumber.text = isCounted ? ed.GetLanguageData("common_name_554", "[FFFFFF]", "[FFEF37]", left, "[FFFFFF]")
            : ed.GetLanguageData("common_name_554", "[FFFFFF]", "[FFFFFF]", ed.GetLanguageData("common_name_553"), "[FFFFFF]");
        limitedObject.SetActive(!TimeUtility.IsStandingEvent(endTime));
        soldOut.SetActive(false);
        changeGrayColor(false);
        buyButton.sceneObject.SetActive(chosen != null);
        buyButton.isEnabled = isAffordable;
        newMark.SetActive(chosen != null && product.isNew);
        if (isSoldOut) SetSoldOut();
        recommendMark.sceneObject.SetActive(chosen != null && product.isLimitedTime);

        bool isUnit = product.getItemData.ItemType == PresentItemType.Charactor;
        if (isUnit && product.getItemData.num > 1) productName.text = ed.GetNameAndNumber(productName.text, product.getItemData.num); // portraits have none
        unitIconBase.sceneObject.SetActive(isUnit);
        presentItemIconBase.sceneObject.SetActive(!isUnit);
        if (isUnit)
            unitIconBase.EditUnitData(new CharaData(BoxData.GetConvertItemPackageDataToBoxData(product.getItemData)[0]), isCollider: true,
                isLongPress: chosen != null);
        else presentItemIconBase.EditItemData(product.getItemData.ItemType, product.getItemData.SeqId, product.getItemData.num, 0);
    }

    protected override void OnFrame()
    {
        if (product == null || !limitedObject.isActiveSelf) return;
        releaseEndTime.text = ed.GetRemainTime(endTime);
        if (ed.IsCloseDateTime(endTime) && !soldOut.isActiveSelf) SetSoldOut();
    }

    /// <summary>A ribbon replaces the button's text.</summary>
    private void SetSoldOut()
    {
        soldOut.SetActive(true);
        newMark.SetActive(false);
        changeGrayColor(true);
        buyLabel.text = "";
        buyButton.isEnabled = false;
    }

    private void changeGrayColor(bool isGray)
    {
        StockBg.color = stockNumber.color = recommendMark.color = isGray ? Color.grey : Color.white;
        soldOutLimited.SetActive(isGray && limitedObject.isActiveSelf);
    }

    public void OnClickSelectProduct() => chosen?.Invoke(product);
}
