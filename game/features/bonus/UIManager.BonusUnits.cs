public partial class UIManager
{
    /// <summary>Builds the scouts' menu anew, which offers bonus units only while there are some. Stored when one of its rows is tapped.</summary>
    public Action ResetUnitMenuScroll;

    private static IEnumerable<ExternalData.TokkouCharaWithStage> ShownBonusUnits =>
        ed.GetTokkouStageInChara().Where(static unit => ed.IsFormToShow(unit.unit));

    /// <summary>Shows all bonus units as they are now.</summary>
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
