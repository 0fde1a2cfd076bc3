public partial class UIManager
{
    /// <summary>Updates the unit menu, which only offers bonus units while there are any. Set while the menu is open.</summary>
    public Action ResetUnitMenuScroll;

    private static IEnumerable<ExternalData.TokkouCharaWithStage> ShownBonusUnits =>
        ed.GetTokkouStageInChara().Where(static unit => ed.IsFormToShow(unit.unit));

    /// <summary>Opens the list of all current bonus units.</summary>
    public void ReopenTokkouCharaListWithStage()
    {
        ed.tokkouStageInChara = [.. ShownBonusUnits
            .Order(new ExternalData.TokkouCharaWithStage.LatestLimitSorter())
            .ThenBy(static unit => unit, new ExternalData.TokkouCharaWithStage.CharaIDSorter())];
        if (ed.tokkouStageInChara.Count > 0) cm.OpenTokkouCharaListWithStage(true);
        else cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NotExistTokkouChara, close =>
        {
            close();
            ResetUnitMenuScroll?.Invoke();
        });
    }

    /// <summary>Downloads the banners of events, then opens a window that shows them.</summary>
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
