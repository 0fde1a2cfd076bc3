using Net;

/// <summary>The pages about data protection that the player still has to accept.</summary>
public partial class ExternalData
{
    private const int AdTracking = 2, Analytics = 3;

    public void SetGDPRDataList(GDPRData data) => gdprData = data.Clone();

    public bool IsValidGDPRAgreement() => gdprData.IsValid(TimeUtility.GetNow());

    /// <summary>Whether the page has changed since the player accepted it, and must be accepted again.</summary>
    public bool IsUpdateGDPRAgreementAdTracking() =>
        gdprData.IsUpdate(AdTracking, userInfo.GetGDPRLastAgreementAdTracking());
    public bool IsUpdateGDPRAgreementAnalytics() =>
        gdprData.IsUpdate(Analytics, userInfo.GetGDPRLastAgreementAnalytics());
    public bool IsUpdateGDPRAgreement() => GetGDPRTrackingNum() > 0;
    public bool IsUpdateGDPRAgreementAll() => GetGDPRTrackingNum() == 2;
    public bool IsGDPRMultiTracking() => IsUpdateGDPRAgreementAll();
    public int GetGDPRTrackingNum() => (IsUpdateGDPRAgreementAdTracking() ? 1 : 0) + (IsUpdateGDPRAgreementAnalytics() ? 1 : 0);
    public bool IsOpenGDPRAgreement() => IsValidGDPRAgreement() && IsUpdateGDPRAgreement() && !IsLocalPlayMode;

    /// <summary>Stores that the player has accepted the current pages.</summary>
    public void SetGDPRAgreement()
    {
        if (!IsUpdateGDPRAgreement()) return;
        if (gdprData.GetURLData(AdTracking) is { } tracking) userInfo.SetGDPRAgreementAdTracking(TimeUtility.GetUnixTime(tracking.up_date));
        if (gdprData.GetURLData(Analytics) is { } analytics) userInfo.SetGDPRAgreementAnalytics(TimeUtility.GetUnixTime(analytics.up_date));
        userInfo.Save();
    }

    public void ResetGDPRLastAgreement()
    {
        userInfo.gdprLastAgreementConfirmAdTracking = userInfo.gdprLastAgreementConfirmAnalytics = 0;
        userInfo.Save();
    }

    public string GetGDPRSummaryURL() => gdprData.summary_url;
    public string GetGDPRConfirmURL(int openId) => gdprData.GetURLData(openId)?.url ?? "";
    public string GetGDPRPrivacyOptionsURL() => gdprData.optout_url;
}
