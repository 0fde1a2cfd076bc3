/// <summary>The icons that take part in a drag. Their screens give them numbers as names, and equal numbers stand for the same icon.</summary>
public partial class ExternalData
{
    private List<UnitIconBase> _unitIconBases = [];

    public List<UnitIconBase> GetSelectUnitIconBases() => _unitIconBases;

    public bool IsExsistSelectUnitIconBase(UnitIconBase icon) =>
        icon != null && int.TryParse(icon.name, out int number) &&
        _unitIconBases.Exists(other => other != null && int.TryParse(other.name, out int known) && known == number);

    public bool IsDragPosition(UnitIconBase icon) => IsExsistSelectUnitIconBase(icon);

    public void AddSelectUnitIconBases(UnitIconBase icon)
    {
        if (!IsExsistSelectUnitIconBase(icon)) _unitIconBases.Add(icon);
    }

    [Offered]
    public void RemoveSelectUnitIconBases(UnitIconBase icon)
    {
        if (IsExsistSelectUnitIconBase(icon)) _unitIconBases.RemoveAll(other => other != null && other.charaNo == icon.charaNo);
    }

    public void ClearSelectUnitIconBases() => _unitIconBases.Clear();

    public void ClearLastSelectUnitIconBase()
    {
        if (_unitIconBases.Count > 0) _unitIconBases.RemoveAt(_unitIconBases.Count - 1);
    }

    public bool isLocationMovePositionUnitIconBase => _unitIconBases.Exists(IsExsistSelectUnitIconBase);

    // ---- the list of selected units, by their icons -------------------------------------------------------------

    public void AddSelectCharaData(UnitIconBase icon, int location_id) => AddSelectCharaData(icon.id, icon.charaType, icon.charaNo, location_id);

    public void RemoveSelectChara(UnitIconBase icon) => RemoveSelectChara(icon.id, icon.charaNo);

    [Offered]
    public void SubSelectCharaData(UnitIconBase icon) => SubSelectCharaData(icon.id, icon.charaNo);

    public bool IsExistSelectChara(UnitIconBase icon) => IsExistSelectChara(icon.id, icon.charaNo);
}
