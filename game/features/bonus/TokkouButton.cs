using static GameConfig;

/// <summary>Leads to the units that are worth more in the chosen stage. It is there as long as there are some.</summary>
public sealed class TokkouButton : LanguageUtil
{
    private Action notExistCallback;
    private Func<bool> pushConditions;

    /// <param name="notExistCallback">Runs once when the player learns that they are gone.</param>
    /// <param name="pushConditions">As long as it says false, a touch does nothing.</param>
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
