/// <summary>One level range of a unit: its growth curves, and the materials of the limit break that ends it.</summary>
public class RangeUnitParamData
{
    public uint startLevel, endLevel;
    public ExponentParam exp = new(), hp = new(), atk = new(), def = new(), defPvP = new();
    public uint sozaiId0, sozaiId1, sozaiId2, sozaiId3, sozaiId4;
    /// <summary>The curves for the league.</summary>
    public ExponentParam l_hp = new(), l_atk = new(), l_def = new(), l_spe = new();

    public uint[] GetRecipes() => [sozaiId0, sozaiId1, sozaiId2, sozaiId3, sozaiId4];

    public uint GetSozai(int index) => GetRecipes().ElementAtOrDefault(index);

    public void Initialize()
    {
        foreach (var curve in new[] { exp, hp, atk, def, defPvP, l_hp, l_atk, l_def, l_spe }) curve.Initialize();
    }

    public RangeUnitParamData Clone()
    {
        var clone = (RangeUnitParamData)MemberwiseClone();
        clone.exp = exp.Clone();
        clone.hp = hp.Clone();
        clone.atk = atk.Clone();
        clone.def = def.Clone();
        clone.defPvP = defPvP.Clone();
        clone.l_hp = l_hp.Clone();
        clone.l_atk = l_atk.Clone();
        clone.l_def = l_def.Clone();
        clone.l_spe = l_spe.Clone();
        return clone;
    }
}

/// <summary>Level ranges that belong together.</summary>
public class RangeUnitParamDataList
{
    public uint id;
    public List<RangeUnitParamData> exLimitList = [];

    public RangeUnitParamDataList Clone() => new() { id = id, exLimitList = exLimitList.Select(range => range.Clone()).ToList() };
}
