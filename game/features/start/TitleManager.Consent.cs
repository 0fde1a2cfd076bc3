using static CommonButtonSetting;
using static TransitMode;

/// <summary>
/// Asks which data may be collected and stored. Pages from the server explain it. The player can allow all of it, a part or nothing, and is asked again when a
/// page has changed.
/// </summary>
public partial class TitleManager
{
    public Transform rootPageGDPRAgreementConfirm;
    public DataPageGDPRAgreementConfirm dataPageGDPRAgreementConfirm = new();

    private PageGDPRAgreementConfirm pageGDPRAgreementConfirm;

    public enum ViewType { Summary = 1, AdTargeting, Analytics }

    public enum AcceptPattern { AsseptAll, AsseptSelected, Reject }

    [Serializable]
    public class DataPageGDPRAgreementConfirm
    {
        public CommonButtonSetting summaryBtnSetting, adTargetingBtnSetting, analyticsBtnSetting;
        public CommonButtonSetting acceptAllBtnSetting, acceptSelectedBtnSetting, rejectAllBtnSetting;
        /// <summary>Rearranged if some of their buttons are hidden.</summary>
        public UIGrid tabs, answers;
        /// <summary>The checkbox for the current text.</summary>
        public SceneObject agreementCheckBoxRoot;
        public UICheckBox agreementCheckBox;
    }

    private sealed class PageGDPRAgreementConfirm(TitleManager manager, Transform root) : PageBase(manager, root)
    {
        private const int Size = 620, PositionY = WebViewManager.getWebviewPositionY + 90;

        private readonly DataPageGDPRAgreementConfirm data = manager.dataPageGDPRAgreementConfirm;
        private readonly HashSet<ViewType> accepted = [];
        private ViewType? nowViewType;

        private static WebViewManager web => WebViewManager.instance;

        public override bool isOnTransitMode(TransitMode mode) => mode == Title_GDPRAgreementConfirm;

        public override void Start()
        {
            base.Start();
            backKey = static _ => { }; // the player has to answer
            nowViewType = null;
            accepted.Clear();
            InitLayout();
            UpdateAcceptSelectedButton();
            SetViewType(ViewType.Summary);
        }

        /// <summary>With a single text, there is nothing to select.</summary>
        private void InitLayout()
        {
            bool isMultiTracking = ed.IsGDPRMultiTracking();
            data.adTargetingBtnSetting.sceneObject.SetActive(ed.IsUpdateGDPRAgreementAdTracking());
            data.analyticsBtnSetting.sceneObject.SetActive(ed.IsUpdateGDPRAgreementAnalytics());
            data.acceptSelectedBtnSetting.sceneObject.SetActive(isMultiTracking);
            data.tabs.Reposition();
            data.answers.Reposition();
            data.acceptAllBtnSetting.SetLabelText(ed.GetLanguageData(isMultiTracking ? "system_949" : "system_954"));
            data.rejectAllBtnSetting.SetLabelText(ed.GetLanguageData(isMultiTracking ? "system_948" : "system_953"));
        }

        /// <summary>Returns false if the text is already shown.</summary>
        public bool SetViewType(ViewType type)
        {
            if (type == nowViewType) return false;
            nowViewType = type;
            SetFocusTab(type == ViewType.Summary, data.summaryBtnSetting);
            SetFocusTab(type == ViewType.AdTargeting, data.adTargetingBtnSetting);
            SetFocusTab(type == ViewType.Analytics, data.analyticsBtnSetting);
            UpdateAgreementCheckBox(type);
            OpenWebview(type);
            return true;
        }

        private void UpdateAgreementCheckBox(ViewType type)
        {
            data.agreementCheckBoxRoot.SetActive(ed.IsGDPRMultiTracking() && type != ViewType.Summary);
            data.agreementCheckBox.SetCheckBox(accepted.Contains(type));
        }

        private void OpenWebview(ViewType type)
        {
            string url = GetWebviewURL(type);
            if (url == "") web.isLoadGDPR = true;
            else web.OpenWebView(url, Size, Size, 0, PositionY, 750, 1334, new WebPageGDPRCallback(() => manager != null && isOn));
        }

