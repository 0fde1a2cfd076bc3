using System.Collections;
using static TransitMode;

/// <summary>The first scene. It asks new players for their country and language, and loads what the game needs at the start.</summary>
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
        while (!SceneManager.isInitializePreCommon || !PreCommonManager.instance.pageManager.isReady) yield return null; // each boot has its own page manager
        SetDeviceLanguageData();
        SetDefaultLanguageData();
        while (lockedFolder != null) yield return TellAboutFolder();
        pages.AddPage(new PageBootSplashImage(this, rootPageBootSplashImage));
        pages.AddPage(new PageBootTop(this, rootPageBootTop));
        pages.AddPage(new PageBootDownload(this, rootPageBootDownload));
        pages.AddPage(new PlainPage(this, rootPageStorage, Boot_Storage));
        pages.AddPage(new PageSelectCountry(this, rootPageSelectCountry));
        pages.AddPage(new PageSelectServer(this, rootPageSelectServer));
        pages.AddPage(new PageSelectLanguage(this, rootPageSelectLanguage));
        pages.AddPage(new PageSelectConfirm(this, rootPageSelectConfirm));
        pages.AddPage(new PlainPage(this, null, Boot_Retry, static () => sm.Go(Boot_Top))); // after an error
        dataPageBootSplashImage.CreateSplashImageList(() => sm.Go(Boot_Top));
        TransitPage(CheckStartTransitMode(Boot_SplashImage, ed.transitParam));
        isReady = true;
        UpdatePages(); // hides the inactive pages now: nothing covers this scene, so they would be visible for a moment
    }

    /// <summary>A folder that the game needs but can't write to. Null if there is none.</summary>
    public static string lockedFolder => new[] { Folders.data, FileUtility.AssetBundle.CachePath, Folders.players }
        .FirstOrDefault(static folder => (folder != Folders.players || NetworkManager.isServerWithin) && !Folders.IsWritable(folder));

    /// <summary>Shows the error, and ends when the player presses the button to try again.</summary>
    private static IEnumerator TellAboutFolder()
    {
        bool isTried = false;
        PreCommonManager.instance.OpenNetwokError(0, () => isTried = true);
        while (!isTried) yield return null;
        PreCommonManager.instance.CloseNetwokError();
        yield return new WaitSeconds(0.5f); // so that the player sees the page close
    }

    /// <summary>Presets the device's language and country for new players, if the game supports them.</summary>
    public void SetDeviceLanguageData()
    {
        if (SystemConfig.isJapanRom || ed.userInfo.IsSelectCountry()) return;
        ed.userInfo.language = (int)(rm.GetLanguageConfigData(Services.device.language) is { isUse: true } own
            ? Enum.Parse<LanguageStringParams.LANGUAGE>(own.code) : LanguageStringParams.LANGUAGE.en);
        if (rm.GetCountryData(Services.device.country) is { isUse: true } country) ed.userInfo.country_code = country.code;
    }

    /// <summary>The boot uses the texts that are shipped with the program, because no others have been loaded yet.</summary>
    public void SetDefaultLanguageData()
    {
        if (SystemConfig.isJapanRom) return;
        rm.LoadDefaultLanguageData((LanguageStringParams.LANGUAGE)ed.userInfo.language);
        Bundle.language = ed.languageName;
        foreach (var label in GetAllBelow<UILabel>(alsoInactive: true))
            if (!string.IsNullOrEmpty(label.languageID) && ed.GetLanguageData(label.languageID) is { Length: > 0 } text) label.ChangeLanguageString(text);
    }

    /// <summary>Removes the overlays and opens the next page.</summary>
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
            // An overlay that is still being destroyed would lock the next page and never unlock it.
            if (isLed || !isOn || ProjectManager.isInstance && CommonManager.isInstance) return;
            isLed = true;
            if (ed.userInfo.IsSelectCountry()) sm.Go(Boot_Connecting);
            else bm.TransitCountry();
        }
    }
}
