using Net;

/// <summary>A banner on the home page: a picture from the server, and a link.</summary>
public class BannerEventHomeBase : Component
{
    public UITexture uiTexture;

    private BannerData data;
    private HomeBannerSwapListAdviser bannerSwap;

    public void Initialize(BannerData data, HomeBannerSwapListAdviser bannerSwap)
    {
        (this.data, this.bannerSwap) = (data, bannerSwap);
        uiTexture.mainTexture = ExternalData.instance.banners[data.banner_id];
    }

    public void OnClickHomeBanner() => UIManager.instance.OnClickHomeBanner(data);

    public void OnPress(bool isDown)
    {
        if (bannerSwap != null) bannerSwap.OnPress(isDown);
    }

    public void OnDrag()
    {
        if (bannerSwap != null) bannerSwap.Drag();
    }
}
