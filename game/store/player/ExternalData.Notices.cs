using Net;
using static GameConfig;

/// <summary>News, banners and addresses that the server has told.</summary>
public partial class ExternalData
{
    public List<NewsData> newsDataList = [];
    public GDPRData gdprData = new();

    public string getSupportURL => nm.startUpData?.url_support ?? "";
    public string getStoreURL => nm.startUpData?.url_store ?? "";

    public void SetNewsDataList(OrderedDictionary<string, NewsData> news) => newsDataList = [.. news.Values];

    /// <summary>The news of a page that are open now.</summary>
    public List<NewsData> GetAllNewsData(uint pageId) => newsDataList.FindAll(news => news.page_id == pageId && IsOpen(news));

    public NewsData GetNewsData(uint pageId) => newsDataList.Find(news => news.page_id == pageId && IsOpen(news));

    /// <summary>Also of a page whose time is over; 0 without one.</summary>
    public ushort GetNewsId(uint pageId) => newsDataList.Find(news => news.page_id == pageId)?.news_id ?? 0;

    public bool IsNewsOpen(ushort newsId) => newsDataList.Find(news => news.news_id == newsId) is { } news && IsOpen(news);

    public List<BannerData> GetDivisionBannsers(BannerType division) =>
        nm.startUpData?.m_banner?.Values.Where(banner => banner.banner_division == (ushort)division).ToList() ?? [];

    /// <summary>An unknown banner is an empty one.</summary>
    public BannerData GetBannerData(ushort bannerId) => nm.startUpData?.m_banner?.GetValueOrDefault($"{bannerId}") ?? new();

    /// <summary>Who plays without the server gets no notices.</summary>
    public bool IsOpenImportantNotice() =>
        !userInfo.isLocalPlayMode && nm.startUpData?.m_news_important?.Values.FirstOrDefault() is { } notice &&
        TimeUtility.IsOpenDateTime(notice.op_date, notice.ed_date);

    private static bool IsOpen(NewsData news) => TimeUtility.IsOpenDateTime(news.op_date, news.ed_date);
}
