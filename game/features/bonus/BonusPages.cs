using Net;
using static GameConfig;
using static SceneList;
using static TransitMode;

/// <summary>Windows over the news, which are opened by links: the stages where a unit has a bonus, and the phantoms in the arena.</summary>
internal static class BonusPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(None)
        {
            pages =
            [
                new(Common_NewsTokkouCharaStage) { enter = ShowStages },
                new(Common_NewsPhantomInfoWindow) { enter = ShowPhantoms },
                new(Common_ClosePhantonInfoWindow) { enter = static _ => BackToNews() },
            ],
        },
    ];

    private static ExternalData ed => ExternalData.instance;
    private static CommonManager cm => CommonManager.instance;

    private static void ShowStages(TransitParam link)
    {
        if (ed.GetTokkouStageInChara((int)link.data).FirstOrDefault() is { } bonus)
        {
            UIManager.instance.LoadTokkouStageBanner(() => cm.OpenNewsTokkouCharaStage(bonus));
            return;
        }
        bool isForLeague = !ed.isCompleteBeginnerAchievement && ed.IsExistTokkouInLeague(link.data);
        cm.OpenConfirmDialog(isForLeague ? CommonManager.ConfirmDialogType.InvalidTokkouCompleteBeginnerAchievement : CommonManager.ConfirmDialogType.ExpiredTokkou, static close =>
        {
            close();
            BackToNews();
        });
    }

    private static void ShowPhantoms(TransitParam link)
    {
        if (NetworkManager.instance.pvpTopData != null) Open();
        else NetworkManager.instance.PvPTop(static answer =>
        {
            if (NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code)) Open();
        });

        static void Open()
        {
            if (ed.IsPvPPhantom()) ed.OpenPhantomInfoDialog(ed.GetComingPhantoms(), true);
            else cm.OpenNotice("", ed.GetLanguageData("arena_phantoms_rest"), ed.GetLanguageData("common_name_372"), static close => close());
        }
    }

    /// <summary>Shows the news page again, which was hidden when its link was opened.</summary>
    public static void BackToNews()
    {
        if (WebviewPageManager.instance is var web && web != null) web.OnRedrawWebview();
    }
}
