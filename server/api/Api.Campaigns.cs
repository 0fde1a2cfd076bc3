using Net;
using static GameConfig;

namespace Server;

/// <summary>How the open campaigns change missions, training, and battles in the arena and the league.</summary>
internal sealed partial class Api
{
    private uint CostOf(uint id, MissionInfo mission) => (uint)mission.stamina / (Factor(id, MissionCampaignType.StaminaHalfCampaign) != null ? 2u : 1);

    /// <summary>Returns the factors of all campaigns that are open for a mission.</summary>
    private Dictionary<MissionCampaignType, float> PromisesFor(uint id) => Enum.GetValues<MissionCampaignType>()
        .Select(kind => (kind, factor: Factor(id, kind))).Where(static promise => promise.factor != null)
        .ToDictionary(static promise => promise.kind, static promise => promise.factor!.Value);

    /// <summary>Multiplies an amount by the campaign's factor at the start of the battle or by the present one, whichever is higher.</summary>
    private uint Raise(OpenBattle battle, MissionCampaignType kind, long amount) =>
        (uint)(amount * Math.Max(battle.promises.GetValueOrDefault(kind), Factor(battle.mission, kind) ?? 1));

    /// <summary>Null without a campaign. If there are several, the first one counts, as the client shows it.</summary>
    private float? Factor(uint mission, MissionCampaignType kind)
    {
        var stage = tables.Stages.stages.SelectMany(static list => list.stageList).FirstOrDefault(stage => stage.missionList.Contains(mission));
        var now = Clock.Now;
        return (tables.MissionCampaigns.Find(campaign => campaign.camp_mission_type == (int)kind && campaign.op_date <= now && now <= campaign.ed_date
                && campaign.mission_stage_id_list.Split(',').Contains($"{stage?.id}"))?.correction
            ?? tables.KindCampaigns.Find(campaign => campaign.camp_mission_type == (int)kind && campaign.op_date <= now && now <= campaign.ed_date
                && campaign.subcategory_list.Split(',').Contains($"{stage?.subCategory}"))?.correction) / 1000f;
    }

    /// <summary>Null without a campaign.</summary>
    private float? Factor(GrowthCampaignType kind) => tables.GrowthCampaigns.Find(campaign => campaign.camp_growth_type == (int)kind
        && campaign.op_date <= Clock.Now && Clock.Now <= campaign.ed_date)?.correction / 1000f;

    /// <summary>Null without a campaign.</summary>
    private float? Factor(PvPCampaignType kind) => tables.ArenaCampaigns.Find(campaign => campaign.camp_pvp_type == (int)kind
        && campaign.op_date <= Clock.Now && Clock.Now <= campaign.ed_date)?.correction / 1000f;

    /// <summary>In thousandths; 0 without a campaign.</summary>
    private ushort LeagueFactor(RTPvPChampSeasonData.SeasonType season, RtPvP2CampaignType kind)
    {
        if (!rtpvpCampainValidList[season].Contains(kind)) return 0;
        var now = Clock.Now;
        return tables.LeagueCampaigns.Find(campaign => campaign.camp_rtpvp2_type == (int)kind && campaign.op_date <= now && now <= campaign.ed_date &&
            new OpenMarks(campaign.weeks)[(int)now.DayOfWeek] && new OpenMarks(campaign.hours)[now.Hour])?.correction ?? 0;
    }
}
