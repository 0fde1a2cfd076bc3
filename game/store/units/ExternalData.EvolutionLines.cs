using static GameConfig;

/// <summary>What a unit can still become.</summary>
public partial class ExternalData
{
    /// <summary>The last form that a unit can grow into; 0 for one that has no further form.</summary>
    public uint GetMaxEvoId(uint unitId)
    {
        uint last = 0;
        var met = new HashSet<uint>();
        for (var next = GetMaster(unitId).evoId; next != 0 && met.Add(next); next = GetMaster(next).evoId) last = next;
        return last;
    }

    /// <summary>The highest rarity in the unit's line. A material without a line counts as its last form.</summary>
    public int GetMaxEvoRareValue(uint unitId)
    {
        var line = rm.evoAbilityTree.Find(unitId);
        if (line.Count > 0) return line.Max(id => GetMaster(id).rare);
        var unit = GetMaster(unitId);
        var last = unit.IsBattleUnit() ? 0 : GetMaxEvoId(unitId);
        return last == 0 ? unit.rare : GetMaster(last).rare;
    }

    private List<uint> FormsOf(uint unitId) => rm.evoAbilityTree.Find(unitId) is { Count: > 0 } line ? line : [unitId];

    /// <summary>Whether the player has the unit in any of its forms.</summary>
    public bool HasAnyForm(uint unitId) => FormsOf(unitId).Exists(IsExsistCharaData);

    /// <summary>In which form lists show a unit that they name in all: the player's own, or the first.</summary>
    public bool IsFormToShow(Unit unit)
    {
        var forms = FormsOf(unit.id);
        uint own = forms.FindLast(IsExsistCharaData);
        return unit.id == (own == 0 ? forms[0] : own);
    }

    /// <summary>Whether some form of the unit can break its limit.</summary>
    public bool IsExLimitTarget(Unit unit) => rm.evoAbilityTree.Find(unit.id).Exists(id => GetMaster(id).IsExLimitEnabled());

    private Unit GetMaster(uint unitId) => GetUnit(unitId, BattleMode.Normal);
}
