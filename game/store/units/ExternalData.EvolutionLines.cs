using static GameConfig;

/// <summary>The forms that a unit can take.</summary>
public partial class ExternalData
{
    /// <summary>Returns the last form that a unit can reach. 0 if there is no further form.</summary>
    public uint GetMaxEvoId(uint unitId)
    {
        uint last = 0;
        var met = new HashSet<uint>();
        for (var next = GetMaster(unitId).evoId; next != 0 && met.Add(next); next = GetMaster(next).evoId) last = next;
        return last;
    }

    /// <summary>Returns the highest rarity among all forms of the unit. For materials that aren't in the table of forms, the last form counts.</summary>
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

    /// <summary>Whether this is the form that lists show of a unit: the player's own form, or else the first one.</summary>
    public bool IsFormToShow(Unit unit)
    {
        var forms = FormsOf(unit.id);
        uint own = forms.FindLast(IsExsistCharaData);
        return unit.id == (own == 0 ? forms[0] : own);
    }

    /// <summary>Whether any form of the unit can break its limit.</summary>
    public bool IsExLimitTarget(Unit unit) => rm.evoAbilityTree.Find(unit.id).Exists(id => GetMaster(id).IsExLimitEnabled());

    private Unit GetMaster(uint unitId) => GetUnit(unitId, BattleMode.Normal);
}
