using Net;
using static GameConfig;

/// <summary>The effects of the campaigns that are open now. If there are several of a kind, the first one counts.</summary>
public partial class ExternalData
{
    private const float GrowthCorrection = 1000;

    public bool IsOpenRtPvPCampaignConditions(RtPvP2CampaignData campaign) => IsOpenWeek(campaign.weeks) && IsOpenHour(campaign.hours) && IsOpen(campaign);

    public bool IsOpenWeek(string weeks) => new OpenMarks(weeks)[(int)TimeUtility.GetNow().DayOfWeek];

    public bool IsOpenHour(string hours) => new OpenMarks(hours)[TimeUtility.GetNow().Hour];

    /// <summary>A campaign for the stage itself takes precedence over one for its sub-category.</summary>
    public OrderedDictionary<MissionCampaignType, float> GetMissionCampaigns(uint stageId)
    {
        string stage = $"{stageId}", kind = GetStageData((int)stageId)?.subCategory.ToString();
        var applying = missionCampaignListData.Values.Where(campaign => campaign.missionList.Contains(stage))
            .Concat(missionSubCategoryCampaignListData.Values.Where(campaign => kind != null && campaign.subcategory_list.Contains(kind)));
        return ResourceManager.Index(applying.Where(IsOpen), campaign => (MissionCampaignType)campaign.campaignType, campaign => campaign.correction);
    }

    public bool IsStaminaHalfCampaign(uint stageId) => GetMissionCampaigns(stageId).ContainsKey(MissionCampaignType.StaminaHalfCampaign);

    public float GetMissionFPCampaignValue(uint stageId) => GetMissionCampaigns(stageId).GetValueOrDefault(MissionCampaignType.FriendPointCampaign, 1);

    /// <summary>In thousandths.</summary>
    public OrderedDictionary<GrowthCampaignType, float> GetGrowthCampaigns() =>
        ResourceManager.Index(growthCampaignListData.Values.Where(IsOpen), campaign => (GrowthCampaignType)campaign.campaignType,
            campaign => campaign.correction);

    public float getOpenGrowthCampaignValue(GrowthCampaignType type) => GetGrowthCampaigns().GetValueOrDefault(type, GrowthCorrection) / GrowthCorrection;

    public OrderedDictionary<PvPCampaignType, float> GetPvPCampaigns() =>
        ResourceManager.Index(pvpCampaignListData.Values.Where(IsOpen), campaign => (PvPCampaignType)campaign.campaignType, campaign => campaign.correction);

    public OrderedDictionary<RtPvP2CampaignType, float> GetRtPvP2Campaigns() => ResourceManager.Index(
        GetRtPvP2CampaignData(GetCurrentLeagueSeasonType(getLeagueOpenData)), campaign => campaign.Key, campaign => campaign.Value.correction);

    /// <summary>Each kind of league season has its own campaigns.</summary>
    public OrderedDictionary<RtPvP2CampaignType, RtPvP2CampaignData> GetRtPvP2CampaignData(RTPvPChampSeasonData.SeasonType season)
    {
        var valid = rtpvpCampainValidList.GetValueOrDefault(season, []);
        return ResourceManager.Index(
            rtpvp2CampaignListData.Values.Where(campaign => valid.Contains((RtPvP2CampaignType)campaign.campaignType)
                && IsOpenRtPvPCampaignConditions(campaign)),
            campaign => (RtPvP2CampaignType)campaign.campaignType);
    }

    public RTPvPChampSeasonData.SeasonType GetCurrentLeagueSeasonType(RtPvP2OpenData open) =>
        open != null && !isCompleteLeagueTutorialBattle ? RTPvPChampSeasonData.SeasonType.Academy : GetOpenLeagueSeasonType(open);

    /// <summary>Returns the season that is the same for all players, regardless of the academy.</summary>
    public RTPvPChampSeasonData.SeasonType GetOpenLeagueSeasonType(RtPvP2OpenData open)
    {
        if (open == null) return RTPvPChampSeasonData.SeasonType.Exhibition;
        if (TimeUtility.IsOpenDateTime(open.op_date_p, open.ed_date_p)) return RTPvPChampSeasonData.SeasonType.Prelim;
        return TimeUtility.IsOpenDateTime(open.op_date_f, open.ed_date_f) ? RTPvPChampSeasonData.SeasonType.Final : RTPvPChampSeasonData.SeasonType.Exhibition;
    }

    // ---- friend points of the selected stage --------------------------------------------------------------------

    public void ResetCampaignFPValue() => campaignFPValue = 1;

    public void SetCampaignFPValue(uint stageId) => campaignFPValue = GetMissionFPCampaignValue(stageId);

    public float GetCampaignFPValue() => campaignFPValue;

    public bool IsCampaignFPValue() => campaignFPValue != 1;

    // ---- music --------------------------------------------------------------------------------------------------

    /// <summary>Returns the temporary music of the selected stage, or null for its usual one. Only the first open period counts.</summary>
    public string GetBGMOpen(BattleType type)
    {
        if (battleMode is BattleMode.PvP or BattleMode.League) return null; // these battles have no stage, but the last one is still selected
        if (nm.startUpData?.m_bgm_open == null || GetStageData(stageId) == null) return null;
        var music = nm.startUpData.m_bgm_open.Values.FirstOrDefault(music => TimeUtility.IsOpenDateTime(music.op_date, music.ed_date));
        if (music?.IsOpenStage(stageId) != true) return null;
        return type switch { BattleType.Boss => music.boss_file_name, BattleType.Battle => music.file_name, _ => null };
    }

    private static bool IsOpen(CampaignDataBase campaign) => TimeUtility.IsOpenDateTime(campaign.op_date, campaign.ed_date);

    private static OrderedDictionary<uint, T> Open<T>(OrderedDictionary<uint, T> campaigns) where T : CampaignDataBase => Where(campaigns, IsOpen);

    private static OrderedDictionary<uint, T> Where<T>(OrderedDictionary<uint, T> campaigns, Func<T, bool> isOpen) =>
        new(campaigns.Where(campaign => isOpen(campaign.Value)));
}

[Offered]
public partial class ExternalData
{
    public OrderedDictionary<uint, RtPvP2CampaignData> getOpenRtPvP2CampaignListData => Where(rtpvp2CampaignListData, IsOpenRtPvPCampaignConditions);

    /// <summary>The text and colour of the first open campaign, or null.</summary>
    public GrowthCampaignObject getOpenGrowthCampaignObjData
    {
        get
        {
            var open = GetGrowthCampaigns();
            if (open.Count == 0 || !growthCampaignUIList.TryGetValue(open.GetAt(0).Key, out var look)) return null;
            return new() { label = GetLanguageData(look.text), color = look.fontColor };
        }
    }

    public OrderedDictionary<uint, MissionCampaignData> getOpenMissionCampaignListData => Open(missionCampaignListData);
    public OrderedDictionary<uint, MissionCampaignData> getOpenMissionCampaignListSubCategoryData => Open(missionSubCategoryCampaignListData);
    public OrderedDictionary<uint, GrowthCampaignData> getOpenGrowthCampaignListData => Open(growthCampaignListData);
    public OrderedDictionary<uint, PvPCampaignData> getOpenPvPCampaignListData => Open(pvpCampaignListData);
}
