using Net;
using static NetworkManager.ResponseType;

/// <summary>The first requests of a run, before there is an overlay or a session.</summary>
public partial class NetworkManager
{
    /// <summary>The key of the last list of bundles, which is used when there is no server.</summary>
    public const string SAVE_LOCAL_ABCRC_NAME = "LocalABCRC";

    private bool isLoadURLStatus;

    /// <summary>Loads the tables and addresses of this run.</summary>
    public void StartUp(Action<CommonData> _success, Action<Exception> _failed) =>
        PermissionChecker.CheckStorage(() => FetchStart(_success, _failed), () => StartUp(_success, _failed)); // the game needs a place for its files

    private void FetchStart(Action<CommonData> _success, Action<Exception> _failed)
    {
        TimeUtility.SetServerTime(DateTime.UtcNow + TimeUtility.serverOffset); // until the server sends its time
        new Call<ResStartUp>(this, new StartUpRequestBodyData(), (answer, result) =>
        {
            switch (result)
            {
                case Success:
                    KeepStart(answer);
                    _success(answer);
                    break;
                case Judge when !string.IsNullOrEmpty(answer.base_url_apple_review):
                    startUpData = answer;
                    assetbundleURL = answer.base_url_assetbundle;
                    kvqURL = answer.base_url_apple_review;
                    StartUp(_success, _failed);
                    break;
                case ResourceError:
                    _success(answer);
                    break;
                case Maintenance:
                    break; // the boot's own page shows it
                default:
                    _failed(new(result == ServerDown ? "status code error : server down" : "status code error"));
                    break;
            }
        })
        {
            reduce = IsStartUpRequestOK,
            lost = error => _failed(new(error)),
            isSilent = true, hearsJudge = true,
        }.Begin();
    }

    private void KeepStart(ResStartUp answer)
    {
        startUpData = answer;
        TimeUtility.serverOffset = TimeSpan.FromMinutes(answer.clock_offset);
        if (answer.m_camp_growth != null) ed.SetGrowthCampaignListData(answer.m_camp_growth);
        if (answer.m_camp_mission != null) ed.SetMissionCampaignListData(answer.m_camp_mission);
        if (answer.m_camp_mission_subcategory != null) ed.SetMissionCampaignListSubcategoryData(answer.m_camp_mission_subcategory);
        if (answer.m_camp_pvp != null) ed.SetPvPCampaignListData(answer.m_camp_pvp);
        if (answer.m_camp_rtpvp2 != null) ed.SetRtPvP2CampaignListData(answer.m_camp_rtpvp2);
        if (answer.m_description != null) ed.SetDescriptionDataList(answer.m_description);
        if (answer.m_description_open != null) ed.SetDescriptionOpenDataList(answer.m_description_open);
        if (answer.m_news != null) ed.SetNewsDataList(answer.m_news);
        if (answer.gdpr != null) ed.SetGDPRDataList(answer.gdpr);
        ed.m_rtpvp_open = answer.m_rtpvp2_open;
        foreach (ushort code in answer.mainte_function_status_code_list ?? []) ed.UpdateMaintenance((StatusCode)code, true);
        assetbundleURL = answer.base_url_assetbundle;
        if (answer.end_service_date != default && answer.end_service_date <= TimeUtility.GetNow()) ed.SetLocalPlayMode(true);
    }

    /// <summary>Loads the list of bundles with their versions.</summary>
    public void GetAssetBundleCRC(Action<ResAssetBundleCRC> _success, Action<Exception> _failed)
    {
        hc.GET(AssetBundleClientSettings.BuildAssetBundleUrl("assetbundlelist_param.json"), text =>
        {
            var bundles = HttpConnect.JsonToObject<ResAssetBundleCRC>(text, HttpConnect.NO_ENCRYPT_PARAM);
            if (bundles != null) Preferences.Set(SAVE_LOCAL_ABCRC_NAME, text);
            Answer(bundles, "unreadable list");
        }, error =>
        {
            string kept = ed.IsLocalPlayMode ? Preferences.GetText(SAVE_LOCAL_ABCRC_NAME) : "";
            Answer(kept == "" ? null : HttpConnect.JsonToObject<ResAssetBundleCRC>(kept, HttpConnect.NO_ENCRYPT_PARAM), error);
        });

        void Answer(ResAssetBundleCRC bundles, string error)
        {
            if (bundles != null) _success(bundles);
            else _failed(new(error));
        }
    }

    /// <summary>Checks whether the page about data protection is available. While a check is running, further calls are ignored.</summary>
    public void GetURLStatusCode(Action<bool> _success, Action<Exception> _failed)
    {
        if (isLoadURLStatus) return;
        isLoadURLStatus = true;
        hc.GETHSC(ed.GetGDPRSummaryURL(), status =>
        {
            isLoadURLStatus = false;
            _success(status == (int)StatusCode.OK);
        }, error =>
        {
            isLoadURLStatus = false;
            _failed(new(error));
        });
    }
}
