using Net;
using static GameConfig;

/// <summary>The costs and results of changing units, which pages show beforehand. The server does its own calculation.</summary>
public partial class ExternalData
{
    private const uint AwakeCost = 10000;

    // ---- selling and training -----------------------------------------------------------------------------------

    public uint getSellCoin => GetSellCoin(selectCharaNoList) + (uint)SelectedMaterials.Sum(entry => GetMaster(entry.chara_id).price * entry.num);

    public uint GetSellCoin(List<ulong> charaNos) =>
        (uint)(charaNos ?? []).Select(GetPlayerCharaData).Where(chara => chara != null).Sum(chara => GetMaster(chara.chara_id).GetPrice(chara));

    public uint getMixCost
    {
        get
        {
            long materials = SelectedOwn.Count() + SelectedMaterials.Sum(entry => entry.num);
            return (uint)(int)(getOpenGrowthCampaignValue(GrowthCampaignType.CostCutCampaign) * (selectCharaData.chara_level * MIX_COST * materials));
        }
    }

    /// <summary>In the tutorial, the unit reaches its highest level.</summary>
    public uint getMixAddExp
    {
        get
        {
            uint total = (uint)selectCharaList.Sum(entry => GetMixExp(entry, entry.num));
            return isNowTutorialPlay && total > 0 ? ExpToTop(selectCharaData) : total;
        }
    }

    /// <summary>
    /// Returns the experience that a unit or material gives. Units with the same attribute give more. Units that can fight give little for their higher levels.
    /// </summary>
    /// <param name="num">The number of materials.</param>
    private int GetMixExp(SelectUICharaData entry, uint num)
    {
        var own = GetPlayerCharaData(entry.chara_no);
        if (entry.chara_no != 0 && own == null) return 0;
        var (attribute, food) = (GetMaster(selectCharaData.chara_id).attr, GetMaster(own?.chara_id ?? entry.chara_id));
        if (attribute < 1 || food.attr < 1) return 0;
        float bonus = food.attr == attribute ? MIX_ATTR1_BONUS : 1, exp = food.mixExp;
        return (int)MathF.Ceiling(own == null ? exp * bonus * num
            : ((food.IsMaterialUnit() ? 1 : MIX_EXP_TRANS_VALUE) * (own.chara_level - 1f) * exp + exp) * bonus);
    }

    private uint ExpToTop(CharaData chara)
    {
        var master = GetMaster(chara.chara_id);
        long sum = -(long)chara.chara_exp;
        for (uint level = chara.chara_level; level < master.GetMaxLevel(chara); level++) sum += master.GetExp(level);
        return (uint)Math.Max(0, sum);
    }

    // ---- new forms and limit breaks -----------------------------------------------------------------------------

    public uint getEvolveCost(EvolveType type)
    {
        var master = GetMaster(selectCharaData.chara_id);
        uint materials = (uint)GetRecipe(master, type).Count(id => id != 0);
        return materials * (type == EvolveType.Evolve ? master.GetMaxLevel(0) * EVOLVE_COST : AwakeCost);
    }

    public uint getExceedLimitCost
    {
        get
        {
            var master = GetMaster(selectCharaData.chara_id);
            var materials = master.GetExLimitRecipe(selectCharaData).Where(id => id != 0).Select(GetMaster).Where(material => material.IsExLimitMaterial());
            return master.GetMaxLevel(selectCharaData.exlimit_count + 1) * CalcExlimitMaterialPrice(materials.ToArray()) * (uint)master.rare;
        }
    }

    /// <summary>A rarity that isn't in the table costs nothing.</summary>
    public uint CalcExlimitMaterialPrice(Unit[] materials)
    {
        var prices = playerParamInfo.exLimitMatTable;
        return (uint)materials.Sum(material => (prices.table.Find(record => record.rare == material.rare)?.number ?? 0) * prices.price);
    }

    private static uint[] GetRecipe(Unit master, EvolveType type) => type switch
    {
        EvolveType.Evolve => master.GetRecipe(),
        EvolveType.Glimmax => master.GetRecipe2(),
        EvolveType.Revert => master.GetRecipe3(),
        _ => [],
    };

    // ---- the limits of a unit -----------------------------------------------------------------------------------

    public bool IsLuckMax(ulong charaNo) => IsOwn(charaNo, (chara, master) => chara.luck >= Cap(rareLuckValues, master));
    public bool IsLevelMax(ulong charaNo) => IsOwn(charaNo, (chara, master) => chara.chara_level >= master.GetMaxLevel(chara));
    public bool IsAbilityMax(ulong charaNo) => IsOwn(charaNo, (chara, master) => master.isAbilityLevelMax(chara.ability_count));

