using static ExternalData;
using static GameConfig;
using static TransitMode;

/// <summary>The arena's top page: the player's floor, the points that are missing for the next one, and the guide or the phantoms.</summary>
public partial class ArenaPageManager
{
    /// <summary>The highest floor on the map, however many floors the arena has.</summary>
    private const int MAX_FLOOR = 100;
    private const float BOTTOM_MAP_ARROW_Y = -115, HEIGHT_MAP_ARROW = 225;

    [Serializable]
    public class DataPageArenaTop
    {
        public PvPNaviMessage pvpNaviMessage;
        public UILabel floorNumber, arenaPointValueLabel, nextCaption, arenaNextPointValueLabel, recordWinValueLabel, recordloseValueLabel,
            limitTimeLabel, tipsWindowLabel;
        public Transform floorMapArrow, floorMap_1, floorMap_50, floorMap_100;
        public UIProgressBar pointSlider;
        public CampaignItemController campaignItemController;
        /// <summary>The buttons that are grey while the arena is closed.</summary>
        public UIButton editDeckButton, rankingButton, rewardButton;
        public PvPConfirmButton pvpConfirmButton;
        public TokkouButton tokkouButton;
        public PhantomInfoButton phantomInfoButton;
        public PhantomNaviUI pvpPhantomRewardInfoUI;
    }

    public DataPageArenaTop dataPageArenaTop = new();

    public static float GetMapArrowPosition(int floor) =>
        floor < 1 ? BOTTOM_MAP_ARROW_Y : (float)Math.Min(MAX_FLOOR, floor) / MAX_FLOOR * HEIGHT_MAP_ARROW + BOTTOM_MAP_ARROW_Y;

    private sealed class PageArenaTop(ArenaPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageArenaTop data = manager.dataPageArenaTop;
        private readonly RemainingTime left = new();
        private bool? wasOpen;

        public override bool isOnTransitMode(TransitMode mode) => mode == Arena_Top;

        public override void Start()
        {
            base.Start();
            ed.SetMissionPlayMode(MissionPlayMode.PvP);
            (ed.battleMode, ed.missionId) = (BattleMode.PvP, ed.getPvPMissionId);
            ShowStanding();
            if (ed.isExsistOpenPvP) TellNewRound(ed.getPlayerPvPPoint);
            wasOpen = null;
            ed.DeleteCacheExistTokkou();
            data.tokkouButton.Init(StageCategory.Arena, null);
            bool isPhantomThere = ed.IsPvPPhantom() && ed.GetAllEncountPhantom() is { Count: > 0 };
            CampaignUIManager.CreateCampainItem(data.campaignItemController,
                isPhantomThere ? CampaignUIManager.CampaignType.PvPPhantom : CampaignUIManager.CampaignType.PvP);
        }

        private void ShowStanding()
        {
            var (floor, points) = (ed.getPlayerPvPFloorCount, ed.getPlayerPvPPoint);
            var (low, high) = ((long)ed.GetFloorMaxPoint(floor - 1), (long)ed.GetFloorMaxPoint(floor));
            bool isTop = ed.isExsistOpenPvP && floor >= ed.getPvPFloorMaxCount;
            data.floorNumber.text = $"{floor:#,0}";
            SetMapArrowLabel(data.floorMapArrow, ed.isExsistOpenPvP ? (int)floor : 0);
            SetMapArrowLabel(data.floorMap_1, 1);
            SetMapArrowLabel(data.floorMap_50, MAX_FLOOR / 2);
            SetMapArrowLabel(data.floorMap_100, MAX_FLOOR);
            data.arenaPointValueLabel.text = $"{points:N0}";
            data.arenaNextPointValueLabel.text = isTop ? "" : $"{Math.Max(0, high - points):N0}";
            data.nextCaption.text = ed.GetLanguageData(isTop ? "arena_last_floor" : "arena_next");
            data.pointSlider.value = !ed.isExsistOpenPvP ? 0 : isTop || high <= low ? 1 : Math.Clamp((float)(points - low) / (high - low), 0, 1);
            (data.recordWinValueLabel.text, data.recordloseValueLabel.text) = ($"{ed.getPvPWinCount:#,0}", $"{ed.getPvPLoseCount:#,0}");
        }

        private static void SetMapArrowLabel(Transform mark, int floor) => mark.localPosition = mark.localPosition with { y = GetMapArrowPosition(floor) };

        public override void Update()
        {
            base.Update();
            if (!isOn) return;
            left.Show(data.limitTimeLabel, ed.getOpenPvPData?.ed_date, "system_1200", "");
            if (wasOpen != ed.isExsistOpenPvP) ShowHall(ed.isExsistOpenPvP);
        }

        /// <summary>The arena may close while its page is open. After that, only the button to an opponent still works, and says why there is none.</summary>
        private void ShowHall(bool isOpen)
        {
            wasOpen = isOpen;
            foreach (var button in (UIButton[])[data.editDeckButton, data.rankingButton, data.rewardButton]) button.isEnabled = isOpen;
            data.pvpConfirmButton.SetEnabled(isOpen);
            if (!isOpen) data.campaignItemController.sceneObject.SetActive(false);
            bool hasPhantoms = isOpen && ed.IsPvPPhantom();
            data.phantomInfoButton.SetButtonParam(hasPhantoms, OnClickArenaTop_PhantomInfoButton);
            SetNaviAreaActiveContents(hasPhantoms);
            data.pvpNaviMessage.Initialize();
            string tip = ed.getPvPTips; // random like the guide's message, and can be the same sentence
            data.tipsWindowLabel.text = tip == data.pvpNaviMessage.naviMessage.text && data.pvpNaviMessage.sceneObject.isActiveSelf ? "" : tip;
        }

        /// <summary>The guide and the rewards for phantoms share the same place.</summary>
        private void SetNaviAreaActiveContents(bool hasPhantoms)
        {
            bool isRewardShown = hasPhantoms && data.pvpPhantomRewardInfoUI.SetPhantomRewardInfoParam();
            data.pvpPhantomRewardInfoUI.sceneObject.SetActive(isRewardShown);
            data.pvpNaviMessage.sceneObject.SetActive(!isRewardShown);
        }

        private static void OnClickArenaTop_PhantomInfoButton()
        {
            Play(SE_Type.SE_SELECT);
            ed.OpenPhantomInfoDialog(ed.GetComingPhantoms(), false);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickArenaTop_ConfirmButton()
    {
        if (!ed.isExsistOpenPvP) TellClosed();
        else if (!nm.CheckUpdatePvPOpponentList()) Choose();
        else nm.OpponentList(Then(Choose));

        void Choose()
        {
            ShaffleOpponentDatas();
            sm.Go(Arena_Confirm);
        }
    }

    /// <summary>Lists the field effects on the arena's map.</summary>
    public void OnClickMapGimmick() => cm.MapGimmickOpen(ArenaMission);

    public void OnClickArenaTop_EditDeckButton() => OpenTeams();

    public static void OpenTeams()
    {
        ed.isMemberChangeConnectSkillAnimFlag = true;
        sm.Go(Arena_Location);
    }

    public void OnClickArenaTop_RankingButton() => OpenRanking(Arena_RankingGeneral);

    public void OnClickArenaTop_RewardButton() => sm.Go(Arena_RewardFloor);
}
