public partial class UIManager
{
    /// <summary>Shows all bonus units as they are now.</summary>
    public void ReopenTokkouCharaListWithStage()
    {
        ed.tokkouStageInChara = [.. ed.GetTokkouStageInChara().Where(static unit => ed.IsFormToShow(unit.unit))
            .Order(new ExternalData.TokkouCharaWithStage.LatestLimitSorter())
            .ThenBy(static unit => unit, new ExternalData.TokkouCharaWithStage.CharaIDSorter())];
        if (ed.tokkouStageInChara.Count > 0) cm.OpenTokkouCharaListWithStage(true);
        else cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NotExistTokkouChara, static close => close());
    }

    /// <summary>Windows that show events open when the pictures of these have come.</summary>
    public void LoadTokkouStageBanner(Action open)
    {
        sm.SetTransitMaskCollider(true);
        SystemOnDemand.instance.DownloadBanner(() =>
        {
            sm.SetTransitMaskCollider(false);
            open();
        }, [GameConfig.BannerType.EventMission]);
    }
}
