using static GameConfig;

public partial class Unit
{
    private const int LegendaryType = 2;

    public bool CanBattle => _CanBattle(type3);

    public static bool _CanBattle(int type3) => type3 < (int)CharaType.Mix;

    public bool IsBattleUnit() => type3 is < (int)CharaType.Mix or > (int)CharaType.LuckUp;

    /// <summary>Whether other units can be trained with it. Limit-break materials are a separate kind.</summary>
    public bool IsMaterialUnit() => !IsBattleUnit() && !IsExLimitMaterial();

    public bool IsExLimitMaterial() => type3 == (int)CharaType.ExLimit;

    public bool IsAbilityUpUnit(uint growthCharaAlbumId) => albumId == growthCharaAlbumId || _IsAbilityUpUnit(type3);

    public static bool _IsAbilityUpUnit(int type3) => type3 == (int)CharaType.AbilityUp;

    public bool IsSpecialMixEnabled() => growthCharaType > 0;

    /// <summary>
    /// Most units can be trained with everything except the material for one special unit. That unit can only be trained with this material, with its own
    /// character, and with material for plus points, abilities or luck.
    /// </summary>
    public bool CanLearnFrom(Unit food) => (CharaType)food.type3 switch
    {
        CharaType.GrowthCharaType => food.type3 == growthCharaType,
        CharaType.Plus or CharaType.AbilityUp or CharaType.LuckUp => true,
        _ => !IsSpecialMixEnabled() || food.sameId == sameId,
    };

    public bool IsLegendaryType() => type == LegendaryType;
}
