using static GameConfig;

public partial class Unit
{
    private const int LegendaryType = 2;

    public bool CanBattle => _CanBattle(type3);

    public static bool _CanBattle(int type3) => type3 < (int)CharaType.Mix;

    public bool IsBattleUnit() => type3 is < (int)CharaType.Mix or > (int)CharaType.LuckUp;

    /// <summary>Whether it is food for other units; limit-break materials are a kind of their own.</summary>
    public bool IsMaterialUnit() => !IsBattleUnit() && !IsExLimitMaterial();

    public bool IsExLimitMaterial() => type3 == (int)CharaType.ExLimit;

    public bool IsAbilityUpUnit(uint growthCharaAlbumId) => albumId == growthCharaAlbumId || _IsAbilityUpUnit(type3);

    public static bool _IsAbilityUpUnit(int type3) => type3 == (int)CharaType.AbilityUp;

    public bool IsSpecialMixEnabled() => growthCharaType > 0;

    public bool IsLegendaryType() => type == LegendaryType;
}
