using static GameConfig;
using static TransitMode;

/// <summary>The tower's top page: its height, the player's progress, and the reward at the top.</summary>
public partial class TowerPageManager
{
    [Serializable]
    public class DataPageTowerTop
    {
        public UILabel pereodLabel, pereodValueLabel, closedLabel, arrivedNowLabel, arrivedMaxLabel, catPointsLabel;
        public UIButton catPointsButton, banner;
        public StageBannerLoader towerBanner;
        /// <summary>Shown if a tap on the picture opens news.</summary>
        public SceneObject detailRoot;
        public UIProgressBar climbed;
        public TowerFirstRewardItem rewardItem;
        /// <summary>The mark for players who already have the reward at the top.</summary>
        public SceneObject rewardGetIcon;
        public TokkouButton tokkouButton;
    }

    public DataPageTowerTop dataPageTowerTop = new();

    private sealed class PageTowerTop(TowerPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageTowerTop data = manager.dataPageTowerTop;

        public override bool isOnTransitMode(TransitMode mode) => mode is Tower_Top or Tower_SubMission or Tower_Help;

        public override void Start()
        {
            base.Start();
            ed.towerReturnTransitMode = ExternalData.TowerReturnTransitMode.Top;
            bool isOpen = ed.isExistSelectedTower;
            bool isForever = ed.IsForeverTime(ed.selectedTowerEdDate);
            data.pereodLabel.sceneObject.SetActive(isOpen);
            data.closedLabel.sceneObject.SetActive(!isOpen);
            data.pereodLabel.text = ed.GetLanguageData(isForever ? "tower_always" : "tower_until");
            data.pereodValueLabel.text = isForever || !isOpen ? "" : ed.selectedTowerPeriodText;
            data.arrivedNowLabel.text = $"{ed.GetSRoadProgressMax(ed.selectedTowerMissionId):#,0}";
            data.arrivedMaxLabel.text = ed.selectedTowerArrivedMaxText;
            data.climbed.value = ed.selectedTowerMissionInfo is { mapCount: > 0 } mission
                ? (float)ed.GetSRoadProgressMax(ed.selectedTowerMissionId) / mission.mapCount : 0;
            data.catPointsLabel.text = $"{ed.getPlayerTavolenPoint:N0}";
            data.catPointsButton.isEnabled = nm.GetTavolenProductCount()[JewelShopType.Tavolen] > 0;
            ShowBanner();
            data.rewardItem.SetCompleteRewardItem(ed.selectedTowerCompleteRewards.Values.FirstOrDefault());
            data.rewardGetIcon.SetActive(ed.isGetSelectedTowerCompleteRewards);
            ed.DeleteCacheExistTokkou();
            data.tokkouButton.Init(StageCategory.SRoad, null);
        }

        private void ShowBanner()
        {
            bool hasNews = ed.selectedTowerStageOpenData is { news_id: not 0 };
            data.banner.enabled = hasNews;
            data.detailRoot.SetActive(hasNews);
            data.towerBanner.LoadStageTexture(StageCategory.SRoad, ed.selectedTowerStageData?.id ?? 0, ed.selectedTowerStageData?.imageId ?? 0);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    /// <summary>The first time, the player is told what a tower needs, unless all teams have units. At least one team is needed.</summary>
    public void OnClickTowerTop_ConfirmButton()
    {
        if (!TellIfClosed())
            sm.Go(ed.userInfo.isTowerFirstTime && !ed.ExistCharacterInAllTowerTeams() ? Tower_FirstTimeWarning
                : ed.ExistCharacterInOneOfTowerTeams() ? Tower_ConfirmTeam : Tower_EmptyBrigadeWarning);
    }

    public void OnClickTowerTop_BrigadeButton() => OpenTeams();

    public void OnClickTowerTop_RewardButton() => sm.Go(Tower_RewardMap);

    public void OnClickTowerTop_SubMissionButton() => sm.Go(Tower_SubMission);

    public void OnClickTowerTop_SubMissionOkButton()
    {
        Play(SE_Type.SE_SELECT);
        sm.Go(Tower_Top);
    }

    public void OnClickTowerTop_CatPointsButton() => um.OnClickSelectShopMenu(UIManager.ShopMenuType.TavolenShop);

    /// <summary>Opens the news about this tower.</summary>
    public void OnClickTowerTop_EventButton()
    {
        if (ed.selectedTowerStageOpenData is { news_id: not 0 } open) WebviewPageManager.instance.OpenNewsDetailWebview(open.news_id);
    }

    /// <summary>Repeats the explanation from the first visit.</summary>
    [Offered]
    public void OnClickTowerTop_TutorialButton()
    {
        Play(SE_Type.SE_SELECT);
        if (ed.descriptionDisplayDataList.Find(static text => text.isTransitMode(Tower_Top) && text.enabled
            && ed.userInfo.playDescriptionNo.Contains(text.id)) is { } told)
            ed.userInfo.playDescriptionNo.Remove(told.id);
        sm.Go(Tower_Help);
    }

    [Offered]
    public void OnClickTowerSelectStamina_EnergyPlate()
    {
        Play(SE_Type.SE_SELECT);
        if (!TellIfClosed() && !ed.ExistCharacterInOneOfTowerTeams()) sm.Go(Tower_EmptyBrigadeWarning);
    }

    /// <summary>Lists the field effects on the tower's floors.</summary>
    public void OnClickTowerTop_MapGimmickButton() => cm.MapGimmickOpen(ed.selectedTowerMissionId);
}
