using static Engine.UILabel;
using static TransitMode;

/// <summary>The questions of the first start: country, server and language.</summary>
public partial class BootManager
{
    /// <summary>If there are fewer regions, the player isn't asked for a server.</summary>
    private const int RegionsToChoose = 3;

    [Serializable]
    public class DataPageSelectCountry
    {
        public UIButton okButtonSetting;
        public InfiniteScrollSelectCountryList list;
    }

    [Serializable]
    public class DataPageSelectLanguage
    {
        public UIButton okButtonSetting;
        public InfiniteScrollSelectLanguageList list;
    }

    [Serializable]
    public class DataPageSelectConfirm
    {
        public UILabel serverValue, languageValue, countryValue;
    }

    public void TransitCountry()
    {
        if (!SystemConfig.isJapanRom) sm.Go(Boot_SelectCountry);
    }

    [Offered]
    public void SelectCountryOK() => SetSelectLanguage((Language)ed.userInfo.language);

    public void TransitLanguage()
    {
        var languages = rm.getLanguageList.Values;
        if (languages.Count > 1) sm.Go(Boot_SelectLanguage);
        else SetSelectLanguage(languages.Count == 0 ? (Language)ed.userInfo.language : Enum.Parse<Language>(languages.First().code));
    }

    public void SelectLanguageOK() => SetSelectLanguage(dataPageSelectLanguage.list.selectLanguage);

    public void SetSelectLanguage(Language language)
    {
        ed.userInfo.language = (int)language;
        SetDefaultLanguageData();
        sm.Go(rm.GetRegionAssetList().regionList.Count < RegionsToChoose ? Boot_SelectConfirm : Boot_SelectServer);
    }

    public void SelectServerOK() => sm.Go(Boot_SelectConfirm);

    public void SelectConfirmOK()
    {
        ed.userInfo.is_select_country = true;
        ed.userInfo.Save();
        sm.Go(Boot_Connecting);
    }

    public void SelectConfirmNO()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        TransitCountry();
    }

    [Offered]
    public void SetSelectConfirmBackKeyAction() => sm.SetBackKeyCallback(SelectConfirmNO);

    public sealed class PageSelectCountry(BootManager mpb, Transform root) : PlainPage(mpb, root, Boot_SelectCountry, () =>
        mpb.dataPageSelectCountry.list.Initialize(ExternalData.rm.getCountryList));

    public sealed class PageSelectLanguage(BootManager mpb, Transform root) : PlainPage(mpb, root, Boot_SelectLanguage, () =>
        mpb.dataPageSelectLanguage.list.Initialize(ExternalData.rm.getLanguageList, (Language)ed.userInfo.language));

    /// <summary>Shows all answers for confirmation. The back key leads to the first question.</summary>
    public sealed class PageSelectConfirm(BootManager mpb, Transform root) : PageBase(mpb, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Boot_SelectConfirm;

        public override void Start()
        {
            base.Start();
            var (rm, shown) = (ExternalData.rm, bm.dataPageSelectConfirm);
            shown.serverValue.text = ed.getPlayerRegionData?.regionName;
            shown.languageValue.text = rm.GetLanguageConfigData(ed.languageName)?.english;
            shown.countryValue.text = rm.GetCountryData(ed.userInfo.country_code)?.english;
            backKey = _ => bm.SelectConfirmNO();
        }
    }
}
