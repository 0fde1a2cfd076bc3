using Net;
using static CommonManager;
using static SelectGashaData;
using static TransitMode;

/// <summary>What it costs, and what the player has. Then the letter is opened.</summary>
public partial class GashaPageManager
{
    [Serializable]
    public class DataGashaConfirm
    {
        public UILabel titleNum, body, NumberOfTimes, useJewelNum, totalJewelNum, error_;
        public UISprite useIcon, totalIcon;
        public SceneObject gashaOK, gashaNG;
        public UIButton shop;
    }

    public DataGashaConfirm dataGashaConfirm = new();

    /// <summary>Opens the page of its kind.</summary>
    public void OpenConfirm(SelectGashaData way)
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        ed.selectGashaData = way;
        sm.TransitTo((GashaType)way.gasha_type switch
        {
            GashaType.Friend => Gasha_FriendGashaConfirm,
            GashaType.Ticket => Gasha_TicketGashaConfirm,
            GashaType.Event or GashaType.EventOneMulti => Gasha_EventGashaConfirm,
            _ => Gasha_RareGashaConfirm,
        }, null);
    }

    public void OnClickBackGashaConfirm()
    {
        Play(AudioManager.SE_Type.SE_CANCEL_AUDIO);
        sm.TransitTo(Gasha_Top, null);
    }

    public void OnClickMoveShop()
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        sm.LoadScene(SceneList.SceneShop, Shop_MenuTop, false, false, null);
    }

    // ---- opening ------------------------------------------------------------------------------------------------

    public void OnClickGashaStart()
    {
        var way = ed.selectGashaData;
        var type = (GashaType)way.gasha_type;
        if (sm.isConnectOpen || sm.isTransitMaskCollider || UIManager.instance.CheckCharaListFull(null)) return;
        if (ed.IsChangeTokkou(type, way.gasha_id)) TellBonusEnded();
        else if (ed.IsOpenEndTokkouNoticeDialog(way)) ed.OpenEndTokkouNoticeDialog();
        else Draw(way, type);
    }

    /// <summary>What he wants to draw for isn't worth more any longer.</summary>
    private static void TellBonusEnded() => cm.OpenConfirmDialog(ConfirmDialogType.EndTokkouTerm, static close =>
    {
        close();
        sm.LoadScene(SceneList.SceneHome, Home_Home, false, false, null);
    });

    private static void Draw(SelectGashaData way, GashaType type)
    {
        switch (type)
        {
            case GashaType.Friend: nm.FriendGasha(way.gasha_id, way.play_count, way.used, Take); break;
            case GashaType.Ticket: nm.TicketGasha((ushort)way.gasha_id, way.g_ticket_id, (ushort)way.used, Take); break;
            case GashaType.Rare: nm.RareGasha(way.gasha_id, way.play_count, way.used, Take); break;
            case GashaType.Tutorial: nm.TutorialGasha(way.gasha_id, way.play_count, way.used, Take); break;
            case GashaType.Stepup: nm.StepUpGasha(way.gasha_stepup_id, way.gasha_id, way.play_count, way.used, Take); break;
            case GashaType.DailyFree: nm.FreeGasha(way.gasha_free_id, way.gasha_id, Take); break;
            default: nm.EventGasha(way.gasha_id, way.play_count, way.used, Take); break;
        }

        void Take(CommonData answer)
        {
            if (!NetworkManager.IsGashaResponseOk((StatusCode)answer.status_code, true)) return;
            if (way.currency == GameConfig.PresentItemType.Jewel) ed.deletefirstFreeGashaCount(way.gasha_id);
            Play(AudioManager.SE_Type.SE_MODE_CHANGE_AUDIO);
            sm.LoadScene(SceneList.SceneGashaView, GashaView_Top, false, false, null);
        }
    }

    private sealed class PageGashaConfirm(GashaPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataGashaConfirm data = manager.dataGashaConfirm;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Gasha_FriendGashaConfirm and <= Gasha_TicketGashaConfirm;

        public override void Start()
        {
            base.Start();
            Fill(ed.selectGashaData);
            ed.SetConfirmPageFlag(true);
            GrantAddition();
        }

        public override void End()
        {
            base.End();
            ed.SetConfirmPageFlag(false);
        }

        private void Fill(SelectGashaData way)
        {
            uint price = ed.IsFirstFree(way) ? 0 : way.used, purse = ed.getPlayerConsumePointMaxCap(way.currency, way.g_ticket_id);
            data.titleNum.text = way.name;
            data.body.text = way.body;
            data.NumberOfTimes.text = string.Format(ed.GetLanguageData("letters_open"), way.play_count);
            data.useJewelNum.text = price == 0 ? "-" : $"{price:#,0}";
            data.totalJewelNum.text = $"{purse:#,0}";
            data.useIcon.spriteName = data.totalIcon.spriteName = GashaButton.IconOf(way);
            data.error_.text = ed.GetLanguageData(way.currency switch
            {
                GameConfig.PresentItemType.FriendPoint => "system_270",
                GameConfig.PresentItemType.GashaTicket => "system_654",
                _ => "system_269",
            });
            data.gashaOK.SetActive(purse >= price);
            data.gashaNG.SetActive(purse < price);
            data.shop.isEnabled = Scenes.Exists(nameof(SceneList.SceneShop));
        }
    }
}
