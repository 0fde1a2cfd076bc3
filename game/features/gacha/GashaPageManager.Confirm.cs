using System.Collections;
using Net;
using static SelectGashaData;
using static TransitMode;

/// <summary>Asks for confirmation before a draw, and sends it.</summary>
public partial class GashaPageManager
{
    [Serializable]
    public class DataGashaConfirm
    {
        public UILabel titleNum, body, useJewelNum, totalJewelNum, error_, NumberOfTimes;
        public UISprite price, purse;
        /// <summary>Shown if the player can pay, and if not.</summary>
        public SceneObject gashaOK, gashaNG, gashaTokkouButton, shopButton;
        public UIButton start;
        public UIGrid others;
    }

    private const float RestSeconds = 1;

    public DataGashaConfirm dataGashaConfirm = new();

    private static SelectGashaData chosen => ed.selectGashaData;
    private static GashaType kind => (GashaType)chosen.gasha_type;

    /// <summary>Each kind of draw has its own page, with its own title and back button. The contents are the same.</summary>
    public static void OpenConfirm(GashaType kind) => sm.Go(kind switch
    {
        GashaType.Friend => Gasha_FriendGashaConfirm,
        GashaType.Ticket => Gasha_TicketGashaConfirm,
        GashaType.Event or GashaType.EventOneMulti or GashaType.DailySingle or GashaType.DailyEventOneMulti or GashaType.Single => Gasha_EventGashaConfirm,
        _ => Gasha_RareGashaConfirm,
    });

    private sealed class PageGashaConfirm(GashaPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= Gasha_FriendGashaConfirm and <= Gasha_TicketGashaConfirm;

        public override void Start()
        {
            base.Start();
            Touches.Ask();
            manager.SetData();
            // After a draw, the list is a new one. A draw that takes jewels instead of tickets is in the row of the tickets.
            if (chosen.ticket_gasha_id != 0) ComeBackTo(GashaType.Ticket, (int)chosen.ticket_gasha_id);
            else ComeBackTo(kind, (int)chosen.gasha_id);
            ed.SetConfirmPageFlag(true);
            if (kind != GashaType.Friend && !TutorialManager.instance.isTutorialPlay && !ed.isGachaAddtionEventInfoData) IsEndNoticed();
        }

        public override void Update()
        {
            base.Update();
            if (isOn && isOnChanged) manager.ShowAddition();
        }

        public override void End()
        {
            base.End();
            ed.SetConfirmPageFlag(false);
        }
    }

    private void SetData()
    {
        var (data, draw) = (dataGashaConfirm, chosen);
        var (held, unit, lack, icon) = kind switch
        {
            GashaType.Friend => (ed.getFriendPoint, "common_name_80", "system_270", "friendpoint_icon"),
            GashaType.Ticket => (ed.GetGashaTicketPossess(draw.g_ticket_id), "system_653", "system_654", ed.GetGashaTicketSmallIconName(draw.g_ticket_id)),
            _ => (ed.getPlayerJewel, "comnon_name_469", "system_269", "sb_item_jewel_icon"),
        };
        bool isForJewels = kind is not (GashaType.Friend or GashaType.Ticket);
        data.titleNum.text = kind == GashaType.Ticket ? ed.GetLanguageData(ed.GetGashaDialogName(draw.g_ticket_id)) : $"{draw.play_count:#,0}";
        data.NumberOfTimes.text = ed.GetLanguageData(kind == GashaType.Ticket ? "comnon_name_473" : "system_615", draw.play_count);
        string word = ed.GetLanguageData(unit); // some languages have none, and in others it contains its own space
        data.useJewelNum.text = $"{draw.used:#,0}{word}";
        data.totalJewelNum.text = $"{held:#,0}{word}";
        data.price.spriteName = data.purse.spriteName = icon;
        bool canPay = held >= draw.used;
        data.body.text = !draw.isDrawn ? draw.body : canPay ? ed.GetLanguageData("letters_again") : ""; // the draw's own question is only asked the first time
        data.gashaOK.SetActive(canPay);
        data.gashaNG.SetActive(!canPay);
        bool hasShop = nm.hasJewelsNow;
        data.error_.text = ed.GetLanguageData(isForJewels && !hasShop ? "letters_tomorrow" : lack);
        data.shopButton.SetActive(isForJewels && hasShop && Scenes.Exists(nameof(SceneList.SceneShop)));
        data.gashaTokkouButton.SetActive(kind != GashaType.Friend && !TutorialManager.instance.isTutorialPlay);
        data.others.Reposition();
        data.start.isEnabled = !draw.isDrawn;
        if (draw.isDrawn) StartRoutine(Rest());
    }

    /// <summary>Disables the button for a moment, so that players who tap quickly through the last result don't pay for another draw by accident.</summary>
    private IEnumerator Rest()
    {
        yield return new WaitSeconds(RestSeconds);
        dataGashaConfirm.start.isEnabled = true;
    }

    public void OnClickMoveShop() => sm.Go(Shop_MenuTop);

    public void OnClickBackGashaConfirm() => sm.Go(Gasha_Top);

    // ---- the draw -----------------------------------------------------------------------------------------------

    private static bool IsEnableGashaAction() => !um.CheckCharaListFull(null) && !sm.isConnectOpen && !sm.isTransitMaskCollider;

    /// <summary>If the bonus of a unit has ended, the player is told first.</summary>
    public void OnClickGashaStart()
    {
        if (!IsEnableGashaAction()) return;
        if (kind != GashaType.Friend)
        {
            if (ed.IsChangeTokkou(kind, chosen.gasha_id))
            {
                ed.SetTokkouTermDialogFlag(true);
                OpenTokkouTermDialog();
                return;
            }
            if (IsEndNoticed()) return;
        }
        ed.isDisableBeginnerAchievement = true;
        Send();
    }

    private static void Send()
    {
        var (draw, id) = (chosen, chosen.gasha_id);
        switch (kind)
        {
            case GashaType.Friend: nm.FriendGasha(id, draw.play_count, draw.used, static answer => Receive(answer, true)); break;
            case GashaType.Ticket: nm.TicketGasha((ushort)id, draw.g_ticket_id, (ushort)draw.used,
                static answer => Receive(answer, !ed.IsExistOpenTicketGasha(TimeUtility.GetNow()))); break;
            case GashaType.Rare: nm.RareGasha(id, draw.play_count, draw.used, ReceivePaid); break;
            case GashaType.Tutorial: nm.TutorialGasha(id, draw.play_count, draw.used, ReceivePaid); break;
            case GashaType.Stepup: nm.StepUpGasha(draw.gasha_stepup_id, id, draw.play_count, draw.used, ReceivePaid); break;
            case GashaType.DailyFree: nm.FreeGasha(draw.gasha_free_id, id, ReceivePaid); break;
            case not GashaType.None: nm.EventGasha(id, draw.play_count, draw.used, ReceivePaid); break;
        }
    }

    private static void ReceivePaid(CommonData answer)
    {
        if (answer.status_code == (int)StatusCode.OK) ed.deletefirstFreeGashaCount(chosen.gasha_id);
        Receive(answer, true);
    }

    private static void Receive(CommonData answer, bool isTicketListOver)
    {
        if (!NetworkManager.IsGashaResponseOk((StatusCode)answer.status_code, isTicketListOver)) return;
        chosen.isDrawn = true;
        Play(SE_Type.SE_MODE_CHANGE_AUDIO);
        sm.Go(GashaView_Top);
    }
}
