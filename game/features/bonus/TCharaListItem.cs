/// <summary>A bonus unit, with its portrait, its names and its gains.</summary>
public sealed class TCharaListItem : LanguageUtil
{
    public UnitIconBase icon;
    public UILabel firstName, secondName, notHavingLabel;
    public TokkouIconCreater tokkouIconCreater;

    /// <param name="isMissingTold">Whether units that the player doesn't have are grey, with a note.</param>
    public void SetItem(Unit unit, bool[] isValid, bool isMissingTold)
    {
        icon.EditUnitData(unit.id);
        bool isMissing = isMissingTold && unit.IsBattleUnit() && !ed.HasAnyForm(unit.id);
        icon.SetDisableColor(isMissing);
        notHavingLabel.sceneObject.SetActive(isMissing);
        firstName.text = ed.GetLanguageData(unit.langId);
        secondName.text = ed.GetLanguageData(unit.langId2);
        tokkouIconCreater.SetIcon(isValid);
    }

    /// <summary>For callers that only know the unit's id.</summary>
    [Offered]
    public void SetItem(uint charaId, bool[] isValid) => SetItem(ed.GetUnit(charaId, GameConfig.BattleMode.Normal), isValid, false);
}
