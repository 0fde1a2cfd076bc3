using Net;
using static GameConfig;
using static InfiniteScrollItemBase;

/// <summary>The value below the portrait, by which the list is sorted.</summary>
public partial class UnitIconBase
{
    private const string White = "[FFFFFFFF]", Highest = "[FFEF37FF]", BeyondLimit = "[FC566AFF]";
    private const uint MostShown = 999;

    private string GetSortLabelNameFromType(SortType type, Unit unit)
    {
        if (charaData.chara_id == 0 || unit.id == 0) return "";
        return charaData.chara_no != 0 || unit.CanBattle ? LabelOfUnit(type, charaData, unit) : LabelOfMaterial(type, charaData, unit);
    }

    private static string LabelOfUnit(SortType type, CharaData chara, Unit unit) => type switch
    {
        SortType.Hp => $"{unit.GetHpWithPlusAndAbility(chara.chara_level, chara, BattleMode.Normal):#,0}",
        SortType.Attack => $"{unit.GetAtkWithPlusAndAbility(chara.chara_level, chara, BattleMode.Normal):#,0}",
        SortType.Reach => unit.GetRangeTypeName(),
        SortType.Cost => CostLabel(chara, unit),
        SortType.MixCount => $"{chara.growth_count}",
        SortType.Luck => $"{chara.luck}",
        SortType.Plus => $"{chara.plus_s + chara.plus_a + chara.plus_d:#,0}",
        SortType.ExLimit => $"{chara.exlimit_count}",
        SortType.Affiliation => unit.GetLeagueCharaTypeName(0),
        SortType.L_Hp => $"{unit.GetHpWithPlusAndAbility(chara.chara_level, chara, BattleMode.League):#,0}",
        SortType.L_Attack => $"{unit.GetAtkWithPlusAndAbility(chara.chara_level, chara, BattleMode.League):#,0}",
        SortType.L_Speed => $"{unit.GetAgiWithPlusAndAbility(chara.chara_level, chara, BattleMode.League):#,0}",
        SortType.L_Reach => unit.GetLeagueRangeTypeName(),
        SortType.L_Plus => $"{chara.plus_s + chara.plus_a + chara.plus_d + chara.plus_sp:#,0}",
        SortType.CharNo or SortType.ListNo => $"No.{unit.albumId}",
        SortType.None or SortType.Type or SortType.SubType => "",
        _ => LevelLabel(chara, unit),
    };

    private string LabelOfMaterial(SortType type, CharaData chara, Unit unit) => type switch
    {
        SortType.None => "",
        SortType.Attribute or SortType.Rare => ed.GetLanguageData("common_name_463") + (charaNum > MostShown ? $"{MostShown}+" : $"{charaNum}"),
        SortType.Plus or SortType.L_Plus or SortType.CharNo or SortType.ListNo => LabelOfUnit(type, chara, unit),
        _ => "-",
    };

    private static string CostLabel(CharaData chara, Unit unit)
    {
        int cost = unit.GetCostWithAbility(chara);
        return unit.CanBattle ? $"{(cost == unit.GetCost() ? White : DownColorCode)}{cost}[-]" : "-";
    }

    /// <summary>The level is yellow if the unit can't get any higher, and red if a limit was broken.</summary>
    private static string LevelLabel(CharaData chara, Unit unit)
    {
        bool isHighest = chara.chara_level >= unit.GetMaxLevel(chara), isLast = isHighest && chara.exlimit_count >= unit.exLimitMax;
        string color = chara.exlimit_count > 0 ? BeyondLimit : isLast ? Highest : White;
        return $"{ed.GetLanguageData("common_name_85")} {color}{(isLast ? ed.GetLanguageData("system_576") : $"{chara.chara_level}")}";
    }
}
