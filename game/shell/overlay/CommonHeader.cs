/// <summary>The bar above: who the player is and what he has.</summary>
public partial class CommonHeader : LanguageUtil
{
    public BoxCollider headerCollider;

    public void UpdateInfo() { }

    /// <summary>Greyed, the way to the shop is closed.</summary>
    public void SetJewelColor(bool isGray) { }
}
