/// <summary>The bar below, with a button for each part of the game.</summary>
public partial class CommonFooter : Component
{
    public List<CommonFooterObject> footerObjects = [];
    public SceneObject freeLetter;

    private bool isRookieProduct;

    private static NetworkManager nm => NetworkManager.instance;

    /// <summary>Lights the button of the scene that is shown.</summary>
    public void SetSceneFooter(bool isOn)
    {
        foreach (var button in footerObjects)
        {
            button.isForceFlash = false;
            if (isOn) button.Light(button.isCurrent);
        }
        SetShopCampaignBadge();
        freeLetter.SetActive(HasFreeLetter());
    }

    private static partial bool HasFreeLetter();

    public void SetIconColor(bool isGray)
    {
        foreach (var button in footerObjects) button.isEnabled = !isGray;
    }

    /// <summary>A button without a word keeps its look.</summary>
    public void SetIconColorEach(List<bool> isGray)
    {
        for (int i = 0; i < footerObjects.Count && i < isGray.Count; i++) footerObjects[i].isEnabled = !isGray[i];
    }

    public void SetIconEnabled(bool isEnabled)
    {
        foreach (var button in footerObjects)
        {
            if (button != null && button.footerCollider != null) button.footerCollider.enabled = isEnabled;
        }
    }

    /// <summary>No button is lit.</summary>
    public void ResetFooter()
    {
        foreach (var button in footerObjects)
        {
            button.Light(false);
            button.isForceFlash = false;
        }
    }

    /// <summary>Every button answers a finger with its light, also that of the present scene.</summary>
    public void ForceFooter()
    {
        foreach (var button in footerObjects) button.isForceFlash = true;
    }

    // ---- what the shop calls out --------------------------------------------------------------------------------

    public void SetShopCampaignBadge()
    {
        if (footerObjects.Find(static button => button is CommonFooterShopObject) is not CommonFooterShopObject shop) return;
        isRookieProduct = nm.isRookieProductRelease;
        shop.ShowBadges(
            nm.hasFreeJewels || nm.IsShopCampaignOpen() || nm.IsShopSaleCampaignOpen(),
            nm.IsNewProductsExistAtTavolenShopLimited(0), nm.IsTavolenShopLimitedInSale(0),
            nm.IsNewProductsExistAtTavolenShop(0), nm.IsTavolenShopInSale(0), isRookieProduct);
    }

    /// <summary>The next one's turn. Offers for beginners may have ended meanwhile.</summary>
    public void OnBadgeTweenFinished()
    {
        if (isRookieProduct && !nm.isRookieProductRelease) SetShopCampaignBadge();
        else if (footerObjects.Find(static button => button is CommonFooterShopObject) is CommonFooterShopObject shop) shop.ShowNextBadge();
    }
}
