using static TransitMode;

/// <summary>Texts that are required by law, and the window that links to them.</summary>
public partial class CommonPageManager
{
    public Transform rootPageAgreement, rootPageAgreementConfirm;
    public DataPageAgreement dataPageAgreement = new();
    public DataPageAgreementConfirm dataPageAgreementConfirm = new();

    public PageAgreement pageAgreement { get; private set; }
    public PageAgreementConfirm pageAgreementConfirm { get; private set; }

    [Serializable]
    public sealed class DataPageAgreement
    {
        public UISprite sheet;
        public UILabel title, AgreementLabel;
        public UIScrollView uiScrollView;
        public UIButton ok;
    }

    [Serializable]
    public sealed class DataPageAgreementConfirm : CommonDialogSetting
    {
        public UILabel titleLabel;
    }

    private void AddAgreementPages()
    {
        pages.AddPage(pageAgreement = new(this, rootPageAgreement));
        pages.AddPage(pageAgreementConfirm = new(this, rootPageAgreementConfirm));
    }

    public void OnClickAgreementOk() => pageAgreement.Leave();

    public void OnClickAgreementQuotientButton() => pageAgreementConfirm.Read(ed.GetQuotientData());
    public void OnClickAgreementSettlementButton() => pageAgreementConfirm.Read(ed.GetSettlementData());
    public void OnClickAgreementAppCurrencyButton() => pageAgreementConfirm.Read(ed.GetCurrencyData());

    /// <summary>Shows one long text.</summary>
    public sealed class PageAgreement(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly int most = manager.dataPageAgreement.sheet.height;
        private readonly Vector3 viewPlace = manager.dataPageAgreement.uiScrollView.transform.localPosition,
            okPlace = manager.dataPageAgreement.ok.transform.localPosition, titlePlace = manager.dataPageAgreement.title.transform.localPosition;

        private string text;
        private Action callback;

        public override bool isOnTransitMode(TransitMode mode) => mode == Common_Agreement;

        public void Open(string text, Action callback)
        {
            (this.text, this.callback) = (text, callback);
            backKey = _ => callback?.Invoke();
            manager.TransitPage(Common_Agreement);
        }

        public override void Start()
        {
            base.Start();
            var (view, label) = (manager.dataPageAgreement.uiScrollView, manager.dataPageAgreement.AgreementLabel);
            // The first line is the title if an empty line follows.
            string[] parts = text.Split("\n\n", 2);
            (manager.dataPageAgreement.title.text, label.text) = parts.Length == 2 && !parts[0].Contains('\n') ? (parts[0], parts[1]) : ("", text);
            EndBelow(label, view);
            view.ResetPosition();
            label.Get<BoxCollider>().enabled = label.height > view.panel.clipSize.y || text.Contains("[url="); // it can be scrolled, or has links
            manager.dataPageCommon.SystemColliderEnable(true);
        }

        /// <summary>Reduces the height of the sheet if the text is short.</summary>
        private void EndBelow(UILabel label, UIScrollView view)
        {
            var data = manager.dataPageAgreement;
            int free = Math.Max(0, (int)view.panel.clipSize.y - 2 * (int)view.panel.clipSoftness.y - label.height);
            var half = new Vector3(0, free / 2);
            data.sheet.height = most - free;
            (view.transform.localPosition, data.title.transform.localPosition) = (viewPlace - half, titlePlace - half);
            data.ok.transform.localPosition = okPlace + half;
        }

        public override void End()
        {
            base.End();
            manager.dataPageCommon.SystemColliderEnable(false);
        }

        public void Leave()
        {
            Play(SE_Type.SE_CANCEL_AUDIO);
            callback?.Invoke();
        }
    }

    /// <summary>A window with links to the texts about purchases. It stays open until the player closes it.</summary>
    public sealed class PageAgreementConfirm(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_AgreementConfirm, manager.dataPageAgreementConfirm)
    {
        private Action callback;

        public void Open(string title, Action callback)
        {
            this.callback = callback;
            dialog.SetState("", "", ed.GetLanguageData("ui_title_0018"), FreeBackKey(close =>
            {
                close();
                callback?.Invoke();
            }), false);
            if (!string.IsNullOrEmpty(title)) manager.dataPageAgreementConfirm.titleLabel.text = title;
            Open(isScroll: false, closesPage: false);
        }

        /// <summary>Opens a text, and returns to this window afterwards.</summary>
        public void Read(string text)
        {
            Play(SE_Type.SE_SELECT);
            manager.pageAgreement.Open(text, () => Open("", callback));
        }

        protected override SE_Type yesSound => SE_Type.SE_CANCEL_AUDIO;
    }
}
