/// <summary>The footer: the bar at the bottom, with a button for each part of the game.</summary>
public partial class CommonFooter : Component
{
    public List<CommonFooterObject> footerObjects = [];
    public SceneObject freeLetter;

    private bool isRookieProduct;

    private static NetworkManager nm => NetworkManager.instance;

    /// <summary>Highlights the button of the current scene.</summary>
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

    /// <summary>Buttons without a value in the list stay as they are.</summary>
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

    /// <summary>Removes the highlights.</summary>
    public void ResetFooter()
    {
        foreach (var button in footerObjects)
        {
            button.Light(false);
            button.isForceFlash = false;
        }
    }

    /// <summary>Lets each button light up when it is pressed, even that of the current scene.</summary>
    public void ForceFooter()
    {
        foreach (var button in footerObjects) button.isForceFlash = true;
    }

    // ---- the shop's badges --------------------------------------------------------------------------------------

    public void SetShopCampaignBadge()
    {
        if (footerObjects.Find(static button => button is CommonFooterShopObject) is not CommonFooterShopObject shop) return;
        isRookieProduct = nm.isRookieProductRelease;
        shop.ShowBadges(
            nm.hasFreeJewels || nm.IsShopCampaignOpen() || nm.IsShopSaleCampaignOpen(),
            nm.IsNewProductsExistAtTavolenShopLimited(0), nm.IsTavolenShopLimitedInSale(0),
            nm.IsNewProductsExistAtTavolenShop(0), nm.IsTavolenShopInSale(0), isRookieProduct);
    }

    /// <summary>Shows the next badge. If the offers for beginners have ended in the meantime, all badges are updated.</summary>
    public void OnBadgeTweenFinished()
    {
        if (isRookieProduct && !nm.isRookieProductRelease) SetShopCampaignBadge();
        else if (footerObjects.Find(static button => button is CommonFooterShopObject) is CommonFooterShopObject shop) shop.ShowNextBadge();
    }
}