    /// <summary>Whether the selected unit would reach its highest level even with one unit or material less.</summary>
    public bool isOverExp => selectCharaList.Exists(entry => GetMixExp(entry, 1) is > 0 and var spared && getMixAddExp >= ExpToTop(selectCharaData) + spared);

    /// <summary>Whether some of the selected plus points would be wasted on this unit.</summary>
    public bool IsOverPlusValue(ulong charaNo, out bool isOverS, out bool isOverA, out bool isOverD, out bool isOverSP)
    {
        isOverS = isOverA = isOverD = isOverSP = false;
        if (GetPlayerCharaData(charaNo) is not { } chara) return false;
        long s = chara.plus_s, a = chara.plus_a, d = chara.plus_d, sp = chara.plus_sp;
        foreach (var own in SelectedOwn)
        {
            s += own.plus_s;
            a += own.plus_a;
            d += own.plus_d;
            sp += own.plus_sp;
        }
        foreach (var entry in selectCharaList)
        {
            var food = GetMaster(entry.chara_id);
            s += food.dropPlus_s * entry.num;
            a += food.dropPlus_a * entry.num;
            d += food.dropPlus_d * entry.num;
            sp += food.dropPlus_sp * entry.num;
        }
        var master = GetMaster(chara.chara_id);
        isOverS = s > Cap(rarePlusSValues, master);
        isOverA = a > Cap(rarePlusAValues, master);
        isOverD = d > Cap(rarePlusDValues, master);
        isOverSP = sp > Cap(rarePlusSPValues, master);
        return isOverS || isOverA || isOverD || isOverSP;
    }

    public bool IsOverAbilityValue(ulong charaNo) => IsOwn(charaNo, (chara, master) =>
        chara.ability_count + GetAbilityLevelUpCount(master, selectMaterialCharaList) > master.abilityCount);

    public bool IsOverLuck(ulong charaNo) => IsOwn(charaNo, (chara, master) =>
    {
        long luck = chara.luck + SelectedOwn.Where(own => IsSameCharacter(GetMaster(own.chara_id), master)).Sum(own => own.luck);
        luck += SelectedMaterials.Sum(entry => playerParamInfo.m_luckUpItem.GetLuckUpItemValue(entry.chara_id) * entry.num);
        return luck > Cap(rareLuckValues, master);
    });

    // ---- abilities ----------------------------------------------------------------------------------------------

    public List<uint> GetEvolutionAbilityTree(Unit master) => rm.evoAbilityTree.Find(master.id);

    public bool IsAbilityLevelUp(List<uint> line, CharaMaterialData material, uint albumId)
    {
        if (line.Contains(material.chara_id)) return true;
        return albumId != 0 && GetMaster(material.chara_id) is { id: not 0 } food && food.IsAbilityUpUnit(albumId);
    }

    public uint GetAbilityLevelUpCount(Unit master, List<CharaMaterialData> materials)
    {
        var line = GetEvolutionAbilityTree(master);
        return (uint)materials.Where(material => IsAbilityLevelUp(line, material, master.albumId)).Sum(material => material.num);
    }

    private IEnumerable<SelectUICharaData> SelectedMaterials => selectCharaList.Where(entry => entry.chara_no == 0);

    private static bool IsSameCharacter(Unit one, Unit other) => one.sameId == other.sameId && one.langId2 == other.langId2;

    private bool IsOwn(ulong charaNo, Func<CharaData, Unit, bool> test) => GetPlayerCharaData(charaNo) is { } chara && test(chara, GetMaster(chara.chara_id));

    /// <summary>A rarity that isn't in the table has no limit.</summary>
    private static uint Cap(Dictionary<int, uint> caps, Unit master) => caps.GetValueOrDefault(master.rare, uint.MaxValue);
}

[Offered]
public partial class ExternalData
{
    public int getCharaLuckMax => (int)cLuckMaxValue;
    public bool IsPlusSMax(ulong charaNo) => IsOwn(charaNo, (chara, master) => chara.plus_s >= Cap(rarePlusSValues, master));
    public bool IsPlusAMax(ulong charaNo) => IsOwn(charaNo, (chara, master) => chara.plus_a >= Cap(rarePlusAValues, master));
    public bool IsPlusDMax(ulong charaNo) => IsOwn(charaNo, (chara, master) => chara.plus_d >= Cap(rarePlusDValues, master));
    public bool IsPlusSPMax(ulong charaNo) => IsOwn(charaNo, (chara, master) => chara.plus_sp >= Cap(rarePlusSPValues, master));

    public bool IsAbilityLevelUp(Unit master, CharaMaterialData material) => IsAbilityLevelUp(GetEvolutionAbilityTree(master), material, master.albumId);
}
