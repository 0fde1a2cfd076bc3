using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Net;
using RTPvPChamp;

namespace Content;

/// <summary>Which members of the client's records are ids, and which refer to other rows or assets.</summary>
internal static class TableRules
{
    /// <summary>The fact that a stage gives event tokens.</summary>
    public const string StageOfGems = "stage with limited gems";

    /// <summary>Members that contain the id of a row. Other rows can refer to it, and it must be unique.</summary>
    private static readonly Dictionary<(Type, string), string> Numbers = new()
    {
        [(typeof(Unit), nameof(Unit.id))] = "unit",
        [(typeof(UnitTypeData), nameof(UnitTypeData.id))] = "company",
        [(typeof(Skill), nameof(Skill.id))] = "skill",
        [(typeof(AbilitySkill), nameof(AbilitySkill.id))] = "ability",
        [(typeof(ConnectSkill), nameof(ConnectSkill.id))] = "link skill",
        [(typeof(CircleData), nameof(CircleData.id))] = "area",
        [(typeof(AIPattern.AIPatternList), nameof(AIPattern.AIPatternList.m_id))] = "mind",
        [(typeof(StageData), nameof(StageData.id))] = "stage",
        [(typeof(CombinedMissionData), nameof(CombinedMissionData.missionId))] = "mission",
        [(typeof(GashaTicketData), nameof(GashaTicketData.id))] = "ticket",
        [(typeof(GemLimitedData), nameof(GemLimitedData.id))] = "limited gem",
        [(typeof(JewelLimitedMissionStageMasterData), nameof(JewelLimitedMissionStageMasterData.mission_stage_id))] = StageOfGems,
        [(typeof(LotteryTicketData), nameof(LotteryTicketData.id))] = "lottery",
        [(typeof(DadododAchievementsData), nameof(DadododAchievementsData.id))] = "achievement",
        [(typeof(RTPvPChampTitleData), nameof(RTPvPChampTitleData.titleId))] = "title",
        [(typeof(RTPvPChampLeagueListData), nameof(RTPvPChampLeagueListData.leagueId))] = "league",
    };

    /// <summary>Patterns for the ends of members' names, and the fact that must exist for their value. The first match counts.</summary>
    private static readonly (Regex Member, string Fact)[] References =
    [
        Rule(@"lang\w*id\d?|clearConditionsId", "Text {0}"),
        Rule(@"(attack|s?skill)Voice(_?\d)?|SpeedMeterGoalSE_\w+|RemainDownSE_\w+|TitleCallListData\.fileName", "Sound {0}"),
        Rule(@"Sprite(Name)?|(MenuListItemData|IconState)\.\w*iconName", "Texture {0}"),
        Rule(@"AbilitySkill\.iconType", "Texture icon_ability_{0:D4}"),
        Rule(@"\.iconImageId(_\d)?", "Texture img_icon_{0}"),
        Rule(@"\.cardImageId", "Texture img_card_{0}"),

        Rule(@"\.(get)?chara_?id|\.(\w*unit|skillViewEnemy)Ids?|sozai\d?Id\d|\.(evo2?|deg|drop)Id|\.dropUnits", "unit {0}"),
        Rule(@"\.(l_)?(boost)?s?skillId(PvP)?(_?2)?", "skill {0}"),
        Rule(@"fieldSkillId(PvP)?", "field skill {0}"),
        Rule(@"buddySkillId", "buddy skill {0}"),
        Rule(@"\.(abilityID|l_ability)", "ability {0}"),
        Rule(@"connectSkill(s|Ids)", "link skill {0}"),
        Rule(@"circle(Normal)?Id", "area {0}"),
        Rule(@"Unit\.aiid", "mind {0}"),
        Rule(@"Unit\.charaTypes", "company {0}"),
        Rule(@"mission(Id|_id|List|IdList)", "mission {0}"),
        Rule(@"openStageId|mission_stage_id", "stage {0}"),
        Rule(@"g_ticket_id", "ticket {0}"),
        Rule(@"(gem|jewel)_limited_id", "limited gem {0}"),
        Rule(@"lottery_id", "lottery {0}"),
        Rule(@"AchievementsData\.openId|OpenData\.achievement_id|AchievementIdList", "achievement {0}"),
        Rule(@"\.titleId", "title {0}"),
        Rule(@"TitleData\.leagueId", "league {0}"),
        Rule(@"SeasonData\.seasonId", "item for league season {0}"),
        Rule(@"seasonId_[pf]", "bonus scout for league season {0}"),
    ];

    private static readonly ConcurrentDictionary<(Type, string), string> Found = new();

    /// <param name="table">The name of the table, which decides for records that several tables use.</param>
    public static string NumberOf(Type record, string member, string table) =>
        (record, member) != (typeof(PassiveSkill), nameof(PassiveSkill.id)) ? Numbers.GetValueOrDefault((record, member))
        : table.StartsWith("buddy") ? "buddy skill"
        : table.StartsWith("field") ? "field skill" : "passive skill";

    /// <summary>Returns the fact that must exist for a member's value, with a placeholder for the value. Null if it refers to nothing.</summary>
    public static string ReferenceOf(Type record, string member) =>
        Found.GetOrAdd((record, member), static key => References.FirstOrDefault(rule => rule.Member.IsMatch($"{key.Item1.Name}.{key.Item2}")).Fact);

    private static (Regex, string) Rule(string member, string fact) =>
        (new Regex($"({member})$", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant), fact);
}
