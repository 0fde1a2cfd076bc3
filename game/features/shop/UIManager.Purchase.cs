using static ExternalData;
using static TransitMode;

/// <summary>The ways to the shop for jewels.</summary>
public partial class UIManager
{
    /// <summary>In the midst of a battle. The server tells first what is for sale; who may buy depends on the player's age.</summary>
    public void ToBattleJewelPurchase() => nm.Productcheck(static answer =>
    {
        if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) sm.TransitTo(ed.getBirthdayCondition switch
        {
            BirthdayCondition.None => Battle_Shop_AgeConfirm,
            BirthdayCondition.UnderTwenty => Battle_Shop_ParentAgreePaymentConfirm,
            _ => Battle_Shop_JewellPurchase,
        }, null);
    });
}
