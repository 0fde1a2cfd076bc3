using Net;
using static ExternalData;
using static TransitMode;

/// <summary>Shows what the player has just received.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public class DataPagePaymentItem : CommonDialogSetting
    {
        public PaymentItemDialog paymentItemDialog;
        public UILabel BonusLabel;
        /// <summary>A picture above the window, which can link to its news.</summary>
        public UITexture banner;
        public LotteryTicketPlayerCount lotteryTicketPlayerCount;
    }

    public Transform rootPagePaymentItem;
    public DataPagePaymentItem dataPagePaymentItem = new();

    public PagePaymentItem pagePaymentItem { get; private set; }

    public void OnClickPaymentItemOk() => pagePaymentItem.Leave();

    public void OnClickPaymentItemBanner() => pagePaymentItem.FollowBanner();

    public sealed class PagePaymentItem(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        private static readonly Dictionary<PaymentItemType, string> Titles = new()
        {
            [PaymentItemType.SubMissionClear] = "system_110", [PaymentItemType.MissionFirstClear] = "system_176",
            [PaymentItemType.PvP_FloorUp] = "ui_arena_0134",
            [PaymentItemType.Purchase_Bonus] = "system_435", [PaymentItemType.DropComplete] = "system_646", [PaymentItemType.GashaAdditionEvent] = "system_676",
            [PaymentItemType.TowerComepleteClear] = "system_731", [PaymentItemType.PanelMissionClear] = "system_1224",
            [PaymentItemType.PanelMissionAllClear] = "system_1233", [PaymentItemType.PvP_PhantomReward] = "common_name_853",
            [PaymentItemType.AchievementReward] = "ui_present_0006", [PaymentItemType.AchievementWindowReward] = "system_788",
            [PaymentItemType.ComebackLoginBonus] = "common_name_551",
        };

        private const int PictureGap = 30, TicketsBelow = 60;

        private readonly DataPagePaymentItem data = manager.dataPagePaymentItem;
        private PaymentItemType kind;
        private string info, button, below;
        private List<BoxData> rewards;
        private Action okCallback, bannerCallback;
        private Texture picture;

        public override bool isOnTransitMode(TransitMode mode) => mode == Common_PaymentItem;

        /// <param name="info">Shown above the list, or after the title for the comeback bonus.</param>
        /// <param name="clicked">Called when the picture is pressed. Null if it has no link.</param>
        /// <param name="below">The key of the text below the list.</param>
        public void Open(PaymentItemType kind, string info, List<BoxData> rewards, Action callback, string button, Texture picture,
            Action clicked, string below)
        {
            (this.kind, this.info, this.rewards, this.button, this.below) = (kind, info, rewards ?? [], button, below);
            (this.picture, bannerCallback) = (picture, clicked);
            okCallback = () =>
            {
                manager.TransitPage(Common_In);
                callback?.Invoke();
            };
            backKey = _ => okCallback();
            if (data.window == null) data.CreateWindow(activateRoot.transform, manager.OnClickPaymentItemOk, null, data.BonusLabel);
            manager.TransitPage(Common_PaymentItem);
        }

        public override void Start()
        {
            base.Start();
            Play(SE_Type.SE_SPACIAL_REWARD);
            string heading = Titles.TryGetValue(kind, out string title) ? ed.GetLanguageData(title) : "";
            string body = data.paymentItemDialog.SetPaymentItemDialog(rewards);
            bool isMoreTold = !string.IsNullOrEmpty(info);
            if (isMoreTold && kind == PaymentItemType.ComebackLoginBonus) heading = $"{heading}  [ffff00]{info}";
            else if (isMoreTold) body = $"{info}\n{body}";
            // The reward for completing a mission for the first time isn't in the gift box, but is credited immediately.
            if (kind != PaymentItemType.MissionFirstClear && rewards.Count > 0) body += $"\n\n\n{ed.GetLanguageData(below)}";
            data.SetState(heading, body, button, static close => close(), false);
            data.UpdateUI();
            ShowPicture();
            PutBelowFinger();
            ShowLotteryTickets();
            manager.dataPageCommon.SystemColliderEnable(true);
        }

        /// <summary>
        /// After a battle, aligns the window's lower edge with the sheets below, so that its button is where the player has just pressed theirs.
        /// </summary>
        private void PutBelowFinger()
        {
            const float AboveFoot = 18;
            if (!SceneManager.IsExsistNowScene(SceneList.SceneBattleResult)) return;
            var window = data.windowBg.transform;
            var way = new Vector3(0, AboveFoot + (data.windowBg.height - InputManager.getInstance.ScreenSize.y) / 2 - window.localPosition.y);
            window.localPosition += way;
            data.bodyLabel.transform.localPosition += way;
        }

        /// <summary>Places the picture above the window, and centres both on the screen.</summary>
        private void ShowPicture()
        {
            var (window, banner) = (data.windowBg.transform, data.banner);
            banner.sceneObject.SetActive(picture != null);
            int room = picture == null ? 0 : banner.height + PictureGap;
            data.bodyLabel.transform.localPosition -= new Vector3(0, room / 2);
            window.localPosition = new(0, -room / 2);
            if (picture == null) return;
            banner.mainTexture = picture;
            banner.transform.localPosition = new(0, (data.windowBg.height + PictureGap) / 2);
            banner.Get<BoxCollider>().enabled = bannerCallback != null;
        }

        /// <summary>Shows how many tickets the player has for the current lottery, together with a login bonus.</summary>
        private void ShowLotteryTickets()
        {
            var (tickets, shown) = (NetworkManager.getLotteryTicketCount, data.lotteryTicketPlayerCount);
            bool isTold = kind is PaymentItemType.SpecialLoginBonus or PaymentItemType.ComebackLoginBonus && tickets.isLottery;
            shown.sceneObject.SetActive(isTold);
            if (!isTold) return;
            shown.transform.localPosition = data.windowBg.transform.localPosition - new Vector3(0, data.windowBg.height / 2 + TicketsBelow);
            string name = ed.GetLanguageData(ed.GetLotteryTicketMasterData(tickets.lottery_id).nameLangId);
            shown.SetLotteryTicketData(ed.GetLanguageData("system_1028", name), tickets.count,
                GameConfig.GetPointItemIconName(GameConfig.PresentItemType.LotteryTicket, tickets.lottery_id));
        }

        public override void End()
        {
            base.End();
            manager.dataPageCommon.SystemColliderEnable(false);
        }

        public void FollowBanner()
        {
            Play(SE_Type.SE_SELECT);
            bannerCallback?.Invoke();
        }

        public void Leave()
        {
            Play(SE_Type.SE_SELECT);
            okCallback();
        }
    }
}

public partial class CommonManager
{
    public bool isOpenPaymentDialog => isReady && pageManager.pagePaymentItem.activateRoot.isActiveSelf;

    public bool isPageOutPaymentDialog => !isReady || pageManager.pagePaymentItem.IsTweensClose;

    /// <summary>Shows what the player has received. If the pages don't exist, the callback is called immediately.</summary>
    public void OpenPaymentDialog(PaymentItemType kind, string info, List<BoxData> rewards, Action callback, string button = "common_name_372",
        Texture picture = null, Action pictureClicked = null, string below = "system_564")
    {
        if (isReady) pageManager.pagePaymentItem.Open(kind, info, rewards, callback, ed.GetLanguageData(button), picture, pictureClicked, below);
        else callback?.Invoke();
    }

    public void OpenPaymentDialog(PaymentItemType kind, string info, OrderedDictionary<string, EventInfoData> rewards, Action callback) =>
        OpenPaymentDialog(kind, info, rewards.Values.Select(static line => new BoxData(line)).ToList(), callback);
}
