using Net;
using static GameConfig;

/// <summary>The campaigns that the server has sent.</summary>
public partial class ExternalData
{
    [SurvivesReset] public OrderedDictionary<uint, MissionCampaignData> missionCampaignListData = new(), missionSubCategoryCampaignListData = new();
    [SurvivesReset] public OrderedDictionary<uint, GrowthCampaignData> growthCampaignListData = new();
    [SurvivesReset] public OrderedDictionary<uint, PvPCampaignData> pvpCampaignListData = new();
    [SurvivesReset] public OrderedDictionary<uint, RtPvP2CampaignData> rtpvp2CampaignListData = new();
    public float campaignFPValue = 1;

    /// <summary>Campaigns that are already known stay unchanged, here and in the next methods.</summary>
    public void SetMissionCampaignListData(OrderedDictionary<string, MissionCampData> campaigns) =>
        AddNew(missionCampaignListData, campaigns, campaign => campaign.camp_mission_id, campaign => new(campaign));

    public void SetMissionCampaignListSubcategoryData(OrderedDictionary<string, MissionCampSubCategoryData> campaigns) =>
        AddNew(missionSubCategoryCampaignListData, campaigns, campaign => campaign.camp_mission_subcategory_id, campaign => new(campaign));

    public void SetGrowthCampaignListData(OrderedDictionary<string, GrowthCampData> campaigns) =>
        AddNew(growthCampaignListData, campaigns, campaign => campaign.camp_growth_id, campaign => new(campaign));

    public void SetPvPCampaignListData(OrderedDictionary<string, PvPCampData> campaigns) =>
        AddNew(pvpCampaignListData, campaigns, campaign => campaign.camp_pvp_id, campaign => new(campaign));

    public void SetRtPvP2CampaignListData(OrderedDictionary<string, RtPvP2CampData> campaigns) =>
        AddNew(rtpvp2CampaignListData, campaigns, campaign => campaign.camp_rtpvp2_id, campaign => new(campaign));

    private static void AddNew<TRow, T>(OrderedDictionary<uint, T> known, OrderedDictionary<string, TRow> rows, Func<TRow, uint> id, Func<TRow, T> make)
    {
        foreach (var row in rows.Values)
            if (!known.ContainsKey(id(row))) known.Add(id(row), make(row));
    }

    public void ClearCampaignExternalData()
    {
        missionCampaignListData = new();
        missionSubCategoryCampaignListData = new();
        growthCampaignListData = new();
        pvpCampaignListData = new();
        rtpvp2CampaignListData = new();
    }

    /// <summary>An open campaign. The server sends its correction in thousandths, which is converted to a factor.</summary>
    public abstract class CampaignDataBase
    {
        private const float Thousandth = 1000;

        public ushort campaignType;
        public float correction;
        public DateTime op_date, ed_date;

        protected CampaignDataBase(int campaignType, float correction, DateTime op_date, DateTime ed_date)
        {
            this.campaignType = (ushort)campaignType;
            this.correction = correction;
            this.op_date = op_date;
            this.ed_date = ed_date;
        }

        protected static float Factor(ushort correction) => correction / Thousandth;
    }

    /// <summary>A campaign for stages or for sub-categories of missions. The list that it doesn't use contains "0".</summary>
    public class MissionCampaignData : CampaignDataBase
    {
        private const float HalfStamina = 0.5f;

        public string[] missionList = ["0"], subcategory_list = ["0"];

        public MissionCampaignData(MissionCampData source)
            : base(source.camp_mission_type, Correction(source.camp_mission_type, source.correction), source.op_date, source.ed_date) =>
            missionList = source.mission_stage_id_list.Split(',');

        public MissionCampaignData(MissionCampSubCategoryData source)
            : base(source.camp_mission_type, Correction(source.camp_mission_type, source.correction), source.op_date, source.ed_date) =>
            subcategory_list = source.subcategory_list.Split(',');

        private static float Correction(int type, ushort correction) =>
            type == (int)MissionCampaignType.StaminaHalfCampaign ? HalfStamina : Factor(correction);
    }

    /// <summary>Its correction isn't converted.</summary>
    public class GrowthCampaignData(GrowthCampData source)
        : CampaignDataBase(source.camp_growth_type, source.correction, source.op_date, source.ed_date);

    public class PvPCampaignData(PvPCampData source) : CampaignDataBase(
        source.camp_pvp_type, source.camp_pvp_type == (int)PvPCampaignType.GetPointCampaign ? Factor(source.correction) : 0,
        source.op_date, source.ed_date);

    public class RtPvP2CampaignData(RtPvP2CampData source) : CampaignDataBase(
        source.camp_rtpvp2_type, Enum.IsDefined((RtPvP2CampaignType)source.camp_rtpvp2_type) ? Factor(source.correction) : 0,
        source.op_date, source.ed_date)
    {
        public string weeks = source.weeks, hours = source.hours;
    }

    /// <summary>The banner of a growth campaign.</summary>
    public class GrowthCampaignObject
    {
        public Color color;
        public string label;
    }
}
