/// <summary>
/// The background of the home page. The server may send another picture for some days. That one only fills a phone's screen, so it is mirrored beyond its
/// edges.
/// </summary>
public class HomeBGBase : Component
{
    public UITexture homeBGTexture;
    public List<UITexture> edges = [];

    private static ExternalData ed => ExternalData.instance;

    public void Initialize(Texture texture)
    {
        homeBGTexture.mainTexture = texture;
        homeBGTexture.SetSize((int)SystemConfig.BASE_SCREEN_WIDTH, (int)SystemConfig.BASE_SCREEN_HEIGHT);
        foreach (var edge in edges) (edge.mainTexture, edge.enabled) = (texture, true);
    }

    protected override void OnStart()
    {
        var today = NetworkManager.instance.startUpData?.m_background?.Values.Where(static ground => TimeUtility.IsOpenDateTime(ground.op_date, ground.ed_date))
            .OrderBy(static ground => ground.sort_no).FirstOrDefault(static ground => ed.homeBgs.IsCache(ground.background_id));
        if (today != null) Initialize(ed.homeBgs[today.background_id]);
    }
}
