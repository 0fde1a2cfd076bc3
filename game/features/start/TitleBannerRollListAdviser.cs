using Net;

/// <summary>The title's banners. The next one comes by itself, or by the arrows.</summary>
public class TitleBannerRollListAdviser : RollListAdviser
{
    private const int Patience = 300;

    public SceneObject BannerRightButton, BannerLeftButton;

    [NotKept] public List<BannerTitleBase> banners = [];

    private int moveTime;

    protected override void OnStart()
    {
        Initialize(0);
        BannerRightButton.SetActive(max > 1);
        BannerLeftButton.SetActive(max > 1);
        scrollViewScript.enabled = max > 1;
    }

    protected override void OnFrame()
    {
        if (max < 2) return;
        target = IndexAt(2);
        if (++moveTime >= Patience) Turn(1);
    }

    public void OnBannerRightButton() => Turn(1);
    public void OnBannerLeftButton() => Turn(-1);

    private void Turn(int direction)
    {
        moveTime = 0;
        ImageMove(direction);
    }
}

/// <summary>One of them. Those beside the middle are smaller and grey.</summary>
public class BannerTitleBase : Component
{
    private const float Smallest = 0.7f, Bright = 0.85f;

    public UITexture uiTexture;

    private TitleBannerRollListAdviser rollListAdviser;
    private BannerData data;
    private float lastPlace = float.NaN;

    public void Initialize(TitleBannerRollListAdviser reel, BannerData banner, int index)
    {
        (rollListAdviser, data) = (reel, banner);
        uiTexture.mainTexture = ExternalData.instance.banners[banner.banner_id];
        sceneObject.GetOrAdd<UIDragScroll>();
    }

    protected override void OnAfterFrame()
    {
        if (rollListAdviser == null) return;
        float place = transform.localPosition.x + rollListAdviser.scrollView.localPosition.x;
        if (place == lastPlace) return;
        lastPlace = place;
        float nearness = 1 - 0.4f * Math.Min(1, Math.Abs(place) / rollListAdviser.itemSize);
        transform.localScale = new(Math.Max(nearness, Smallest), Math.Max(nearness, Smallest), 1);
        uiTexture.color = nearness >= Bright ? Color.white : Color.grey;
    }

    /// <summary>Nobody has signed in yet: a banner can only lead out.</summary>
    public void OnClickHomeBanner()
    {
        if (!string.IsNullOrEmpty(data.url)) UIManager.instance.OnClickHomeBanner(data);
    }
}
