using Net;
using static CommonManager;
using static TransitMode;

/// <summary>Takes over the player of another device, by his number and the code that he has noted there.</summary>
public partial class TitleManager
{
    public Transform rootPageTitleInheritTop, rootPageInputSecretCode;
    public DataInputSecretCode dataInputSecretCode = new();

    [NotKept] public string publicId = "", transferCode = "";

    private bool isTransferring;

    [Serializable]
    public class DataInputSecretCode
    {
        public UIButton CbsSecretCodeInputOk;
        /// <summary>Each takes as many letters as its text has.</summary>
        public UIInput publicIdInput, transferCodeInput;

        public bool isComplete => publicIdInput.value.Length == publicIdInput.characterLimit && transferCodeInput.value.Length == transferCodeInput.characterLimit;
    }

    private sealed class PageTitleInheritTop(ManagerPageBase manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Title_InheritTop;
    }

    private sealed class PageInputSecretCode(TitleManager manager, Transform root) : PageBase(manager, root)
    {
        private bool firstOpen = true;

        public override bool isOnTransitMode(TransitMode mode) => mode == Title_InputSecretCode;

        public override void Start()
        {
            base.Start();
            var data = manager.dataInputSecretCode;
            if (firstOpen) data.publicIdInput.value = data.transferCodeInput.value = "";
            firstOpen = false;
            manager.OnChangeInput();
        }
    }

    private void AddTransferPages()
    {
        pages.AddPage(new PageWindow(this, Title_InheritSelect, () => cm.pageManager.pageDialogWindow.Open("", ed.GetLanguageData("ui_title_0020"),
            ed.GetLanguageData("ui_other_0053"), ed.GetLanguageData("ui_other_0052"), Then(OnClickInheritSelectOk), Then(OnClickInheritSelectCancel))));
        pages.AddPage(new PageTitleInheritTop(this, rootPageTitleInheritTop));
        pages.AddPage(new PageInputSecretCode(this, rootPageInputSecretCode));
    }

    public void OnClickInheritButton() => Go(Title_InheritTop);
    public void OnClickTitleInferitTopOk() => Go(Title_InputSecretCode);

    public void OnChangeInput() => dataInputSecretCode.CbsSecretCodeInputOk.isEnabled = dataInputSecretCode.isComplete;

    public void OnClickInputSecretCodeOk()
    {
        if (!dataInputSecretCode.isComplete) return;
        (publicId, transferCode) = (dataInputSecretCode.publicIdInput.value, dataInputSecretCode.transferCodeInput.value);
        Go(Title_InheritSelect);
    }

    public void OnClickInputSecretCodeCancel()
    {
        am.SE_UI_play(AudioManager.SE_Type.SE_CANCEL_AUDIO, ed.getSEVolume, false);
        TransitPage(Title_Title);
    }

    public void OnClickInheritSelectCancel() => TransitPage(Title_Title);

    public void OnClickInheritSelectOk()
    {
        if (isTransferring) return;
        if (!ulong.TryParse(publicId, out ulong id))
        {
            OpenInheritFailure(ConfirmFrameWindowType.InheritFailureInputError, Title_Title);
            return;
        }
        isTransferring = true;
        nm.Input(id, transferCode, answer =>
        {
            if (this == null) return;
            isTransferring = false;
            AnswerTransfer((StatusCode)answer.status_code);
        });
    }

    private void AnswerTransfer(StatusCode status)
    {
        switch (status)
        {
            case StatusCode.OK: OpenInheritSuccess(); break;
            case StatusCode.BadRequest:
                cm.OpenConfirmDialog(ConfirmDialogType.BadRequest, Then(static () => sm.LoadScene(SceneList.SceneTitle, Title_Title, false, false, null)));
                break;
            case StatusCode.NoDataTransferCode: OpenInheritFailure(ConfirmFrameWindowType.InheritFailureInputError, Title_InputSecretCode); break;
            case StatusCode.DeniedSelfTransferCode: OpenInheritFailure(ConfirmFrameWindowType.InheritFailureSameDevice, Title_InputSecretCode); break;
            case StatusCode.DeniedAccountTransferCode: OpenInheritFailureDeniedAccount(Title_InputSecretCode); break;
            default: TransitPage(Title_Title); break; // its own window has told why
        }
    }

    /// <summary>The game begins anew with the player who has come.</summary>
    private void OpenInheritSuccess()
    {
        TransitPage(Title_Title);
        cm.OpenConfirmFrameWindow(ConfirmFrameWindowType.InheritSuccess, Then(() =>
        {
            ed.userInfo.ResetDL();
            OnClickClearCacheCompleteOk();
        }));
    }

    private void OpenInheritFailure(ConfirmFrameWindowType reason, TransitMode page) => cm.OpenConfirmFrameWindow(reason, Then(() => TransitPage(page)));

    private void OpenInheritFailureDeniedAccount(TransitMode page) => cm.OpenCommonDialog(CommonDialogType.InheritFailureDeniedAccountError,
        Then(() =>
        {
            UIManager.OpenBrowser(ed.playerParamInfo.infomationURL);
            TransitPage(page);
        }), Then(() => TransitPage(page)));
}
