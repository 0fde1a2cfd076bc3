using System.Collections;
using AudioCategory = CriAudioManager.AudioCategory;
using static TransitMode;

/// <summary>The title page, which starts the game, and the agreements that are needed before.</summary>
public partial class TitleManager : ManagerPageBase
{
    /// <summary>The volume of the music while a voice calls the game's name.</summary>
    private const float MusicBelowCall = 0.15f;

    public Transform rootPageTitle, rootPageAgreementCheck;
    public UILabel VersionId, playerId;
    public SceneObject playerLabel, allCacheButton, deleteCacheButton, userTransferButton;

    private bool isLeaving;

    /// <summary>
    /// Whether the title has been open since an earlier day. The tables of that day lack events that have begun since. Without a server, there are none.
    /// </summary>
    private static bool isOfAnotherDay => !ed.IsLocalPlayMode
        && ExternalData.nm.startUpData is { date: var loaded } && loaded != default && loaded.Date != TimeUtility.GetNow().Date;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneTitle);
        CreateBanners();
        ed.ResetBeginnerPopupState();
        WebViewManager.instance.isLoadGDPR = false;
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageTitle(this, rootPageTitle));
        pages.AddPage(new PageAgreementCheck(this, rootPageAgreementCheck));
        pages.AddPage(new PageText(this, Title_StartAgreementConfirm, ed.GetAgreementData));
        pages.AddPage(new PageText(this, Title_StartPrivacyPolicyConfirm, ed.GetPrivacyPolicyData));
        pages.AddPage(new PageText(this, Title_StartAgreementJewelConfirm, ed.GetCurrencyData));
        pages.AddPage(new PageClearCacheConfirm(this));
        pages.AddPage(new PageClearCaching(this, rootPageClearCaching));
        pages.AddPage(new PageDownloadAllCacheConfirm(this));
        pages.AddPage(new PageDownloadedAllCache(this));
        pages.AddPage(new PageDownloadCompleted(this));
        pages.AddPage(new PageInheritSelect(this));
        pages.AddPage(new PageInheritConfirm(this));
        pages.AddPage(new PageTitleInheritTop(this, rootPageTitleInheritTop));
        pages.AddPage(new PageInputSecretCode(this, rootPageInputSecretCode));
        pages.AddPage(pageGDPRAgreementConfirm = new PageGDPRAgreementConfirm(this, rootPageGDPRAgreementConfirm));
        pages.AddPage(pageTitleWebview = new PageTitleWebview(this, rootPageTitleWebview));
        OpenScene(Title_Title);
    }

    private sealed class PageTitle(TitleManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Title_Title or (>= Title_ClearCacheConfirm and <= Title_DownloadCompleted and not Title_InheritTop);

        public override void Start()
        {
            base.Start();
            manager.VersionId.text = NetworkManager.appVersion;
            ShowUserId();
            manager.quality.SetActive(DebugAPIButton.isWanted);
            manager.ShowFrameRate(ScreenUtility.targetFrameRate);
            manager.AskForNotifications();
            bool isOnline = !ed.IsLocalPlayMode;
            manager.allCacheButton.SetActive(isOnline && ed.getPublicId != 0 && !ed.IsInAppFirstBattle);
            manager.deleteCacheButton.SetActive(isOnline);
            manager.userTransferButton.SetActive(isOnline);
        }

        public override void Update()
        {
            base.Update();
            if (isOn) manager.UpdateNotifications();
        }

        private void ShowUserId()
        {
            ulong known = ed.getPublicId;
            manager.playerLabel.SetActive(known != 0);
            manager.playerId.sceneObject.SetActive(known != 0);
            manager.playerId.text = $"{known:D}";
        }
    }

    public void OnClickNextPage()
    {
        if (isLeaving) return;
        if (isOfAnotherDay)
        {
            cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NextDay, static close =>
            {
                close();
                sm.Go(Boot_Top);
            });
        }
        else if (ed.userInfo.isAgreeEula(ed.playerParamInfo.ruleVersion) && !ed.IsLocalPlayMode)
        {
            Play(SE_Type.SE_SELECT);
            TransitPage(Title_AgreementCheck);
        }
        else // without a sound, since a voice follows
        {
            ed.isAllCache = false;
            NextPage();
        }
    }

    /// <summary>The voice continues while the next scene loads.</summary>
    private void NextPage()
    {
        isLeaving = true;
        var sounds = CriAudioManager.instance;
        if (ed.getVoiceVolume > 0) sounds.SetVolume(AudioCategory.BGM, MusicBelowCall * ed.getBgmVolume);
        PlayVoice(ed.GetTitleCallData(), () => sounds.SetVolume(AudioCategory.BGM, ed.getBgmVolume));
        sm.Go(Connect_Connecting);
    }
}
