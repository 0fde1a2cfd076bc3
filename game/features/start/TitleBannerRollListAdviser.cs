/// <summary>The banners of the title page, with arrows.</summary>
public class TitleBannerRollListAdviser : HomeBannerRollListAdviser
{
    public SceneObject BannerRightButton, BannerLeftButton;

    protected override void OnStart()
    {
        base.OnStart();
        BannerRightButton.SetActive(max > 1);
        BannerLeftButton.SetActive(max > 1);
    }

    public void OnBannerRightButton() => ImageMove(1);
    public void OnBannerLeftButton() => ImageMove(-1);
}

public class BannerTitleBase : BannerHomeBase
{
    /// <summary>Only banners with a web address receive taps, since the player isn't signed in yet. Taps on other ones reach the title below.</summary>
    protected override void OnStart() => Get<BoxCollider>().enabled = !string.IsNullOrEmpty(data.url);
}
