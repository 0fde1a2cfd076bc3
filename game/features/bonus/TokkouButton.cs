using static GameConfig;

/// <summary>Opens the list of units that have a bonus in the selected stage. Hidden if there are none.</summary>
public sealed class TokkouButton : LanguageUtil
{
    private Action notExistCallback;
    private Func<bool> pushConditions;

    /// <param name="notExistCallback">Called once, when the player is told that there are no such units any more.</param>
    /// <param name="pushConditions">Taps are ignored while it returns false.</param>
    public void Init(StageCategory category, Action notExistCallback, Func<bool> pushConditions = null)
    {
        (this.notExistCallback, this.pushConditions) = (notExistCallback, pushConditions);
        sceneObject.SetActive(ed.IsExistTokkou(category));
    }

    public void OnClickTokkouButton()
    {
        if (pushConditions?.Invoke() == false) return;
        Play(SE_Type.SE_SELECT);
        ed.tokkouCharaInStage = [.. ed.GetTokkouCharaInStage().Where(static unit => ed.IsFormToShow(unit.unit)).OrderBy(static unit => unit.endDate)
            .ThenBy(static unit => unit, new ExternalData.CharaIdSorter())];
        if (ed.tokkouCharaInStage.Count > 0) CommonManager.instance.OpenTokkouCharaListWithDetail(true);
        else CommonManager.instance.OpenConfirmDialog(CommonManager.ConfirmDialogType.ExpiredTokkou, close =>
        {
            notExistCallback?.Invoke();
            notExistCallback = null;
            sceneObject.SetActive(false);
            close();
        });
    }
}
