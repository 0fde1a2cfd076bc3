/// <summary>The ways to the shop for jewels.</summary>
public partial class UIManager
{
    /// <summary>In the midst of a battle. Nothing is for sale until it is built: the player is asked once more.</summary>
    public void ToBattleJewelPurchase() => sm.TransitTo(TransitMode.Battle_ContinueConfirm, null);
}
