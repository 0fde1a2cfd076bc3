using Net;
using static TransitMode;

/// <summary>The entries of the menu with settings, help and everything else, and of the pages that belong to it.</summary>
public partial class UIManager
{
    public static readonly MenuEntry[] OtherMenu =
    [
        new((int)OtherMenuType.Setting, static () => sm.Go(OtherMenu_Setting)),
        new((int)OtherMenuType.Support, static () =>
        {
            if (ed.getSupportURL == "") WebviewPageManager.instance.OpenSupportWebview();
            else OpenBrowser(ed.getSupportURL);
        }),
        new((int)OtherMenuType.Help_Main, static () => sm.Go(OtherMenu_HelpMain)),
        new((int)OtherMenuType.Help_Sub, static () => sm.Go(OtherMenu_HelpSub)),
        new((int)OtherMenuType.Help_Description, static () => sm.Go(OtherMenu_HelpDescription)),
        new((int)OtherMenuType.ConfirmJewellNum, static () => nm.Date(static answer =>
        {
            if (answer.status_code == (int)StatusCode.OK) sm.Go(OtherMenu_JewelConfirm);
        })),
        new((int)OtherMenuType.ConfirmLogin, static () => sm.Go(OtherMenu_LoginConfirm)),
        new((int)OtherMenuType.ChangePlayerName, static () => sm.Go(OtherMenu_Rename)),
        new((int)OtherMenuType.DataTakeOver, static () => sm.Go(OtherMenu_Inherit_Top)),
        new((int)OtherMenuType.Agreement_Top, static () => Read(ed.playerParamInfo.agreementURL, OtherMenu_Agreement_Top)),
        new((int)OtherMenuType.PrivacyPolicy, static () => Read(ed.playerParamInfo.privacyPolicyURL, OtherMenu_PrivacyPolicy)),
        new((int)OtherMenuType.CopyRight, static () => sm.Go(OtherMenu_CopyRight)),
        new((int)OtherMenuType.RightsExpression, static () => sm.Go(OtherMenu_RightsExpression)),
        new((int)OtherMenuType.GoToTitle, static () => instance.CheckTitleMoveDialog()),
        new((int)OtherMenuType.ConfirmAgreement, static () => cm.AgreementOpen(ed.GetAgreementData(), cm.AgreementClose)),
        new((int)OtherMenuType.ConfirmQuotient, static () => cm.AgreementOpen(ed.GetQuotientData(), cm.AgreementClose)),
        new((int)OtherMenuType.ConfirmSettlement, static () => cm.AgreementOpen(ed.GetSettlementData(), cm.AgreementClose)),
        new((int)OtherMenuType.ConfirmBirthDay, static () => sm.Go(OtherMenu_BithDayConfirm)),
        new((int)OtherMenuType.PrivacyOptions, static () => OpenBrowser(ed.GetGDPRPrivacyOptionsURL())),
    ];

    public void OnClickSelectOtherMenu(OtherMenuType row)
    {
        if (sm.GetSceneCache(SceneList.SceneOtherMenu) == null) return;
        Play(SE_Type.SE_SELECT);
        MenuEntry.Of(OtherMenu, (int)row)?.enter();
    }

    private static void Read(string address, TransitMode page)
    {
        if (HasAddress(address)) OpenOwnPage(address);
        else sm.Go(page);
    }
}
