using Net;
using static GameConfig;
using static SceneList;
using static TransitMode;

/// <summary>Where the links of banners, news, explanations and tasks lead. Some pages want a choice first, ask the server, or have an entrance of their own.</summary>
public partial class UIManager
{
    /// <summary>Follows a link into the game.</summary>
    public void LoadSceneFromString(string link)
    {
        if (TransitParam.GetSceneJumpParam(link) is { } target && !IsCostOver(target)) LoadSceneFromTransitParam(target);
    }

    public void LoadSceneFromTransitParam(TransitParam target)
    {
        var page = (TransitMode)target.to;
        switch (page)
        {
            case Common_NewsTokkouCharaStage: ShowBonusStages(target.data); break;
            case Common_NewsPhantomInfoWindow: ShowPhantoms(); break;
            case Common_ClosePhantonInfoWindow: BackToWebPage(); break;
            case Title_UnitAlbum_Detail_Status or UnitDetail_Status or UnitDetail_StatusPageJump: ShowUnit(target); break;
            case >= Title_SkillViewer_PageSkillView and <= Title_SkillViewer_PageLSkillView or >= SkillViewer_PageSkillView and <= SkillViewer_PageLSkillView:
                if (target.data == 0) break;
                (ed.skillViewerUnitData, ed.skillViewerMode) = (ed.GetUnit(target.data, BattleMode.Normal), page);
                Load(target);
                break;
            case Unit_MixSelect:
                ed.ClearAllSelectCharaData();
                Load(target);
                break;
            case Gasha_Top or TicketGasha_Top:
                ed.AddGashaTartgetId = (int)target.data;
                ed.SetGashaTartgetIdList = target.stepups;
                Load(target);
                break;
            case Shop_TavolenTop: OnClickSelectShopMenu(ShopMenuType.TavolenShop); break;
            case Shop_TrialCoinTop: OnClickSelectShopMenu(ShopMenuType.TrialCoinShop); break;
            case Shop_LeagueCoinTop: OnClickSelectShopMenu(ShopMenuType.LeagueCoinShop); break;
            case >= Shop_LimitedCoinFirst and <= Shop_LimitedCoinTen and not Shop_LimitedCoinConfirm:
                nm.JewelShopLimitedList(answer => LoadIf(NetworkManager.IsJewelShopResponseOk((StatusCode)answer.status_code), target));
                break;
            case Arena_Top: OnClickArena(); break;
            case Tower_Top: OnClickTower(); break;
            case League_Top: OnClickLeague(); break;
            case Achievements_PageTopMenu when TutorialManager.isInstance: tm.tpm.OpenAchievementTopPage(null); break;
            case Achievements_PageListNotAchieved:
                ed.achieveCategory = (int)target.data;
                nm.AchievementList(answer => LoadIf(NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code), target));
                break;
            case Achievements_BeginnerAchievement or Achievements_AchievementConfirm: break; // windows of their scene
            default:
                if (target.data != 0 && StageKind.ListedOn(page) is { } kind && kind.missions == page) OpenStages(kind.category, (int)target.data);
                else Load(target);
                break;
        }
    }

    private static void Load(TransitParam target) => sm.LoadScene(target, false, false);

    private static void LoadIf(bool isThere, TransitParam target)
    {
        if (isThere) Load(target);
    }

    /// <summary>As it is when it has learned everything.</summary>
    private static void ShowUnit(TransitParam target)
    {
        var unit = ed.GetUnit(target.data, BattleMode.Normal);
        ed.SetSelectCharaData(new CharaData { chara_id = unit.id, exlimit_count = (byte)unit.exLimitMax, chara_level = (uint)unit.GetMaxLevel((int)unit.exLimitMax) });
        ed.paramMode = (BattleMode)target.mode;
        Go(SceneUnitDetail, (TransitMode)target.to);
    }

    // ---- windows over the news ----------------------------------------------------------------------------------

    /// <summary>Where a unit is worth more just now.</summary>
    private static void ShowBonusStages(uint unit)
    {
        if (ed.GetTokkouStageInChara((int)unit).FirstOrDefault() is { } bonus)
        {
            sm.SetTransitMaskCollider(true);
            SystemOnDemand.instance.DownloadBanner(() =>
            {
                sm.SetTransitMaskCollider(false);
                cm.OpenNewsTokkouCharaStage(bonus);
            }, [BannerType.EventMission]);
            return;
        }
        bool isForLeague = !ed.isCompleteBeginnerAchievement && ed.IsExistTokkouInLeague(unit);
        cm.OpenConfirmDialog(isForLeague ? CommonManager.ConfirmDialogType.InvalidTokkouCompleteBeginnerAchievement : CommonManager.ConfirmDialogType.ExpiredTokkou, static close =>
        {
            close();
            BackToWebPage();
        });
    }

    private static void ShowPhantoms()
    {
        if (nm.pvpTopData != null) Open();
        else nm.PvPTop(static answer =>
        {
            if (NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code)) Open();
        });

        static void Open() => ed.OpenPhantomInfoDialog(ed.PvPPhantomList, true);
    }

    private static void BackToWebPage()
    {
        if (WebviewPageManager.instance is var web && web != null) web.TransitPage(Webview_Webview_Redraw);
    }

    // ---- banners ------------------------------------------------------------------------------------------------

    /// <summary>Out to the browser, to a page of the game's site, or into the game.</summary>
    public void OnClickHomeBanner(BannerData banner)
    {
        if (banner == null) return;
        if (string.IsNullOrEmpty(banner.url)) LoadSceneFromString(banner.scene);
        else if (banner.url.StartsWith("http")) OpenBrowser(banner.url);
        else OpenWebPage(banner.url);
    }

    private static void OpenWebPage(string page)
    {
        var web = WebviewPageManager.instance;
        if (web == null) return;
        if (page.Contains("detail")) web.OpenCustumWebview(page);
        else if (page.Contains("webview/event")) web.OpenNewsEventWebview();
        else if (page.Contains("webview/news")) web.OpenNewsInfoWebview();
        else web.OpenCustumWebview(page);
    }
}
