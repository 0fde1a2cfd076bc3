using Net;
using static GameConfig;

/// <summary>News, banners and addresses that the server has told.</summary>
public partial class ExternalData
{
    [SurvivesReset] public List<NewsData> newsDataList = [];
    [SurvivesReset] public GDPRData gdprData = new();

    public string getSupportURL => nm.startUpData?.url_support ?? "";
    public string getStoreURL => nm.startUpData?.url_store ?? "";

    public void SetNewsDataList(OrderedDictionary<string, NewsData> news) => newsDataList = [.. news.Values];

    /// <summary>The news of a page that are open now.</summary>
    public List<NewsData> GetAllNewsData(uint pageId) => newsDataList.FindAll(news => news.page_id == pageId && IsOpen(news));

    public NewsData GetNewsData(uint pageId) => newsDataList.Find(news => news.page_id == pageId && IsOpen(news));

    /// <summary>Also of a page whose time is over; 0 without one.</summary>
    [Offered]
    public ushort GetNewsId(uint pageId) => newsDataList.Find(news => news.page_id == pageId)?.news_id ?? 0;

    public bool IsNewsOpen(ushort newsId) => newsDataList.Find(news => news.news_id == newsId) is { } news && IsOpen(news);

    public List<BannerData> GetDivisionBannsers(BannerType division) =>
        nm.startUpData?.m_banner?.Values.Where(banner => banner.banner_division == (ushort)division).ToList() ?? [];

    /// <summary>An unknown banner is an empty one.</summary>
    [Offered]
    public BannerData GetBannerData(ushort bannerId) => nm.startUpData?.m_banner?.GetValueOrDefault($"{bannerId}") ?? new();

    /// <summary>Whether home shows a banner: to this player, today, in this hour, and while its stage is open.</summary>
    public bool IsOpenHomeBanner(BannerData banner) => IsOpeHomeBannerConditions(banner);

    public bool IsOpeHomeBannerConditions(BannerData banner)
    {
        if (banner.banner_division != (ushort)BannerType.Home || banner.comeback_limit_flag != 0 && !isComebackUser) return false;
        if (!IsOpenWeek(banner) || !IsOpenHours(banner) || !TimeUtility.IsOpenDateTime(banner.op_date, banner.ed_date)) return false;
        return banner.mission_stage_open_id == 0 ||
            GetOpenStageIdData(banner.mission_stage_open_id) is { } stage && IsOpenWeek(stage) && IsOpenHours(stage) && IsOpenDateStageConditions(stage)
                && IsOpenMission(stage.mission_stage_id);
    }

    /// <summary>A banner without days or hours is shown on all of them.</summary>
    public bool IsOpenWeek(BannerData banner) => string.IsNullOrEmpty(banner.weeks) || IsOpenWeek(banner.weeks);

    public bool IsOpenHours(BannerData banner) => string.IsNullOrEmpty(banner.hours) || IsOpenHour(banner.hours);

    /// <summary>Who plays without the server gets no notices.</summary>
    public bool IsOpenImportantNotice() => !userInfo.isLocalPlayMode && openNotice != null;

    /// <summary>The page of the notice; empty without one.</summary>
    public string GetImportantNoticeURL() => openNotice is { } notice ? GetNoticeURL(notice.news_id, userInfo.authData?.player_id ?? 0) : "";

    public static string GetNoticeURL(int newsId, ulong playerId) =>
        $"{nm.kvqURL}webview/news/detail.html?p={Uri.EscapeDataString(HttpConnect.GetEncryptValue(NetworkManager.GetWebviewHeaderParams(playerId)))}&news_id={newsId}";

    private NewsImportantData openNotice => nm.startUpData?.m_news_important?.Values.FirstOrDefault() is { } notice &&
        TimeUtility.IsOpenDateTime(notice.op_date, notice.ed_date) ? notice : null;

    private static bool IsOpen(NewsData news) => TimeUtility.IsOpenDateTime(news.op_date, news.ed_date);
}