        private static void SetFocusTab(bool isFocus, CommonButtonSetting tab) => tab.SetButtonType(isFocus ? ButtonType.yellow : ButtonType.blueGray, isFocus);

        private static string GetWebviewURL(ViewType type)
        {
            string pattern = type == ViewType.Summary ? ed.GetGDPRSummaryURL() : ed.GetGDPRConfirmURL((int)type);
            return pattern.Replace("{0}", Uri.EscapeDataString(HttpConnect.GetEncryptValue(nm.getWebviewHeaderParams)));
        }

        public void OnClickAgreementCheckBox()
        {
            if (nowViewType is not { } type || type == ViewType.Summary) return;
            if (!accepted.Remove(type)) accepted.Add(type);
            UpdateAgreementCheckBox(type);
            UpdateAcceptSelectedButton();
            Play(SE_Type.SE_SELECT);
        }

        private void UpdateAcceptSelectedButton() => data.acceptSelectedBtnSetting.isEnabled = accepted.Count > 0;

        public void ClosePage(AcceptPattern pattern)
        {
            web.Close();
            AttributionManager.TrackingManualStartGlobal();
            TrackGDPREvent(pattern);
            ed.SetGDPRAgreement();
            Play(SE_Type.SE_SELECT);
            manager.TransitPage(NoticeOrTitle);
        }

        private void TrackGDPREvent(AcceptPattern pattern)
        {
            var answers = new Dictionary<AttributionManager.GDPRTrackingType, bool>();
            if (ed.IsUpdateGDPRAgreementAdTracking()) answers[AttributionManager.GDPRTrackingType.AdTargeting] = IsAccepted(ViewType.AdTargeting);
            if (ed.IsUpdateGDPRAgreementAnalytics()) answers[AttributionManager.GDPRTrackingType.Analytics] = IsAccepted(ViewType.Analytics);
            AttributionManager.GDPREvent(ed.playerParamInfo.GetTrackEventToken("gdpr"), answers);

            bool IsAccepted(ViewType type) => pattern == AcceptPattern.AsseptAll || pattern == AcceptPattern.AsseptSelected && accepted.Contains(type);
        }
    }

    /// <summary>Answers are ignored until the page has loaded.</summary>
    private static bool checkLoadGDPR => WebViewManager.instance.isLoadGDPR;

    public void OnClickGDPRAgreementConfirmAllOk() => Answer(AcceptPattern.AsseptAll);
    public void OnClickGDPRAgreementConfirmOk() => Answer(AcceptPattern.AsseptSelected);
    public void OnClickGDPRAgreementConfirmNo() => Answer(AcceptPattern.Reject);
    public void OnClickSummaryTab() => ChangeViewType(ViewType.Summary);
    public void OnClickAdTargetingTab() => ChangeViewType(ViewType.AdTargeting);
    public void OnClickAnalyticsTab() => ChangeViewType(ViewType.Analytics);

    public void OnClickGDPRAgreementCheckBox()
    {
        if (checkLoadGDPR) pageGDPRAgreementConfirm.OnClickAgreementCheckBox();
    }

    private void Answer(AcceptPattern pattern)
    {
        if (checkLoadGDPR && transitMode == Title_GDPRAgreementConfirm) pageGDPRAgreementConfirm.ClosePage(pattern);
    }

    private void ChangeViewType(ViewType type)
    {
        if (checkLoadGDPR && pageGDPRAgreementConfirm.SetViewType(type)) Play(SE_Type.SE_SELECT);
    }

    /// <summary>Opens the page if it can be reached. Otherwise the player is asked at the next start, and no data is collected before.</summary>
    private void LoadGDPR()
    {
        if (CommonManager.isInstance) cm.ConnectOpen();
        nm.GetURLStatusCode(Go, _ => Go(false));

        void Go(bool isThere)
        {
            if (CommonManager.isInstance) cm.ConnectClose();
            if (this != null) TransitPage(isThere ? Title_GDPRAgreementConfirm : NoticeOrTitle);
        }
    }
}
