using Net;
using static CommonManager;
using static GameConfig;
using static SceneList;
using static SelectGashaData;
using static TransitMode;

/// <summary>Where the rows of the menus lead.</summary>
public partial class UIManager
{
    public void OnClickSelectShopMenu(ShopMenuType row)
    {
        Play(SE_Type.SE_SELECT);
        switch (row)
        {
            case ShopMenuType.JewellPurchase: sm.Go(Shop_CheckJewellPurchase); break;
            case ShopMenuType.RecoverStamina: sm.Go(Shop_StaminaRecovery); break;
            case ShopMenuType.RecoverArenaPoint: sm.Go(Shop_RecoverArenaPoint); break;
            case ShopMenuType.UnitListExtend: Extend(ed.getCharaListAddLimit, Shop_UnitListExtend, ConfirmDialogType.ShopCharaListLimit); break;
            case ShopMenuType.FriendListExtend: Extend(ed.getFriendListAddLimit, Shop_FriendListExtend, ConfirmDialogType.ShopFriendListLimit); break;
            case ShopMenuType.TavolenShop: EnterExchange(JewelShopType.Tavolen, JewelShopType.Trial, JewelShopType.League); break;
            case ShopMenuType.TrialCoinShop: EnterExchange(JewelShopType.Trial); break;
            case ShopMenuType.LeagueCoinShop: EnterExchange(JewelShopType.League); break;
            case ShopMenuType.LimitedCoinShop:
                nm.JewelShopLimitedList(answer =>
                {
                    if (NetworkManager.IsJewelShopResponseOk((StatusCode)answer.status_code) && ed.openLimitedShops.Count > 0)
                        sm.Go(Shop_LimitedCoinFirst);
                });
                break;
        }
    }

    private static void Extend(uint room, TransitMode page, ConfirmDialogType full)
    {
        if (room != 0) sm.Go(page);
        else cm.OpenConfirmDialog(full, static close =>
        {
            close();
            sm.Go(Shop_MenuTop);
        });
    }

    /// <summary>Into the first of these shops that offers something; a single one is entered in any case.</summary>
    private static void EnterExchange(params JewelShopType[] shops) => nm.JewelShopList(answer =>
    {
        if (!NetworkManager.IsJewelShopResponseOk((StatusCode)answer.status_code)) return;
        foreach (var shop in shops)
        {
            if (shops.Length > 1 && nm.GetTavolenProductList(shop).Count == 0) continue;
            sm.Go(shop switch { JewelShopType.Trial => Shop_TrialCoinTop, JewelShopType.League => Shop_LeagueCoinTop, _ => Shop_TavolenTop });
            return;
        }
    });

    public void OnClickSelectOtherMenu(OtherMenuType row)
    {
        if (sm.GetSceneCache(SceneOtherMenu) == null) return;
        Play(SE_Type.SE_SELECT);
        switch (row)
        {
            case OtherMenuType.Support when ed.getSupportURL == "": WebviewPageManager.instance.OpenSupportWebview(); break;
            case OtherMenuType.Support: OpenBrowser(ed.getSupportURL); break;
            case OtherMenuType.ConfirmJewellNum:
                nm.Date(static answer =>
                {
                    if (answer.status_code == (int)StatusCode.OK) sm.Go(OtherMenu_JewelConfirm);
                });
                break;
            case OtherMenuType.Agreement_Top when HasAddress(ed.playerParamInfo.agreementURL): OpenOwnPage(ed.playerParamInfo.agreementURL); break;
            case OtherMenuType.PrivacyPolicy when HasAddress(ed.playerParamInfo.privacyPolicyURL): OpenOwnPage(ed.playerParamInfo.privacyPolicyURL); break;
            case OtherMenuType.GoToTitle: CheckTitleMoveDialog(); break;
            case OtherMenuType.ConfirmAgreement: cm.AgreementOpen(ed.GetAgreementData(), cm.AgreementClose); break;
            case OtherMenuType.ConfirmQuotient: cm.AgreementOpen(ed.GetQuotientData(), cm.AgreementClose); break;
            case OtherMenuType.ConfirmSettlement: cm.AgreementOpen(ed.GetSettlementData(), cm.AgreementClose); break;
            case OtherMenuType.PrivacyOptions: OpenBrowser(ed.GetGDPRPrivacyOptionsURL()); break;
            default:
                if (PageOf(row) is { } page) sm.Go(page);
                break;
        }
    }

