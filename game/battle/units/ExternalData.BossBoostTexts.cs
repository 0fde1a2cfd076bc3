using static BossBoost;

/// <summary>The descriptions of boosts.</summary>
public partial class ExternalData
{
    /// <summary>One line for the battle's gauge, and two lines for the window that announces the boost.</summary>
    private static readonly (string line, string window)[] BoostTexts =
    [
        ("common_name_594", "common_name_579"), ("common_name_595", "common_name_580"), ("common_name_596", "common_name_581"),
        ("common_name_597", "common_name_582"), ("common_name_598", "common_name_583"), ("common_name_599", "common_name_584"),
        ("common_name_600", "common_name_585"), ("common_name_601", "common_name_586"),
    ];

    /// <param name="isReturn">Whether to return the text for the window.</param>
    public string GetBossBoostText(BossBoost boost, bool isReturn)
    {
        if (boost == null || (uint)boost.boostType >= BoostTexts.Length) return "";
        var (line, window) = BoostTexts[(int)boost.boostType];
        string[] harms = [.. Enum.GetValues<ImmuneType>().Select(kind => GetImmuneDebuffString(boost, kind)).Where(static name => name != "")];
        bool isAll = harms.Length == BossBoost.Utility.ImmuneLangIds.Count(static name => name != "");
        string turn = GetTurnString(boost), immune = isAll ? GetLanguageData("boost_all_harms") : string.Join(" / ", harms);
        return GetLanguageData(isReturn ? window : line, boost.boostType switch
        {
            BoostType.ImmuneDebuff => [turn, immune, immune == "" ? "" : " ", "", "", "", "", ""],
            BoostType.MultiplyDamage => [turn, boost.boostParam1 / 100f + 1],
            BoostType.Barrier => [$"{boost.boostParam1:#,0}", boost.boostTurn],
            _ => [turn, boost.boostParam1],
        });
    }
}
