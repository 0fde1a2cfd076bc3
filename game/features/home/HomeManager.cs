using System.Collections;
using static TransitMode;

/// <summary>The home page: the team on its turntable, with notices and banners at the sides and the modes below.</summary>
public partial class HomeManager : ManagerPageBase
{
    [Serializable]
    public class DataPageHome
    {
        public SceneObject unitCardBase;
        public TurnTable turnTable;
        public HomeRollListAdviser rollListAdviser;
        /// <summary>The modes, in the reel's order.</summary>
        public List<SceneObject> homeListItemPrefabs = [];
        public Transform homeListContents;
        public HomeCharaInfo homeCharaInfo;
        /// <summary>Slides in the name and the stars.</summary>
        public UIOperator uiOperator;
        public HomeBannerSwapListAdviser bannerSwapListAdviser;
        public Transform bannerListContents;
        public SceneObject bannerListItemPrefab;
        public HomeGuideIconManager homeGuideIconManager;

        /// <summary>The cards on the table with their shadows, and the units that they show.</summary>
        internal readonly List<UnitCardBase> unitCardBases = [];
        internal readonly Dictionary<int, Net.CharaData> turnCharas = [];

        public void Clear()
        {
            foreach (var card in unitCardBases)
            {
                if (card != null) card.ClearTextrue();
            }
            unitCardBases.Clear();
            turnCharas.Clear();
        }
    }

    public Transform rootPageHome, rootPageHomeImage, rootPageHomeAchievementCommonTop;
    public SceneObject beginnerIconPrefab;
    public DataPageHome dataPageHome = new();

    private bool hasPages;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneHome);
        GreyClosedWays();
        CreateModes();
        CreateBanners();
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageHome(this, rootPageHome));
        pages.AddPage(new PlainPage(this, rootPageHomeImage, Home_Image));
        pages.AddPage(new PageHomeOpenBeginner(this));
        pages.AddPage(new PageHomeMissionStoryCommonTop(this, rootPageHomeMissionStoryCommonTop));
        pages.AddPage(new PlainPage(this, rootPageHomeAchievementCommonTop, Home_AchievementCommonTop));
        hasPages = true;
        Open();
    }

    protected override void OnEnabled()
    {
        dataPageHome.rollListAdviser.ResetPosition();
        if (TutorialManager.isInstance && ed.isNowTutorialPlay) tutorial.tpm.touchMaskCollider.enabled = true; // until the guide speaks for the first time
        if (hasPages) Open();
    }

    /// <summary>Opens the home page, or a story that has to be played first.</summary>
    private void Open()
    {
        if (IsCalled()) StartRoutine(FollowCall());
        else OpenScene(Home_Home);
    }

    /// <summary>
    /// Whether a newly opened stage introduces itself with a story. The story is played once, and then opens the stage. This doesn't happen on the player's
    /// first day, nor if there is no room for the units that can be won there.
    /// </summary>
    private static bool IsCalled()
    {
        if (ed.isNowTutorialPlay || ed.isFirstDay || ed.getPlayerCharaCount >= ed.getCharaListMax || ed.GetEventDemoInfo(Home_Home) is not { } call
            || !ed.IsOpenStage(call.param.data) || !ed.IsOpenMission(call.param.data)
            || ed.userInfo.isPlayedEventDemo(call.param.data, call.demoId)) return false;
        ed.eventDemoInfo = call;
        return true;
    }

    private static IEnumerator FollowCall()
    {
        do yield return null;
        while (sm.isTransiting); // the transition to the home page has to end first
        if (CommonManager.isInstance) cm.isFadeEffect = false; // the screen is still covered
        sm.Go(EventDemo);
    }

    protected override void OnDestroyed() => dataPageHome.Clear();

    /// <summary>Links to the beginner's page open the home page.</summary>
    private sealed class PageHomeOpenBeginner(ManagerPageBase manager) : PageBase(manager, null)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Home_OpenBeginner;

        public override void Update()
        {
            base.Update();
            if (isOn && isOnChanged) sm.Go(Home_Home);
        }
    }

    private void CreateModes()
    {
        var reel = dataPageHome.rollListAdviser;
        foreach (var template in dataPageHome.homeListItemPrefabs)
        {
            var mode = template.Copy(dataPageHome.homeListContents).Get<HomeListItem>();
            mode.transform.localPosition = new Vector3(reel.homeListItems.Count * reel.itemSize, 0);
            mode.Initialize(reel, this);
            reel.homeListItems.Add(mode);
        }
        if (TutorialManager.isInstance && TutorialManager.instance.isTutorialPlay) return;
        var signs = ed.beginnerSignDataList.Where(static sign => sign.categoryId == (int)BeginnerSignAsset.categoryType.home);
        foreach (var (mode, sign) in reel.homeListItems.Zip(signs))
            if (sign.isEnabld) um.CreateBeginnerIcon(mode.bg.transform, sign.signPosX, sign.signPosY, beginnerIconPrefab);
    }

    /// <summary>Banners without a downloaded picture are left out.</summary>
    private void CreateBanners()
    {
        var banners = dataPageHome.bannerSwapListAdviser;
        foreach (var banner in nm.startUpData?.m_banner?.Values.ToList() ?? [])
        {
            if (!ed.IsOpenHomeBanner(banner) || !ed.banners.IsCache(banner.banner_id)) continue;
            var item = dataPageHome.bannerListItemPrefab.Copy(dataPageHome.bannerListContents).Get<BannerEventHomeBase>();
            item.Initialize(banner, banners);
            banners.bannerHomes.Add(item);
        }
        banners.Initialize(0);
        banners.leftButton.SetActive(banners.max > 1);
        banners.rightButton.SetActive(banners.max > 1);
    }
}
