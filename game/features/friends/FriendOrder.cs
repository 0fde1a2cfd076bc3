using Net;
using static GameConfig;
using By = InfiniteScrollItemBase.SortType;

/// <summary>Puts players in order, mostly by the unit that they lend.</summary>
public static class FriendOrder
{
    /// <summary>Ascending. Equal ones follow the picture book, then the stronger comes first.</summary>
    public static List<FriendData> Sort(IEnumerable<FriendData> friends, By type)
    {
        var known = friends.Select(static friend => (friend, unit: ExternalData.instance.GetUnit(friend.chara_id, BattleMode.Normal)));
        if (type == By.Affiliation) return [.. known.Order(Comparer<(FriendData friend, Unit unit)>.Create(static (a, b) => CompareAffiliation(a.unit, b.unit))).Select(static one => one.friend)];
        if (KeyOf(type) is not { } key) return [.. friends];
        var order = known.OrderBy(one => key(one.friend, one.unit));
        if (type == By.ExLimit) order = order.ThenByDescending(static one => one.friend.last_access_date);
        return [.. order.ThenBy(static one => one.unit.albumId).ThenByDescending(static one => one.friend.chara_level)
            .ThenByDescending(static one => one.friend.ability_count).Select(static one => one.friend)];
    }

    /// <summary>Null keeps the order in which they came.</summary>
    private static Func<FriendData, Unit, long> KeyOf(By type) => type switch
    {
        By.Attribute => static (_, unit) => unit.attr,
        By.Level => static (friend, _) => friend.chara_level,
        By.Hp => static (friend, unit) => unit.GetHp(friend.chara_level),
        By.Attack => static (friend, unit) => unit.GetAtk(friend.chara_level),
        By.Reach => static (_, unit) => unit.GetRange(),
        By.Rare => static (_, unit) => unit.rare,
        By.Cost => static (friend, unit) => unit.GetCostWithAbility(friend.ability_count),
        By.Luck => static (friend, _) => friend.luck,
        By.Plus => static (friend, _) => friend.plus_s + friend.plus_a + friend.plus_d,
        By.Favorite => static (friend, _) => friend.favorite_flag,
        By.LastPlay => static (friend, _) => -friend.last_access_date.Ticks,
        By.ExLimit => static (friend, _) => friend.exlimit_count,
        By.L_Hp => static (friend, unit) => unit.GetLeagueHp(friend.chara_level),
        By.L_Attack => static (friend, unit) => unit.GetLeagueAtk(friend.chara_level),
        By.L_Speed => static (friend, unit) => unit.GetSpeed(friend.chara_level),
        By.L_Reach => static (_, unit) => unit.GetLeagueRange(),
        By.L_Plus => static (friend, _) => friend.plus_s + friend.plus_a + friend.plus_d + friend.plus_sp,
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
