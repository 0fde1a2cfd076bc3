using System.Collections;
using static TransitMode;

/// <summary>The first scene. It asks a new player where he is and what he speaks, and gathers what the game begins with.</summary>
public partial class BootManager : ManagerPageBase
{
    public Transform rootPageBootTop, rootPageSelectCountry, rootPageSelectLanguage, rootPageSelectConfirm, rootPageStorage;
    public ChoiceList countries, languages;
    public UILabel countryValue, serverValue, languageValue;

    private List<CountryListAsset.CountryAssetData> knownCountries;
    private List<LanguageListAsset.LanguageAssetData> knownLanguages;

    private sealed class Page(ManagerPageBase manager, Transform root, TransitMode own) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == own;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneBoot);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitialize) yield return null;
        ProjectManager.Create().DestroyManagers();
        pages.AddPage(new Page(this, rootPageBootTop, Boot_Top));
        pages.AddPage(new Page(this, rootPageSelectCountry, Boot_SelectCountry));
        pages.AddPage(new Page(this, rootPageSelectLanguage, Boot_SelectLanguage));
        pages.AddPage(new Page(this, rootPageSelectConfirm, Boot_SelectConfirm));
        pages.AddPage(new Page(this, rootPageStorage, Boot_Retry));
        isReady = true;
        if (ed.userInfo.is_select_country) Begin();
        else AskCountry();
    }

    // ---- the questions of a first start -------------------------------------------------------------------------

    private void AskCountry()
    {
        knownCountries = [.. rm.getCountryList.Values.OrderBy(static country => country.english)];
        knownLanguages = [.. rm.getLanguageList.Values];
        countries.Fill(knownCountries.Select(static country => country.english), Math.Max(0, knownCountries.FindIndex(static country => country.code == Services.device.country)));
        languages.Fill(knownLanguages.Select(static language => language.name), Math.Max(0, knownLanguages.FindIndex(static language => language.code == Services.device.language)));
        TransitPage(Boot_SelectCountry);
    }

    public void TransitLanguage() => TransitPage(Boot_SelectLanguage);

    public void SelectLanguageOK()
    {
        countryValue.text = knownCountries[countries.chosen].english;
        languageValue.text = knownLanguages[languages.chosen].name;
        serverValue.text = rm.GetRegionAssetData(ed.userInfo.region_code)?.regionName ?? "";
        TransitPage(Boot_SelectConfirm);
    }

    public void SelectConfirmNO() => TransitPage(Boot_SelectCountry);

    public void SelectConfirmOK()
    {
        ed.userInfo.country_code = knownCountries[countries.chosen].code;
        if (Enum.TryParse(knownLanguages[languages.chosen].code, out LanguageStringParams.LANGUAGE language)) ed.language = (int)language;
        ed.userInfo.is_select_country = true;
        ed.userInfo.Save();
        Begin();
    }

    // ---- what the game begins with ------------------------------------------------------------------------------

    private void Begin()
    {
        TransitPage(Boot_Top);
        AskServer();
    }

    /// <summary>The button of the page for a lost connection.</summary>
    public void OnClickRetry() => Begin();

    private void AskServer() => nm.StartUp(_ => StartRoutine(Gather()), _ => TransitPage(Boot_Retry));

    private IEnumerator Gather()
    {
        yield return MasterLoader.Load(MasterKind.First);
        var project = ProjectManager.Create();
        project.CreateCommonManager();
        project.CreateWebviewManager();
        project.CreateSystemTextManager();
        project.CreatePurchaseManager();
        project.CreateTutorialManager();
        if (cm.pageManager == null) SceneManager.GoWithoutOverlay();
        sm.LoadScene(SceneList.SceneNotes, Notes_Top, false, false, null);
    }
}
