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
    /// <summary>Nobody has signed in yet: a banner can only lead out. A touch on any other begins the game, as everywhere here.</summary>
    public override void OnClickHomeBanner()
    {
        if (string.IsNullOrEmpty(data.url))
        {
            SceneManager.instance.GetPageManager<TitleManager>().OnClickNextPage();
            return;
        }
        Play(SE_Type.SE_SELECT);
        base.OnClickHomeBanner();
    }
}
