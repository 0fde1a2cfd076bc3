using static TransitMode;

/// <summary>The terms of use. They are shown until the player has agreed to the current version.</summary>
public partial class TitleManager
{
    private sealed class PageAgreementCheck(TitleManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Title_AgreementCheck or (>= Title_StartAgreementConfirm and <= Title_StartAgreementJewelConfirm);

        public override void Start()
        {
            base.Start();
            backKey = _ => manager.OnClickAgreementCheckNo();
        }
    }

    /// <summary>Shows one of the texts over the question.</summary>
    private sealed class PageText(TitleManager manager, TransitMode own, Func<string> text) : PlainPage(manager, null, own, () =>
        cm.AgreementOpen(text(), () =>
        {
            cm.AgreementClose();
            if (manager != null) manager.TransitPage(Title_AgreementCheck);
        }));

    private static TransitMode NoticeOrTitle => ed.IsOpenImportantNotice() ? Title_Webview : Title_Title;

    public void OnClickAgreementCheckOk()
    {
        ed.userInfo.SetRuleData(ed.playerParamInfo.ruleVersion);
        if (ed.IsOpenGDPRAgreement())
        {
            LoadGDPR();
            return;
        }
        AttributionManager.TrackingManualStartGlobal();
        TransitPage(NoticeOrTitle);
    }

    public void OnClickAgreementCheckNo() => TransitPage(Title_Title);

    public void OnClickAgreementCheckAgreement() => OpenText(Title_StartAgreementConfirm, ed.playerParamInfo.agreementURL);

    public void OnClickPrivacyPolicyButton() => OpenText(Title_StartPrivacyPolicyConfirm, ed.playerParamInfo.privacyPolicyURL);

    public void OnClickAgreementAppCurrencyButton()
    {
        Play(SE_Type.SE_SELECT);
        TransitPage(Title_StartAgreementJewelConfirm);
    }

    private void OpenText(TransitMode page, string url)
    {
        Play(SE_Type.SE_SELECT);
        if (UIManager.HasAddress(url)) UIManager.OpenOwnPage(url);
        else TransitPage(page);
    }
}
