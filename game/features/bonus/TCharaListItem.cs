/// <summary>A bonus unit: its portrait, its names, and what it gains.</summary>
public sealed class TCharaListItem : LanguageUtil
{
    public UnitIconBase icon;
    public UILabel firstName, secondName;
    public TokkouIconCreater tokkouIconCreater;

    public void SetItem(Unit unit, bool[] isValid)
    {
        icon.EditUnitData(unit.id);
        firstName.text = ed.GetLanguageData(unit.langId);
        secondName.text = ed.GetLanguageData(unit.langId2);
        tokkouIconCreater.SetIcon(isValid);
    }
}
