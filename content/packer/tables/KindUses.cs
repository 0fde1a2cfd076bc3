using System.Collections.Concurrent;
using AIPattern;
using BattleScript;
using Net;
using static GameConfig;

namespace Content;

/// <summary>
/// Whatever the game can do, some row of the tables lets it do: each effect, ground, deed of an enemy, gift, goal and so on. What none uses
/// stands in <see cref="Source"/> with the reason. A new kind of things is a line for each record that names them.
/// </summary>
internal static class KindUses
{
    public const string Source = "content/tables/unused.txt";

    /// <summary>They stand for nothing, or for how many there are.</summary>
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
        // Whatever leads to one mood alone leaves nothing to chance.
        Of<AIPatternTransit, TransitType.Type>("TransitType", static way => way.m_Type > 0 || way.Count() > 1 ? [way.GetTransitType()] : []),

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

        Of<MissionCampData, MissionCampaignType>("MissionCampaignType", static campaign => [(MissionCampaignType)campaign.camp_mission_type]),
        Of<GrowthCampData, GrowthCampaignType>("GrowthCampaignType", static campaign => [(GrowthCampaignType)campaign.camp_growth_type]),
        Of<PvPCampData, PvPCampaignType>("PvPCampaignType", static campaign => [(PvPCampaignType)campaign.camp_pvp_type]),
        Of<RtPvP2CampData, RtPvP2CampaignType>("RtPvP2CampaignType", static campaign => [(RtPvP2CampaignType)campaign.camp_rtpvp2_type]),
    ];

    /// <summary>What records of a type use, and all that could be used.</summary>
    private sealed record Use(Type Record, Func<object, IEnumerable<string>> In, IEnumerable<string> All);

    private static Use Of<TRecord, TKind>(string name, Func<TRecord, IEnumerable<TKind>> find) where TKind : struct, Enum =>
        new(typeof(TRecord), record => find((TRecord)record).Select(kind => $"{name}.{kind}"),
            Enum.GetNames<TKind>().Except(NoKinds).Select(kind => $"{name}.{kind}"));

    private static IEnumerable<ScriptType> Effects(string script) => new Param(script).Select(static effect => effect.type);

    private static bool IsDeed(AIPatternData data) => data.m_SubStateType.m_AISubStateType == (int)AISubStateType.Type.Action;

    public static void Tell(object record, PackOutput output)
    {
        foreach (var use in Uses.Where(use => use.Record.IsInstanceOfType(record)))
            foreach (string kind in use.In(record)) output.TryTell(FactOf(kind), "");
    }

    public static void Check(SourceTree sources, IReadOnlyDictionary<string, string> known, ConcurrentBag<string> mistakes)
    {
        if (!sources.Exists(Source)) return;
        var missing = Uses.SelectMany(static use => use.All).Distinct().Where(kind => !known.ContainsKey(FactOf(kind))).ToHashSet();
        foreach (var (number, line) in sources.ReadText(Source).Split('\n').Index())
        {
            string[] words = line.Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "//") continue;
            if (!missing.Remove(words[0])) Tell($"{words[0]} is used, or not known at all: it needs no reason");
            else if (words.Length == 1) Tell($"{words[0]} needs a reason");

            void Tell(string reason) => mistakes.Add(new PackException(Source, number + 1, reason).Message);
        }
        foreach (string kind in missing) mistakes.Add($"{kind}: no row of the tables uses it, and {Source} gives no reason");
    }

    private static string FactOf(string kind) => $"use of {kind}";
}
