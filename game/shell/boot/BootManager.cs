using System.Collections;
using static TransitMode;

/// <summary>The first scene. It asks a new player where he is and what he speaks, and gathers what the game begins with.</summary>
public partial class BootManager : ManagerPageBase
{
    public Transform rootPageBootSplashImage, rootPageBootTop, rootPageBootDownload, rootPageStorage;
    public Transform rootPageSelectCountry, rootPageSelectServer, rootPageSelectLanguage, rootPageSelectConfirm;

    public DataPageBootSplashImage dataPageBootSplashImage;
    public DataPageBootDownload dataPageBootDownload;
    public DataPageSelectCountry dataPageSelectCountry;
    public DataPageSelectServer dataPageSelectServer;
    public DataPageSelectLanguage dataPageSelectLanguage;
    public DataPageSelectConfirm dataPageSelectConfirm;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneBoot);
    }

    protected override IEnumerator OnStartRoutine()
    {
        if (!PreCommonManager.isInstance) ProjectManager.Create().CreatePreCommonManager();
        while (!SceneManager.isInitializePreCommon || !PreCommonManager.instance.pageManager.isReady) yield return null; // each run has its own
        SetDeviceLanguageData();
        SetDefaultLanguageData();
        while (lockedFolder != null) yield return TellAboutFolder();
        pages.AddPage(new PageBootSplashImage(this, rootPageBootSplashImage));
        pages.AddPage(new PageBootTop(this, rootPageBootTop));
        pages.AddPage(new PageBootDownload(this, rootPageBootDownload));
        pages.AddPage(new PageStorage(this, rootPageStorage));
        pages.AddPage(new PageSelectCountry(this, rootPageSelectCountry));
        pages.AddPage(new PageSelectServer(this, rootPageSelectServer));
        pages.AddPage(new PageSelectLanguage(this, rootPageSelectLanguage));
        pages.AddPage(new PageSelectConfirm(this, rootPageSelectConfirm));
        pages.AddPage(new PageBootRetry(this, null));
        dataPageBootSplashImage.CreateSplashImageList(() => sm.Go(Boot_Top));
        TransitPage(CheckStartTransitMode(Boot_SplashImage, ed.transitParam));
        isReady = true;
        UpdatePages(); // nothing covers this scene: pages that are off must not be seen for a moment
    }

    /// <summary>One in which nothing can be written, of those without which the game doesn't go on.</summary>
    public static string lockedFolder => new[] { Folders.data, FileUtility.AssetBundle.CachePath, Folders.players }
        .FirstOrDefault(static folder => (folder != Folders.players || NetworkManager.isServerWithin) && !Folders.IsWritable(folder));

    /// <summary>Ends when the player has tried again.</summary>
    private static IEnumerator TellAboutFolder()
    {
        bool isTried = false;
        PreCommonManager.instance.OpenNetwokError(0, () => isTried = true);
        while (!isTried) yield return null;
        PreCommonManager.instance.CloseNetwokError();
        yield return new WaitSeconds(0.5f); // so that one sees it
    }

    /// <summary>A new player is spoken to in the device's language, as far as the game knows it, and finds his country chosen.</summary>
    public void SetDeviceLanguageData()
    {
        if (SystemConfig.isJapanRom || ed.userInfo.IsSelectCountry()) return;
        ed.userInfo.language = (int)(rm.GetLanguageConfigData(Services.device.language) is { isUse: true } own
            ? Enum.Parse<LanguageStringParams.LANGUAGE>(own.code) : LanguageStringParams.LANGUAGE.en);
        if (rm.GetCountryData(Services.device.country) is { isUse: true } country) ed.userInfo.country_code = country.code;
    }

    /// <summary>The boot speaks the player's language with the texts that the program brings: others haven't come yet.</summary>
    public void SetDefaultLanguageData()
    {
        if (SystemConfig.isJapanRom) return;
        rm.LoadDefaultLanguageData((LanguageStringParams.LANGUAGE)ed.userInfo.language);
        Bundle.language = ed.languageName;
        foreach (var label in GetAllBelow<UILabel>(alsoInactive: true))
            if (!string.IsNullOrEmpty(label.languageID) && ed.GetLanguageData(label.languageID) is { Length: > 0 } text) label.ChangeLanguageString(text);
    }

    /// <summary>Ends what lay over the scenes, and leads on.</summary>
    public sealed class PageBootTop(BootManager mpb, Transform root) : PageBase(mpb, root)
    {
        private bool isLed;

        public override bool isOnTransitMode(TransitMode mode) => mode == Boot_Top;

        public override void Start()
        {
            base.Start();
            isLed = false;
            ed.userInfo.ResetJapanCountrySetting();
            ed.ResetLanguageFont();
            if (ProjectManager.isInstance) ProjectManager.instance.DestroyManagers();
        }

        public override void Update()
        {
            base.Update();
            // An overlay that is about to end would lock the next page, and never open it again.
            if (isLed || !isOn || ProjectManager.isInstance && CommonManager.isInstance) return;
            isLed = true;
            if (ed.userInfo.IsSelectCountry()) sm.Go(Boot_Connecting);
            else bm.TransitCountry();
        }
    }

    public sealed class PageStorage(BootManager mpb, Transform root) : PageBase(mpb, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Boot_Storage;
    }

    /// <summary>Where the game begins anew after a failure.</summary>
    public sealed class PageBootRetry(BootManager mpb, Transform root) : PageBase(mpb, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Boot_Retry;

        public override void Start()
        {
            base.Start();
            sm.Go(Boot_Top);
        }
    }
}
