using System.Collections;
using static CommonManager;
using static SelectGashaData;
using static TransitMode;

/// <summary>Where letters are opened: somebody has written each of them, and comes along.</summary>
public partial class GashaPageManager : ManagerPageBase
{
    [Serializable]
    public class DataPageGashaTop
    {
        public GashaBanner bannerPrefab;
        public GashaButton buttonPrefab;
        public Transform bannerListContents, JewelButton;
        public GashaSlides slides;
        public UILabel titleLabel, timeLabel, tickerLabel;
        public UIButton GashaNewsButton_, gashaTokkouButton;
        public SceneObject nothing, offer;
    }

    private const int BannerWidth = 240, ButtonWidth = 360;

    public Transform rootPageGashaTop, rootPageGashaConfirm;
    public DataPageGashaTop dataPageGashaTop = new();

    private readonly List<GashaBanner> banners = [];
    private List<GashaOffer> offers = [];
    private int chosen;

    private GashaOffer offer => offers[chosen];

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneGacha);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageGashaTop(this, rootPageGashaTop));
        pages.AddPage(new PageGashaConfirm(this, rootPageGashaConfirm));
        OpenScene(Gasha_Top);
    }

    private static void Play(AudioManager.SE_Type sound) => am.SE_UI_play(sound, ed.getSEVolume, false);

    // ---- what is offered ----------------------------------------------------------------------------------------

    private void ShowOffers()
    {
        offers = ed.GetGashaOffers();
        foreach (var old in banners) Destroy(old.sceneObject);
        banners.Clear();
        var data = dataPageGashaTop;
        for (int i = 0; i < offers.Count; i++)
        {
            var banner = data.bannerPrefab.Copy(data.bannerListContents);
            banner.transform.localPosition = new Vector3((i - 1) * BannerWidth, 0);
            banner.Initialize(offers[i], i, this);
            banners.Add(banner);
            ed.SetGashaTokkouInfo(offers[i].id, offers[i].type);
        }
        data.nothing.SetActive(offers.Count == 0);
        data.offer.SetActive(offers.Count > 0);
        if (offers.Count > 0) Choose(FindWanted());
    }

    /// <summary>Whoever leads the player here may have said to which letters.</summary>
    private int FindWanted()
    {
        if (ed.FriendGashaTartgetId > 0) return Math.Max(0, offers.FindLastIndex(static offer => offer.type == GashaType.Friend));
        var wanted = ed.GetGashaTartgetIdList;
        int found = offers.FindIndex(offer => wanted.Contains((int)offer.id));
        return found >= 0 ? found : Math.Min(chosen, offers.Count - 1);
    }

    public void OnClickBanner(int number)
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        Choose(number);
    }

    private void Choose(int number)
    {
        chosen = number;
        var data = dataPageGashaTop;
        for (int i = 0; i < banners.Count; i++) banners[i].SetGashaBannerFrame(i == number);
        data.titleLabel.text = offer.name;
        data.tickerLabel.text = offer.ticker;
        data.timeLabel.text = TimeUtility.IsStandingEvent(offer.end) ? "" : string.Format(ed.GetLanguageData("system_425"), $"{TimeUtility.CalcTimeDifference(offer.end):yyyy/MM/dd HH:mm}");
        data.slides.Initialize(offer);
        data.GashaNewsButton_.isEnabled = offer.newsId != 0;
        data.gashaTokkouButton.isEnabled = BonusUnits().Count > 0;
        foreach (var old in data.JewelButton) Destroy(old.sceneObject);
        for (int i = 0; i < offer.ways.Length; i++)
        {
            var button = data.buttonPrefab.Copy(data.JewelButton);
            button.transform.localPosition = new Vector3((i - (offer.ways.Length - 1) / 2f) * ButtonWidth, 0);
            button.Initialize(offer.ways[i], this);
        }
    }

    // ---- what can be read about it ------------------------------------------------------------------------------

    public void OnClickGashaDetail()
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        var web = WebviewPageManager.instance;
        if (web == null) return;
        if (offer.type == GashaType.Friend) web.OpenFriendGashaDetailWebview(offer.id);
        else if (offer.type == GashaType.Ticket) web.OpenTicketGashaDetailWebview(offer.id);
        else web.OpenRareGashaDetailWebview(offer.id);
    }

    public void OnClickNewsDisplay()
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        if (WebviewPageManager.instance != null) WebviewPageManager.instance.OpenNewsDetailWebview(offer.newsId);
    }

    public void OnClickGashaTokkouButton()
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        ed.tokkouStageInChara = BonusUnits();
        cm.OpenTokkouCharaListWithStage(true);
    }

    /// <summary>Those who may come, and are worth more somewhere at the moment.</summary>
    private List<ExternalData.TokkouCharaWithStage> BonusUnits() =>
        ed.GetGashaTokkouList(offer.type).GetValueOrDefault(offer.id) is { } named ? ed.GetTokkouStageInChara().FindAll(unit => named.IsContainIdTokkouChara(unit.unit.id)) : [];

    public void OnClickAgreementButton()
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        cm.AgreementConfirmOpen(ed.GetLanguageData("system_588"), cm.CloseDialog);
    }

    private sealed class PageGashaTop(GashaPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is Gasha_Top or TicketGasha_Top;

        public override void Start()
        {
            base.Start();
            manager.ShowOffers();
            GrantAddition();
        }

        /// <summary>An offer ends while the player looks at it.</summary>
        public override void Update()
        {
            base.Update();
            var now = TimeUtility.GetNow();
            if (isOn && manager.offers.Exists(offer => offer.end < now)) manager.ShowOffers();
        }
    }

    /// <summary>What came on top of the last draw.</summary>
    private static void GrantAddition()
    {
        if (!ed.isGachaAddtionEventInfoData || !CommonManager.isInstance) return;
        cm.OpenPaymentDialog(ExternalData.PaymentItemType.GashaAdditionEvent, ed.GetLanguageData("letters_addition"), ed.GachaAddtionEventInfoData, cm.CloseDialog);
    }
}