    private static TransitMode? PageOf(OtherMenuType row) => row switch
    {
        OtherMenuType.Setting => OtherMenu_Setting,
        OtherMenuType.Help_Main => OtherMenu_HelpMain,
        OtherMenuType.ConfirmLogin => OtherMenu_LoginConfirm,
        OtherMenuType.ChangePlayerName => OtherMenu_Rename,
        OtherMenuType.DataTakeOver => OtherMenu_Inherit_Top,
        OtherMenuType.Agreement_Top => OtherMenu_Agreement_Top,
        OtherMenuType.PrivacyPolicy => OtherMenu_PrivacyPolicy,
        OtherMenuType.CopyRight => OtherMenu_CopyRight,
        OtherMenuType.RightsExpression => OtherMenu_RightsExpression,
        OtherMenuType.Help_Sub => OtherMenu_HelpSub,
        OtherMenuType.Help_Description => OtherMenu_HelpDescription,
        OtherMenuType.ConfirmBirthDay => OtherMenu_BithDayConfirm,
        _ => null,
    };

    public void CheckTitleMoveDialog() => cm.OpenCommonDialog(CommonDialogType.TitleConfirmationMove, static close =>
    {
        close();
        sm.Go(Boot_Top);
    }, static close =>
    {
        close();
        sm.Go(OtherMenu_Top);
    });

    public void OnClickSelectFriendMenu(FriendMenuType row)
    {
        if (sm.GetSceneCache(SceneFriendMenu) == null || !Enum.IsDefined(row)) return;
        Play(SE_Type.SE_SELECT);
        if (row == FriendMenuType.SerchFriend) ed.paramMode = BattleMode.Normal;
        (ed.friendListType, var page) = row switch
        {
            FriendMenuType.HelperSetting => (ExternalData.FriendListType.List, Friend_HelperSetting),
            FriendMenuType.SerchFriend => (ExternalData.FriendListType.List, Friend_SearchFriend),
            FriendMenuType.MailBox => (ExternalData.FriendListType.MailBox, Friend_Top_MailBox),
            FriendMenuType.AcceptList => (ExternalData.FriendListType.Accept, Friend_Top_Accept),
            FriendMenuType.RequestList => (ExternalData.FriendListType.Request, Friend_Top_Request),
            _ => (ExternalData.FriendListType.List, Friend_Top),
        };
        sm.Go(page);
    }

    public void OnClickSelectPresent(BoxData present, Action callback) => callback?.Invoke();

    // ---- draws --------------------------------------------------------------------------------------------------

    private static void ShowGasha(TransitMode page)
    {
        Play(SE_Type.SE_SELECT);
        if (sm.GetSceneCache(SceneGacha) != null) sm.Go(page);
    }

    /// <summary>From what was drawn back to the draw, or to all of them if it can't be made again.</summary>
    public void ExitGashaEvent()
    {
        if (TutorialManager.Tell()) return;
        var chosen = ed.selectGashaData;
        switch ((GashaType)chosen.gasha_type)
        {
            case GashaType.Friend: sm.Go(Gasha_FriendGashaConfirm); break;
            case GashaType.Tutorial: sm.Go(Gasha_RareGashaConfirm); break;
            case GashaType.Stepup when chosen.gasha_stepup_id != 0:
                LoadSceneFromTransitParam(new(SceneGacha, Gasha_Top) { stepups = nm.GetStepUpGashaRareGashaList(chosen.gasha_stepup_id) });
                break;
            case GashaType.Stepup or GashaType.DailyFree: sm.Go(Gasha_Top); break;
            case GashaType.DailySingle or GashaType.DailyEventOneMulti: Return(ed.isPlayRareDayliyGasha(ed.GetRareGashaData(chosen.gasha_id))); break;
            case GashaType.Rare or GashaType.Event or GashaType.EventOneMulti or GashaType.Single: Return(ed.isPlayRareLimitGasha(ed.GetRareGashaData(chosen.gasha_id))); break;
            case GashaType.Ticket: sm.Go(Gasha_TicketGashaConfirm); break;
            default:
                sm.BackAction();
                return;
        }
        Play(SE_Type.SE_SELECT);

        static void Return(bool isAgain) => sm.Go(isAgain ? Gasha_RareGashaConfirm : Gasha_Top);
    }

    // ---- addresses ----------------------------------------------------------------------------------------------

    /// <summary>Whether a legal text is read in the browser. Else the game shows its own.</summary>
    public static bool HasAddress(string url) => !SystemConfig.isJapanRom && url != "";

    /// <summary>The tables name pages of the game's own site without its address.</summary>
    public static void OpenOwnPage(string url) => OpenBrowser(url.StartsWith('/') ? nm.kvqURL.TrimEnd('/') + url : url);
}

[Awaiting("draws that are chosen from a list")]
public partial class UIManager
{
    public void OnClickSelectRareGasha(GashaRareData gasha) => ShowGasha(Gasha_RareGashaConfirm);
    public void OnClickFriendGasha() => ShowGasha(Gasha_FriendGashaConfirm);
}
