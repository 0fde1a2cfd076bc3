using static TransitMode;

/// <summary>The terms. They come back until the player has agreed to the present ones.</summary>
public partial class TitleManager
{
    private sealed class PageAgreementCheck(ManagerPageBase manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Title_AgreementCheck or (>= Title_StartAgreementConfirm and <= Title_StartAgreementJewelConfirm);
    }

    public void OnClickAgreementCheckOk()
    {
        PlaySelect();
        ed.userInfo.SetRuleData(ed.playerParamInfo.ruleVersion);
        AttributionManager.TrackingManualStartGlobal();
        TransitPage(ed.IsOpenImportantNotice() ? Title_Webview : Title_Title);
    }

    public void OnClickAgreementCheckNo()
    {
        PlaySelect();
        TransitPage(Title_Title);
    }

    public void OnClickAgreementCheckAgreement() => OpenPage(ed.playerParamInfo.agreementURL);

    public void OnClickPrivacyPolicyButton() => OpenPage(ed.playerParamInfo.privacyPolicyURL);

    /// <summary>The tables name pages of the game's own site without its address.</summary>
    private static void OpenPage(string url)
    {
        PlaySelect();
        UIManager.OpenBrowser(url.StartsWith('/') ? nm.kvqURL.TrimEnd('/') + url : url);
    }

    private static void PlaySelect() => am.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
}
