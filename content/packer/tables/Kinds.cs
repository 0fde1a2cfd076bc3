using AIPattern;
using BattleScript;
using Net;
using RTPvPChamp;
using static GameConfig;

namespace Content;

/// <summary>
/// All kinds that the game supports, such as effects, field effects, actions of enemies, gifts and goals, and the records that name them. For a new kind, add a
/// line for each record that names it.
/// </summary>
internal static class Kinds
{
    /// <summary>Names that mean nothing, or the number of kinds.</summary>
    private static readonly string[] NoKinds = "None Max Count NoUse NoUse2 NoUse3 NoUse4".Split(' ');

    private static readonly Use[] Uses =
    [
        Of<Skill, ScriptType>("ScriptType", static skill => Effects(skill.script)),
        Of<AbilitySkill, ScriptType>("ScriptType", static ability => Effects(ability.script)),
        Of<PassiveSkill, ScriptType>("ScriptType", static passive => Effects(passive.script)),
        Of<ConnectSkill, ScriptType>("ScriptType", static bond => Effects(bond.script)),
        Of<Gimmick.Data, Gimmick.Type>("Gimmick", static ground => [ground.type]),
        Of<MapItemInfo, MapItem.MainType>("MapItem", static potion => [potion.mainType]),
        Of<BattleItemLeagueData.Info, BattleItemManager.PotionType>("PotionType", static potion => [potion.potionType]),
        Of<LeagueItemInfo, BattleItemManager.PotionType>("PotionType", static season => season.exItems.Length > 0 ? [BattleItemManager.PotionType.ExRandom] : []),
        Of<BossBoost, BossBoost.BoostType>("BoostType", static boost => [boost.boostType]),

        Of<AIPatternData, AIAction.Type>("AIAction", static deed => IsDeed(deed) ? [deed.m_Data.GetAction()] : []),
        Of<AIPatternData, AIType.Type>("AIType", static deed => IsDeed(deed) ? [(AIType.Type)deed.m_Type.m_AIType] : []),
        Of<AIPatternData, AITurnType.Type>("AITurnType", static deed => IsDeed(deed) ? [(AITurnType.Type)deed.m_TurnType.m_AITurnType] : []),
        Of<AIPatternDataList, StateType.Type>("StateType", static mood => [(StateType.Type)mood.m_StateType]),
        // A transition by chance needs several targets, or it isn't random.
        Of<AIPatternTransit, TransitType.Type>("TransitType", static way => way.m_Type > 0 || way.Count() > 1 ? [way.GetTransitType()] : []),

        Of<StageData, StageInfo.SubCategory>("SubCategory", static stage => [(StageInfo.SubCategory)stage.subCategory]),
        Of<SubMissionInfo, SubMissionConditionType>("SubMissionConditionType", static goal => [(SubMissionConditionType)goal.state]),
        Of<RewardCommon, PresentItemType>("Reward", static reward => ItemKind.All.Where(kind => kind.IsIn(reward)).Select(static kind => kind.type)),
        Of<BoxData, PresentItemType>("Gift", static gift => [gift.ItemType]),
        Of<ItemPackageData, PresentItemType>("Gift", static gift => [gift.ItemType]),
        Of<GashaRareData, SelectGashaData.GashaType>("GashaType", static letter => [(SelectGashaData.GashaType)letter.gasha_rare_type]),
        Of<GashaFriendData, SelectGashaData.GashaType>("GashaType", static _ => [SelectGashaData.GashaType.Friend]),
        Of<GashaTicketOpenData, SelectGashaData.GashaType>("GashaType", static _ => [SelectGashaData.GashaType.Ticket]),
        Of<JewelShopMasterData, JewelShopType>("JewelShopType", static offer => [(JewelShopType)offer.shop_type]),
        Of<JewelShopLimitedMasterData, JewelShopType>("JewelShopType", static _ => [JewelShopType.Limited]),
        Of<DadododAchievementsData, DadododAchievementsAsset.AchievementsCategory>("AchievementsCategory",
            static task => [(DadododAchievementsAsset.AchievementsCategory)task.category]),

        Of<SpecialRuleData, RTPvPChampSpecialRuleAsset.StateType>("LeagueRule", static rule => [(RTPvPChampSpecialRuleAsset.StateType)rule.state]),
        Of<MissionCampData, MissionCampaignType>("MissionCampaignType", static campaign => [(MissionCampaignType)campaign.camp_mission_type]),
        Of<GrowthCampData, GrowthCampaignType>("GrowthCampaignType", static campaign => [(GrowthCampaignType)campaign.camp_growth_type]),
        Of<PvPCampData, PvPCampaignType>("PvPCampaignType", static campaign => [(PvPCampaignType)campaign.camp_pvp_type]),
        Of<RtPvP2CampData, RtPvP2CampaignType>("RtPvP2CampaignType", static campaign => [(RtPvP2CampaignType)campaign.camp_rtpvp2_type]),
    ];

    /// <summary>A kind of thing, the type of records that name it, and how to find it there.</summary>
    private sealed record Use(string Name, Type Record, Type Kind, Func<object, IEnumerable<string>> In);

    private static Use Of<TRecord, TKind>(string name, Func<TRecord, IEnumerable<TKind>> find) where TKind : struct, Enum =>
        new(name, typeof(TRecord), typeof(TKind), record => find((TRecord)record).Select(kind => $"{name}.{kind}"));

    private static IEnumerable<ScriptType> Effects(string script) => new Param(script).Select(static effect => effect.type);

    private static bool IsDeed(AIPatternData data) => data.m_SubStateType.m_AISubStateType == (int)AISubStateType.Type.Action;

    public static IEnumerable<string> All =>
        Uses.SelectMany(static use => Enum.GetNames(use.Kind).Except(NoKinds).Select(kind => $"{use.Name}.{kind}")).Distinct();

    public static string NameOf(Enum kind) => $"{Array.Find(Uses, use => use.Kind == kind.GetType()).Name}.{kind}";

    public static IEnumerable<string> In(object record) => Uses.Where(use => use.Record.IsInstanceOfType(record)).SelectMany(use => use.In(record));
}
