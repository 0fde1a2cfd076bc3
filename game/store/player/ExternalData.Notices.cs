using Net;
using static GameConfig;

/// <summary>News, banners and addresses from the server.</summary>
public partial class ExternalData
{
    [SurvivesReset] public List<NewsData> newsDataList = [];
    [SurvivesReset] public GDPRData gdprData = new();

    public string getSupportURL => nm.startUpData?.url_support ?? "";
    public string getStoreURL => nm.startUpData?.url_store ?? "";

    public void SetNewsDataList(OrderedDictionary<string, NewsData> news) => newsDataList = [.. news.Values];

    /// <summary>Returns the news of a page that are open now.</summary>
    public List<NewsData> GetAllNewsData(uint pageId) => newsDataList.FindAll(news => news.page_id == pageId && IsOpen(news));

    public NewsData GetNewsData(uint pageId) => newsDataList.Find(news => news.page_id == pageId && IsOpen(news));

    /// <summary>Returns the news of a page even if their time is over. 0 if there are none.</summary>
    [Offered]
    public ushort GetNewsId(uint pageId) => newsDataList.Find(news => news.page_id == pageId)?.news_id ?? 0;

    public bool IsNewsOpen(ushort newsId) => newsDataList.Find(news => news.news_id == newsId) is { } news && IsOpen(news);

    public List<BannerData> GetDivisionBannsers(BannerType division) =>
        nm.startUpData?.m_banner?.Values.Where(banner => banner.banner_division == (ushort)division).ToList() ?? [];

    /// <summary>Returns an empty banner if the id is unknown.</summary>
    [Offered]
    public BannerData GetBannerData(ushort bannerId) => nm.startUpData?.m_banner?.GetValueOrDefault($"{bannerId}") ?? new();

    /// <summary>Whether home shows a banner to this player now. Its day, its hours and its stage must be open.</summary>
    public bool IsOpenHomeBanner(BannerData banner) => IsOpeHomeBannerConditions(banner);

    public bool IsOpeHomeBannerConditions(BannerData banner)
    {
        if (banner.banner_division != (ushort)BannerType.Home || banner.comeback_limit_flag != 0 && !isComebackUser) return false;
        if (!IsOpenWeek(banner) || !IsOpenHours(banner) || !TimeUtility.IsOpenDateTime(banner.op_date, banner.ed_date)) return false;
        return banner.mission_stage_open_id == 0 ||
            GetOpenStageIdData(banner.mission_stage_open_id) is { } stage && IsOpenWeek(stage) && IsOpenHours(stage) && IsOpenDateStageConditions(stage)
                && IsOpenMission(stage.mission_stage_id);
    }

    /// <summary>Banners without days or hours are always shown.</summary>
    public bool IsOpenWeek(BannerData banner) => string.IsNullOrEmpty(banner.weeks) || IsOpenWeek(banner.weeks);

    public bool IsOpenHours(BannerData banner) => string.IsNullOrEmpty(banner.hours) || IsOpenHour(banner.hours);

    /// <summary>Whether there is an important notice. There is none in local play mode.</summary>
    public bool IsOpenImportantNotice() => !userInfo.isLocalPlayMode && openNotice != null;

    /// <summary>The page of the notice. Empty if there is none.</summary>
    public string GetImportantNoticeURL() => openNotice is { } notice ? GetNoticeURL(notice.news_id, userInfo.authData?.player_id ?? 0) : "";

    public static string GetNoticeURL(int newsId, ulong playerId) =>
        $"{nm.kvqURL}webview/news/detail.html?p={Uri.EscapeDataString(HttpConnect.GetEncryptValue(NetworkManager.GetWebviewHeaderParams(playerId)))}&news_id={newsId}";

    private NewsImportantData openNotice => nm.startUpData?.m_news_important?.Values.FirstOrDefault() is { } notice &&
        TimeUtility.IsOpenDateTime(notice.op_date, notice.ed_date) ? notice : null;

    private static bool IsOpen(NewsData news) => TimeUtility.IsOpenDateTime(news.op_date, news.ed_date);
}
