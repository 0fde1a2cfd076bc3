/// <summary>The title's banners, with arrows.</summary>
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
    /// <summary>Nobody has signed in yet: a banner can only lead out. Any other leaves its touches to the title below.</summary>
    protected override void OnStart() => Get<BoxCollider>().enabled = !string.IsNullOrEmpty(data.url);
}
