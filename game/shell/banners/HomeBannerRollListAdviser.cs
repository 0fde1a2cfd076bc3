using Net;

/// <summary>A row of the server's banners. It moves on to the next one automatically.</summary>
public class HomeBannerRollListAdviser : RollListAdviser
{
    private const int Patience = 300;

    [NotKept] public List<BannerHomeBase> bannerHomes = [];

    private int moveTime;

    protected override void OnStart()
    {
        Initialize(0);
        scrollViewScript.enabled = max > 1;
    }

    protected override void OnFrame()
    {
        if (max < 2) return;
        target = IndexAt(2);
        if (++moveTime >= Patience) ImageMove(1);
    }

    public override void ImageMove(int direction)
    {
        moveTime = 0;
        base.ImageMove(direction);
    }
}

/// <summary>A banner in the row. Those beside the middle one are smaller and grey.</summary>
public class BannerHomeBase : Component
{
    private const float Smallest = 0.7f, Bright = 0.85f;

    public UITexture uiTexture;

    private HomeBannerRollListAdviser rollListAdviser;
    private float lastPlace = float.NaN;

    protected BannerData data { get; private set; }

    public void Initialize(HomeBannerRollListAdviser reel, BannerData banner)
    {
        (rollListAdviser, data) = (reel, banner);
        uiTexture.mainTexture = ExternalData.instance.banners[banner.banner_id];
    }

    protected override void OnAfterFrame()
    {
        if (rollListAdviser == null) return;
        float place = transform.localPosition.x + rollListAdviser.scrollView.localPosition.x;
        if (place == lastPlace) return;
        lastPlace = place;
        float round = rollListAdviser.itemSize * rollListAdviser.contents.childCount, nearness = 1 - Math.Abs(0.4f * MathF.Sin(place / round * MathF.PI));
        transform.localScale = new(Math.Max(nearness, Smallest), Math.Max(nearness, Smallest), 1);
        uiTexture.color = nearness >= Bright ? Color.white : Color.grey;
    }

    public void OnClickHomeBanner() => UIManager.instance.OnClickHomeBanner(data);
}
