using Net;
using static GameConfig;
using By = InfiniteScrollItemBase.SortType;

/// <summary>Puts units in order, and players by the unit that they lend.</summary>
public static class UnitOrder
{
    /// <summary>Ascending. Equal ones follow the picture book, then the stronger comes first.</summary>
    public static List<T> Sort<T>(IEnumerable<T> charas, By type) where T : CharaUnitData
    {
        var known = charas.Select(static chara => (chara, unit: ExternalData.instance.GetUnit(chara.chara_id, BattleMode.Normal)));
        if (type == By.Affiliation) return [.. known.Order(Comparer<(T chara, Unit unit)>.Create(static (a, b) => CompareAffiliation(a.unit, b.unit))).Select(static one => one.chara)];
        if (KeyOf(type) is not { } key) return [.. charas];
        var order = known.OrderBy(one => key(one.chara, one.unit));
        if (type == By.ExLimit) order = order.ThenByDescending(static one => (one.chara as FriendData)?.last_access_date);
        return [.. order.ThenBy(static one => one.unit.albumId).ThenByDescending(static one => one.chara.chara_level)
            .ThenByDescending(static one => one.chara.ability_count).Select(static one => one.chara)];
    }

    /// <summary>Null keeps the order in which they came.</summary>
    private static Func<CharaUnitData, Unit, long> KeyOf(By type) => type switch
    {
        By.Attribute => static (_, unit) => unit.attr,
        By.Level => static (chara, _) => chara.chara_level,
        By.Hp => static (chara, unit) => unit.GetHp(chara.chara_level),
        By.Attack => static (chara, unit) => unit.GetAtk(chara.chara_level),
        By.Reach => static (_, unit) => unit.GetRange(),
        By.Rare => static (_, unit) => unit.rare,
        By.Cost => static (chara, unit) => unit.GetCostWithAbility(chara.ability_count),
        By.GetTime => static (chara, _) => (long)((chara as CharaData)?.chara_no ?? 0),
        By.MixCount => static (chara, _) => (chara as CharaData)?.growth_count ?? 0,
        By.Luck => static (chara, _) => chara.luck,
        By.Plus => static (chara, _) => chara.plus_s + chara.plus_a + chara.plus_d,
        By.Favorite => static (chara, _) => chara switch { CharaData own => own.favorite_flag, FriendData friend => friend.favorite_flag, _ => 0 },
        By.LastPlay => static (chara, _) => -((chara as FriendData)?.last_access_date.Ticks ?? 0),
        By.ExLimit => static (chara, _) => chara.exlimit_count,
        By.L_Hp => static (chara, unit) => unit.GetLeagueHp(chara.chara_level),
        By.L_Attack => static (chara, unit) => unit.GetLeagueAtk(chara.chara_level),
        By.L_Speed => static (chara, unit) => unit.GetSpeed(chara.chara_level),
        By.L_Reach => static (_, unit) => unit.GetLeagueRange(),
        By.L_Plus => static (chara, _) => chara.plus_s + chara.plus_a + chara.plus_d + chara.plus_sp,
        By.CharNo or By.ListNo => static (_, unit) => unit.albumId,
        By.Tokkou => static (chara, _) => ExternalData.instance.IsTokkouChara(chara.chara_id, false) ? 0 : 1,
        _ => null,
    };

    /// <summary>By the first type, then by those that follow. Materials without a type come last.</summary>
    private static int CompareAffiliation(Unit a, Unit b)
    {
        if (a.charaTypes[0] == 0 && b.charaTypes[0] == 0 && a.IsBattleUnit() != b.IsBattleUnit()) return a.IsBattleUnit() ? -1 : 1;
        for (int i = 0; i < Math.Max(1, a.charaTypeCount); i++)
        {
            int difference = b.charaTypes[i].CompareTo(a.charaTypes[i]);
            if (difference != 0) return difference;
        }
        return 0;
    }
}
