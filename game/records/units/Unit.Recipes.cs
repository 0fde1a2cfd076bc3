using Net;
using static GameConfig;

/// <summary>The materials for a unit's evolution, its last form, the return to an earlier form, and its limit breaks.</summary>
public partial class Unit
{
    public bool IsEvoEnabled() => evoId != 0 && sozaiId0 != 0;

    public bool IsEvo2Enabled() => evo2Id != 0 && sozai2Id0 != 0;

    public bool IsDegEnabled() => degId != 0 && sozai3Id0 != 0;

    public bool IsEvoMixEnabled() => IsEvoEnabled();

    public bool IsEvo2MixEnabled() => IsEvo2Enabled();

    public bool IsDegMixEnabled() => IsDegEnabled();

    public uint[] GetRecipe() => [sozaiId0, sozaiId1, sozaiId2, sozaiId3, sozaiId4];

    public uint[] GetRecipe2() => [sozai2Id0, sozai2Id1, sozai2Id2, sozai2Id3, sozai2Id4];

    public uint[] GetRecipe3() => [sozai3Id0, sozai3Id1, sozai3Id2, sozai3Id3, sozai3Id4];

    public uint[] GetExLimitRecipe(CharaData chara) => GetParamData(chara).GetRecipes();

    public uint GetSozaiId(int no) => GetRecipe().ElementAtOrDefault(no);

    public uint GetSozai2Id(int no) => GetRecipe2().ElementAtOrDefault(no);

    public uint GetSozai3Id(int no) => GetRecipe3().ElementAtOrDefault(no);

    /// <summary>Returns the material at an index, or the first one if the index is invalid.</summary>
    public uint GetSozaiUnitId(int index) => GetSozaiId(PlaceOf(index));

    public uint GetSozai2UnitId(int index) => GetSozai2Id(PlaceOf(index));

    public uint GetSozai3UnitId(int index) => GetSozai3Id(PlaceOf(index));

    public void SetSozai3Id(int no, uint id)
    {
        switch (no)
        {
            case 0: sozai3Id0 = id; break;
            case 1: sozai3Id1 = id; break;
            case 2: sozai3Id2 = id; break;
            case 3: sozai3Id3 = id; break;
            case 4: sozai3Id4 = id; break;
        }
    }

    public uint GetExLimitSozaiUnitId(CharaData chara, int index) => GetParamData(chara).GetSozai(index);

    /// <summary>Returns the ways in which the unit can change its form. A limit break is always the only one.</summary>
    public List<EvolveType> GetEvoSetList(EvolveType evolveType)
    {
        if (evolveType == EvolveType.Exlimit) return [EvolveType.Exlimit];
        var ways = new List<EvolveType>();
        if (IsEvoEnabled()) ways.Add(EvolveType.Evolve);
        if (IsEvo2Enabled()) ways.Add(EvolveType.Glimmax);
        if (IsDegEnabled()) ways.Add(EvolveType.Revert);
        return ways;
    }

    private static int PlaceOf(int index) => index is >= 0 and <= 4 ? index : 0;
}
