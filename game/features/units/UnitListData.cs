using Net;
using static GameConfig;
using By = InfiniteScrollItemBase.SortType;
using Direction = InfiniteScrollItemBase.SortOrder;

/// <summary>A unit with its kind, for sorting lists of the player's own units, or of players by the unit that they lend.</summary>
public readonly record struct UnitListData(CharaUnitData chara, Unit unit)
{
    /// <summary>
    /// Units with equal values are sorted by album number, then the stronger one first. Descending order reverses the whole list. Players keep their order if
    /// only own units have the value.
    /// </summary>
    public static List<T> SortList<T>(IEnumerable<T> charas, By type, Direction direction) where T : CharaUnitData
    {
        bool isDown = direction == Direction.down, isPlayers = typeof(T) == typeof(FriendData);
        if (isPlayers && type != By.Affiliation && (KeyOf(type) == null || type is By.GetTime or By.MixCount))
            return isDown ? [.. charas.Reverse()] : [.. charas];
        var known = charas.Select(static chara => new UnitListData(chara, ExternalData.instance.GetUnit(chara.chara_id, BattleMode.Normal)));
        var order = type switch
        {
            By.Affiliation => known.Order(Comparer<UnitListData>.Create(static (a, b) => CompareByAffiliation(a.unit, b.unit))),
            By.Tokkou => SortByTokkou(known, isDown),
            _ when KeyOf(type) is { } key => known.OrderBy(one => key(one.chara, one.unit)),
            _ => known.OrderBy(static one => one.unit.albumId),
        };
        if (isPlayers && type == By.ExLimit) order = order.ThenByDescending(static one => (one.chara as FriendData)?.last_access_date);
        order = order.ThenBy(static one => one.unit.albumId).ThenByDescending(static one => one.chara.chara_level)
            .ThenByDescending(static one => one.chara.ability_count);
        var result = (type == By.CharNo ? SortByCharaLangId(order) : order).Select(static one => (T)one.chara).ToList();
        if (isDown && type != By.Tokkou) result.Reverse();
        return result;
    }

    private static IOrderedEnumerable<UnitListData> SortByTokkou(IEnumerable<UnitListData> units, bool isDown) =>
        units.OrderBy(one => IsCalledFor(one.chara) == isDown).ThenBy(static one => one.unit.attr);

    /// <summary>Puts all forms of a character next to each other.</summary>
    private static IEnumerable<UnitListData> SortByCharaLangId(IEnumerable<UnitListData> units) =>
        units.GroupBy(static one => one.unit.langId).SelectMany(static name => name);

    /// <summary>Whether the unit has a bonus: in the selected mission on pages that prepare for one, otherwise in any mission.</summary>
    private static bool IsCalledFor(CharaUnitData chara) => ExternalData.instance.IsTokkouChara(chara.chara_id,
        PageBook.Of((TransitMode)ExternalData.instance.transitParamTo).bonus is not (BonusUnits.Anywhere or BonusUnits.OfGuest));

    /// <summary>Returns the full data, since the values include training and abilities, as on the unit's page.</summary>
    private static CharaData Whole(CharaUnitData chara) => chara as CharaData ?? new(chara);

    private static Func<CharaUnitData, Unit, long> KeyOf(By type) => type switch
    {
        By.Attribute => static (_, unit) => unit.attr,
        By.Level => static (chara, _) => chara.chara_level,
        By.Hp => static (chara, unit) => unit.GetHpWithPlusAndAbility(chara.chara_level, Whole(chara), BattleMode.Normal),
        By.Attack => static (chara, unit) => unit.GetAtkWithPlusAndAbility(chara.chara_level, Whole(chara), BattleMode.Normal),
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
        By.L_Hp => static (chara, unit) => unit.GetHpWithPlusAndAbility(chara.chara_level, Whole(chara), BattleMode.League),
        By.L_Attack => static (chara, unit) => unit.GetAtkWithPlusAndAbility(chara.chara_level, Whole(chara), BattleMode.League),
        By.L_Speed => static (chara, unit) => unit.GetAgiWithPlusAndAbility(chara.chara_level, Whole(chara), BattleMode.League),
        By.L_Reach => static (_, unit) => unit.GetLeagueRange(),
        By.L_Plus => static (chara, _) => chara.plus_s + chara.plus_a + chara.plus_d + chara.plus_sp,
        _ => null,
    };

    /// <summary>Compares the first company, then the following ones. Materials come last.</summary>
    private static int CompareByAffiliation(Unit a, Unit b)
    {
        if (a.IsBattleUnit() != b.IsBattleUnit()) return a.IsBattleUnit() ? -1 : 1;
        return a.IsBattleUnit() ? b.charaTypes.AsSpan().SequenceCompareTo(a.charaTypes) : 0;
    }
}
