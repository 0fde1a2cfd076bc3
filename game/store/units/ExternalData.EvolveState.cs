using Net;
using static GameConfig;

/// <summary>Whether the selected unit can change its form or break its limit now.</summary>
public partial class ExternalData
{
    private const uint LastRealUnit = 94999;

    public enum CharaEvolveState { NotEnoughLevel, NotEnoughMaterial, NotEnoughMoney, Ready }

    public bool isCharaButton => unitListCategory == UnitListCategory.Chara;

    /// <summary>Whether the unit was made for tests.</summary>
    public bool IsDebugChara(uint chara_id) => chara_id > LastRealUnit;

    [Offered]
    public bool isDefaultUnitDetailBg => GetMaster(getDatailCharaData.chara_id) is not { id: not 0, detailBgImageId: not 0 };

    [Offered]
    public bool IsCharaEvolveMaterialState(EvolveType type) => GetCharaEvolveMaterialState(type) == CharaEvolveState.Ready;

    /// <summary>Returns the first condition that isn't met.</summary>
    public CharaEvolveState GetCharaEvolveMaterialState(EvolveType type)
    {
        var chara = selectCharaData;
        var master = GetMaster(chara.chara_id);
        bool isLimit = type == EvolveType.Exlimit;
        if (chara.chara_level < (isLimit ? master.GetMaxLevel(chara) : master.GetMaxLevel(0))) return CharaEvolveState.NotEnoughLevel;
        var recipe = isLimit ? master.GetExLimitRecipe(chara) : GetEvolveRecipeIds(master, type);
        if (recipe == null || !IsExsistMaterial(chara, recipe)) return CharaEvolveState.NotEnoughMaterial;
        return getPlayerCoin >= (isLimit ? getExceedLimitCost : getEvolveCost(type)) ? CharaEvolveState.Ready : CharaEvolveState.NotEnoughMoney;
    }

    /// <summary>Returns the key of its text. Null if nothing is missing.</summary>
    public static string GetMissingText(CharaEvolveState state) => state switch
    {
        CharaEvolveState.NotEnoughLevel => "comnon_name_493",
        CharaEvolveState.NotEnoughMaterial => "comnon_name_495",
        CharaEvolveState.NotEnoughMoney => "comnon_name_494",
        _ => null,
    };

    /// <summary>Returns null if the type doesn't lead to a new form.</summary>
    public uint[] GetEvolveRecipeIds(Unit master, EvolveType type) =>
        type is EvolveType.Evolve or EvolveType.Glimmax or EvolveType.Revert ? GetRecipe(master, type) : null;

    /// <summary>The unit itself and favourites don't count as materials.</summary>
    public bool IsExsistMaterial(CharaData chara, uint[] recipe) => recipe.Where(id => id != 0).CountBy(id => id)
        .All(material => GetUnitQuantity(material.Key, false) - (material.Key == chara.chara_id ? 1 : 0) >= material.Value);

    /// <summary>Returns how many the player has, without the selected one.</summary>
    public int GetUnitQuantity(uint chara_id, bool favorite) =>
        (userCharas?.Values.Count(own => own.chara_id == chara_id && (favorite || own.favorite_flag == 0) && own.chara_no != selectCharaData.chara_no) ?? 0) +
        (int)(GetPlayerMaterialCharaData(chara_id)?.num ?? 0);
}
