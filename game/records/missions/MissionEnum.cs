/// <summary>The rules that a mission can set.</summary>
public static class MissionEnum
{
    public enum Rule { NoContinue, Max }

    public enum RuleBit { Default, NoContinue }

    public static readonly string[] NAME_ICON_RULE = ["mission_constraint_continue"];

    public static uint ConvertRuleBit(Rule rule) => 1u << (int)rule;

    public static bool IsAnyRule(uint rules, uint mask) => (rules & mask) > 0;

    public static bool IsAnyRule(MissionInfo mission, uint mask) => IsAnyRule(mission.rule, mask);

    public static bool IsAnyRule(SelectMissionData mission, uint mask) => IsAnyRule(mission.rule, mask);

    public static bool CheckRule(MissionInfo mission, Rule rule) => IsAnyRule(mission, ConvertRuleBit(rule));

    public static bool CheckRule(SelectMissionData mission, Rule rule) => IsAnyRule(mission, ConvertRuleBit(rule));

    /// <summary>Returns the icons of the mission's rules.</summary>
    public static List<string> GetMissionRuleSpriteName(MissionInfo mission) =>
        CheckRule(mission, Rule.NoContinue) ? [NAME_ICON_RULE[(int)Rule.NoContinue]] : [];
}
