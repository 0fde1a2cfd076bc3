using Net;
using static CommonManager;
using static ExternalData;
using static NetworkManager;
using static SceneList;
using static TransitMode;

/// <summary>Opens the shop for jewels, and handles the purchases there.</summary>
public partial class UIManager
{
    /// <summary>Requests the available products first. The next page depends on the player's age.</summary>
    public void ToJewelPurchase() => CheckProducts(Shop_AgeConfirm, Shop_ParentAgreePaymentConfirm, Shop_JewellPurchase);

    /// <summary>The same during a battle.</summary>
    public void ToBattleJewelPurchase() => CheckProducts(Battle_Shop_AgeConfirm,
        Battle_Shop_ParentAgreePaymentConfirm, Battle_Shop_JewellPurchase);

    private static void CheckProducts(TransitMode unknownAge, TransitMode young, TransitMode products) => nm.Productcheck(answer =>
    {
        if (IsConflictResponseOk((StatusCode)answer.status_code)) sm.Go(ed.getBirthdayCondition switch
        {
            BirthdayCondition.None => unknownAge,
            BirthdayCondition.UnderTwenty => young,
            _ => products,
        });
    });

    /// <summary>Called when the player needs jewels and doesn't have enough. If today's jewels have been taken, a notice says where others come from.</summary>
    /// <param name="declined">Called if the player doesn't get any. If null, the player goes back as on any other page.</param>
    public void CheckJewellPurchaseDialog(Action declined)
    {
        if (nm.hasJewelsNow) cm.OpenCommonDialog(CommonDialogType.JewelPurchase, static close =>
        {
            close();
            if (SceneManager.IsExsistNowScene(SceneBattle)) um.ToBattleJewelPurchase();
            else um.ToJewelPurchase();
        }, GoBack);
        else cm.OpenNotice("", ed.GetLanguageData("letters_tomorrow"), "", GoBack);

        void GoBack(Action close)
        {
            close();
            if (declined == null) sm.GoBack();
            else declined();
        }
    }

    // ---- purchases ----------------------------------------------------------------------------------------------

    /// <summary>
    /// Checks the purchase with the server, leaves the payment to the store, and sends the receipt to the server. The result is shown, and the player returns
    /// to the page where the purchase started.
    /// </summary>
    public void OnClickSelectPurchase(string productId)
    {
        bool isShop = sm.GetSceneCache(SceneShop) != null,
            hasExtras = nm.GetMasterProductItemData(productId) is { } offer && nm.IsOpenBonusParentProductData(offer.product_id);
        var (error, success) = isShop ? (Shop_MenuTop, Shop_JewellPurchase) : (Battle_ContinueConfirm, Battle_ContinueConfirm);
        cm.ConnectOpen();
        Play(SE_Type.SE_SELECT);
        if (!isShop && sm.GetSceneCache(SceneBattle) == null) End(ConfirmDialogType.ShopPurchaseError);
        else nm.AndroidCheck(productId, nm.GetProductLimitId((ushort)ed.getPlayerAge), answer =>
        {
            if ((StatusCode)answer.status_code == StatusCode.Conflict)
            {
                cm.ConnectClose();
                NetworkManager.TellOfNewData();
            }
            else if (IsAccepted(answer)) Services.store.Buy(productId, nm.androidCheckData.token, Verify, Finish);
        });

        void Verify(StorePurchaseStatus status, StorePurchase purchase)
        {
            if (status != StorePurchaseStatus.Succeeded) End(ConfirmDialogType.ShopPurchaseCancel);
            else nm.AndroidVerify(purchase.data, purchase.signature, answer =>
            {
                if (IsAccepted(answer)) Services.store.Consume(purchase.productId);
            });
        }

        void Finish(StorePurchaseStatus status, StorePurchase purchase)
        {
            switch (status)
            {
                case StorePurchaseStatus.Cancelled: End(ConfirmDialogType.ShopPurchaseCancel); break;
                case StorePurchaseStatus.Failed: End(ConfirmDialogType.ShopPurchaseError); break;
                case StorePurchaseStatus.ConsumeFailed: cm.ConnectClose(); break; // the payment is sent again when the shop opens the next time
                default:
                    if (nm.GetStoreProductData(productId) is { } product)
                        AttributionManager.PurchaseEvent(ed.playerParamInfo.GetTrackEventToken("purchase"), productId, product.priceMicros, product.currency);
                    cm.ConnectClose();
                    cm.OpenConfirmDialog(ConfirmDialogType.ShopPurchaseSuccess, close =>
                    {
                        close();
                        pm.ppm.dataPageJewellPurchase.UpdateItems();
                        sm.Go(success);
                    }, hasExtras ? ["shop_extras"] : []);
                    break;
            }
        }

        bool IsAccepted(CommonData answer)
        {
            var status = (StatusCode)answer.status_code;
            if (status == StatusCode.OK) return true;
            End(status switch
            {
                StatusCode.ClosedJewelShopItem => ConfirmDialogType.ClosedJewelShopItem,
                StatusCode.ExceedPurchaseLimit => ConfirmDialogType.ExceedPurchaseLimit,
                StatusCode.ExceedStoneLimit => ConfirmDialogType.ExceedStoneLimit,
                StatusCode.ServiceUnavailableShopPurchase => ConfirmDialogType.Maintenance,
                _ => ConfirmDialogType.ShopPurchaseError,
            });
            return false;
        }

        void End(ConfirmDialogType text)
        {
            cm.ConnectClose();
            cm.OpenConfirmDialog(text, close =>
            {
                close();
                sm.Go(error);
            });
        }
    }
}
