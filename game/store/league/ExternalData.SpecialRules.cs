/// <summary>The rules for teams in the selected season.</summary>
public partial class ExternalData
{
    /// <summary>Japan has its own rules.</summary>
    public List<uint> GetCurrentSpecialRuleIds()
    {
        var season = selectedLeagueSeasonData;
        string ids = season == null ? "" : userInfo.region_code == 1 ? season.specialRule : season.specialRuleGlobal;
        return string.IsNullOrEmpty(ids) ? [] : ids.Split(',').Select(static id => uint.TryParse(id, out uint number) ? number : 0).ToList();
    }

    public List<string> GetCurrentSpecialRuleStrings()
    {
        var ids = GetCurrentSpecialRuleIds();
        return specialRuleDatas.Where(data => ids.Contains(data.rule.ruleId)).Select(data => GetLanguageData(data.rule.langID)).ToList();
    }

    /// <summary>Returns the rules as text, one in each line.</summary>
    public static string LinkSpecialRuleString(IEnumerable<string> rules) => string.Join('\n', rules.Select(static rule => "・" + rule));
}
