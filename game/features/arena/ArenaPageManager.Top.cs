using System.Globalization;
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
        public PvPConfirmButton confirmButton;
        public TokkouButton tokkouButton;
        public PhantomInfoButton phantomInfoButton;
        /// <summary>Shown instead of the guide while there are phantoms: their rewards, and how often the player has won them today.</summary>
        public SceneObject pvpPhantomRewardInfo;
        public UILabel phantomRewardTitle, phantomRewardEnd, phantomRewardA, phantomRewardB;
        public UISprite ticketA, ticketB;
    }

    public DataPageArenaTop dataPageArenaTop = new();

    public static float GetMapArrowPosition(int floor) =>
        floor < 1 ? BOTTOM_MAP_ARROW_Y : (float)Math.Min(MAX_FLOOR, floor) / MAX_FLOOR * HEIGHT_MAP_ARROW + BOTTOM_MAP_ARROW_Y;

    private sealed class PageArenaTop(ArenaPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const uint A = 2, B = 1;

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
            data.confirmButton.SetEnabled(isOpen);
            if (!isOpen) data.campaignItemController.sceneObject.SetActive(false);
            bool hasPhantoms = isOpen && ed.IsPvPPhantom();
            data.phantomInfoButton.SetButtonParam(hasPhantoms, OnClickArenaTop_PhantomInfoButton);
            data.pvpPhantomRewardInfo.SetActive(hasPhantoms && SetPhantomRewardInfoParam());
            data.pvpNaviMessage.sceneObject.SetActive(!data.pvpPhantomRewardInfo.isActiveSelf);
            data.pvpNaviMessage.Initialize();
            string tip = ed.getPvPTips; // random like the guide's message, and can be the same sentence
            data.tipsWindowLabel.text = tip == data.pvpNaviMessage.naviMessage.text && data.pvpNaviMessage.sceneObject.isActiveSelf ? "" : tip;
        }

        /// <summary>Returns false if one of the ranks gives no ticket.</summary>
        private bool SetPhantomRewardInfoParam()
        {
            if (TicketOf(A) is not { } a || TicketOf(B) is not { } b) return false;
            data.phantomRewardTitle.text = $"{ed.GetLanguageData("common_name_855")}\n{ed.GetLanguageData("common_name_853")}";
            data.phantomRewardEnd.text = "";
            if (EndOf(a) is { } endA && EndOf(b) is { } endB)
                data.phantomRewardEnd.text = $"{ed.GetLanguageData("common_name_854")}\n{TimeUtility.CalcTimeDifference(endA < endB ? endA : endB).ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture)}";
            data.phantomRewardTitle.transform.localPosition = new(0, data.phantomRewardEnd.text == "" ? 32 : 58);
            ShowReward(A, a, data.ticketA, data.phantomRewardA);
            ShowReward(B, b, data.ticketB, data.phantomRewardB);
            return true;
        }

        private static Net.BoxData TicketOf(uint rank) =>
            ed.GetPvPPhantomReward(rank)?.GetPhantomRewardBoxData().Find(static item => item.ItemType == PresentItemType.GashaTicket);

        /// <summary>Returns the time until which a ticket can be used.</summary>
        private static DateTime? EndOf(Net.BoxData ticket) =>
            Array.Find(nm.startUpData.GetGashaTicketExpireDatas(), end => end.g_ticket_id == ticket.g_ticket_id)?.expire_date;

        private static void ShowReward(uint rank, Net.BoxData ticket, UISprite icon, UILabel count)
        {
            icon.spriteName = ed.GetGashaTicketSmallIconName(ticket.g_ticket_id);
            var met = ed.GetPvPOpponentPhantom(rank);
            bool isToday = met != null && DateTime.TryParse(met.last_get_date, CultureInfo.InvariantCulture, out var day)
                && day.Date == nm.pvpTopData.date.Date;
            count.text = $"{PhantomRankNameAddColorDictionary[rank]} {(isToday ? met.get_num : 0):#,0}/{ed.GetPvPPhantomReward(rank).limit_get_num:#,0}";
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
