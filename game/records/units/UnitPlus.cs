/// <summary>A unit in the lists of editors: whether it is enabled, and the values that editors can change.</summary>
[Offered]
public class UnitPlus
{
    public bool enable, isDebug;
    public Unit unit;
    public int cardId, exlimitMax, appendTrendPoint, evoId, evo2Id, degId;

    public UnitPlus() { }

    public UnitPlus(Unit unit, bool isDebug) => SetData(unit, isDebug);

    /// <summary>Copies everything except the unit from the other entry.</summary>
    public UnitPlus(Unit unit, UnitPlus up)
    {
        (this.unit, enable, isDebug) = (unit, up.enable, up.isDebug);
        (cardId, exlimitMax, appendTrendPoint, evoId, evo2Id, degId) = (up.cardId, up.exlimitMax, up.appendTrendPoint, up.evoId, up.evo2Id, up.degId);
    }

    public void SetData(Unit unit, bool isDebug)
    {
        (enable, this.isDebug, this.unit) = (unit.enabled, isDebug, unit);
        (cardId, exlimitMax, appendTrendPoint) = (unit.cardImageId, unit.exLimitMax, unit.appendTrendPoint);
        (evoId, evo2Id, degId) = ((int)unit.evoId, (int)unit.evo2Id, (int)unit.degId);
    }

    /// <summary>Takes the other entry's unit with its present values, but keeps whether that entry is enabled, and its trend points.</summary>
    public void SetData(UnitPlus up, bool isDebug)
    {
        SetData(up.unit, isDebug);
        (enable, appendTrendPoint) = (up.enable, up.appendTrendPoint);
    }

    public UnitPlus Clone() => new(unit.Clone(), this);

    public static List<UnitPlus> CopyUnits(List<Unit> units) => units.ConvertAll(static unit => new UnitPlus(unit.Clone(), false));

    public static List<UnitPlus> CopyUnits(List<UnitPlus> units) => units.ConvertAll(static unit => unit.Clone());

    /// <param name="type">The column to sort by. Equal values are sorted by id.</param>
    public sealed class Comparer(string type, bool ascent) : IComparer<UnitPlus>
    {
        public int Compare(UnitPlus a, UnitPlus b)
        {
            int difference = KeyOf(a) - KeyOf(b);
            if (difference == 0) difference = (int)(a.unit.id - b.unit.id);
            return ascent ? difference : -difference;
        }

        private int KeyOf(UnitPlus row) => type switch
        {
            "id" => (int)row.unit.id,
            "isDebug" => row.isDebug ? 1 : 0,
            "trendPoint" => row.unit.trendPoint,
            nameof(cardId) => row.cardId,
            nameof(exlimitMax) => row.exlimitMax,
            nameof(appendTrendPoint) => row.appendTrendPoint,
            nameof(evoId) => row.evoId,
            nameof(evo2Id) => row.evo2Id,
            nameof(degId) => row.degId,
            _ => row.enable ? 1 : 0,
        };
    }
}

/// <summary>The units of the local edition, and those of the global edition.</summary>
[Offered]
public class UnitPlusList
{
    public List<UnitPlus> unitsLocal = [], unitsGlobal = [];

    public List<UnitPlus> CloneLocal() => UnitPlus.CopyUnits(unitsLocal);
    public List<UnitPlus> CloneGlobal() => UnitPlus.CopyUnits(unitsGlobal);
    public UnitPlus CloneLocal(int index) => unitsLocal[index].Clone();
    public UnitPlus CloneGlobal(int index) => unitsGlobal[index].Clone();
    public UnitPlusList Clone() => (UnitPlusList)MemberwiseClone();
}
