public partial class UIManager
{
    /// <summary>Shows all bonus units as they are now.</summary>
    public void ReopenTokkouCharaListWithStage()
    {
        ed.tokkouStageInChara = [.. ed.GetTokkouStageInChara().OrderBy(static unit => unit.GetLatestLimitTokkokuTime()).ThenByDescending(static unit => unit.unit.id)];
        if (ed.tokkouStageInChara.Count > 0) cm.OpenTokkouCharaListWithStage(true);
        else cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NotExistTokkouChara, static close => close());
    }
}
