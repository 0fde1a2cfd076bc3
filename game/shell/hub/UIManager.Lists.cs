using Net;
using static CommonManager;
using static GameConfig;
using static SceneList;
using static SelectGashaData;
using static TransitMode;

/// <summary>Actions that several menus share: the title, draws, and pages in the browser.</summary>
public partial class UIManager
{
    public void CheckTitleMoveDialog() => cm.OpenCommonDialog(CommonDialogType.TitleConfirmationMove, static close =>
    {
        close();
        sm.Go(Boot_Top);
    }, static close =>
    {
        close();
        sm.Go(OtherMenu_Top);
    });

    public void OnClickSelectPresent(BoxData present, Action callback) => callback?.Invoke();

    // ---- draws --------------------------------------------------------------------------------------------------

    /// <summary>Returns from the result to the same draw, or to the list of draws if it can't be repeated.</summary>
    public void ExitGashaEvent()
    {
        if (TutorialManager.Tell()) return;
        var chosen = ed.selectGashaData;
        var draw = ed.GetRareGashaData(chosen.gasha_id);
        switch ((GashaType)chosen.gasha_type)
        {
            case GashaType.Friend: sm.Go(ed.getFriendPoint < chosen.used ? Gasha_Top : Gasha_FriendGashaConfirm); break;
            case GashaType.Tutorial: sm.Go(Gasha_RareGashaConfirm); break;
            case GashaType.Stepup when chosen.gasha_stepup_id != 0:
                LoadSceneFromTransitParam(new(SceneGacha, Gasha_Top) { stepups = nm.GetStepUpGashaRareGashaList(chosen.gasha_stepup_id) });
                break;
            case GashaType.Stepup or GashaType.DailyFree: sm.Go(Gasha_Top); break;
            case GashaType.DailySingle or GashaType.DailyEventOneMulti: Return(ed.isPlayRareDayliyGasha(draw)); break;
            case GashaType.Rare or GashaType.Event or GashaType.EventOneMulti or GashaType.Single: Return(ed.isPlayRareLimitGasha(draw)); break;
            case GashaType.Ticket: sm.Go(ed.GetGashaTicketPossess(chosen.g_ticket_id) < chosen.used ? Gasha_Top : Gasha_TicketGashaConfirm); break;
            default:
                sm.GoBack();
                return;
        }
        Play(SE_Type.SE_SELECT);

        // After a free draw, the next one is only offered if it is free, too. It isn't offered either if the player can't pay for it.
        void Return(bool isAgain)
        {
            uint price = draw.PriceOf(chosen.play_count > 1);
            sm.Go(isAgain && (chosen.used > 0 || price == 0) && price <= ed.getPlayerJewel ? Gasha_RareGashaConfirm : Gasha_Top);
        }
    }

    // ---- addresses ----------------------------------------------------------------------------------------------

    /// <summary>Whether a legal text opens in the browser. Otherwise, the game shows its own text.</summary>
    public static bool HasAddress(string url) => !SystemConfig.isJapanRom && url != "";

    /// <summary>In the tables, the addresses of pages on the game's own site are relative.</summary>
    public static void OpenOwnPage(string url) => OpenBrowser(url.StartsWith('/') ? nm.kvqURL.TrimEnd('/') + url : url);
}

[Offered]
public partial class UIManager
{
    private static void ShowGasha(TransitMode page)
    {
        Play(SE_Type.SE_SELECT);
        if (sm.GetSceneCache(SceneGacha) != null) sm.Go(page);
    }

    public void OnClickSelectRareGasha(GashaRareData gasha) => ShowGasha(Gasha_RareGashaConfirm);
    public void OnClickFriendGasha() => ShowGasha(Gasha_FriendGashaConfirm);
}
