using Net;
using static CommonManager;
using static TransitMode;

/// <summary>Takes over the player from another device, using the player's id and the transfer code from there.</summary>
public partial class TitleManager
{
    public Transform rootPageTitleInheritTop, rootPageInputSecretCode;
    public DataInputSecretCode dataInputSecretCode = new();

    [NotKept] public string publicId = "", transferCode = "";

    public UILabel transferText, transferOkText;

    private bool isTransferring;

    [Serializable]
    public class DataInputSecretCode
    {
        public UIButton CbsSecretCodeInputOk;
        /// <summary>Both have to be filled up to their limit of characters.</summary>
        public UIInput publicIdInput, transferCodeInput;

        public bool isComplete => publicIdInput.value.Length == publicIdInput.characterLimit
            && transferCodeInput.value.Length == transferCodeInput.characterLimit;
    }

    private sealed class PageTitleInheritTop(TitleManager manager, Transform root) : PlainPage(manager, root, Title_InheritTop, () =>
    {
        bool isWithin = NetworkManager.isServerWithin;
        manager.transferText.text = ed.GetLanguageData(isWithin ? "transfer_folder" : "transfer_text", Folders.data);
        manager.transferOkText.text = ed.GetLanguageData(isWithin ? "transfer_copy" : "common_name_395");
    });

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

    private sealed class PageInheritSelect(TitleManager manager) : PageWindow(manager, Title_InheritSelect, () =>
        cm.pageManager.pageDialogWindow.Open("", ed.GetLanguageData("ui_title_0020"), ed.GetLanguageData("ui_other_0053"), ed.GetLanguageData("ui_other_0052"),
            Then(manager.OnClickInheritSelectOk), Then(manager.OnClickInheritSelectCancel)));

    private sealed class PageInheritConfirm(TitleManager manager) : PageWindow(manager, Title_InheritConfirm, () =>
        cm.pageManager.pageDialogWindow.Open("", ed.GetLanguageData("transfer_text"), ed.GetLanguageData("common_name_395"), ed.GetLanguageData("ui_other_0052"),
            Then(manager.OnClickPageInheritConfirmOk), Then(manager.OnClickPageInheritConfirmCancel)));

    public void OnClickInheritButton() => Go(Title_InheritTop);
    public void OnClickTitleInferitTopOk()
    {
        if (!NetworkManager.isServerWithin)
        {
            Go(Title_InputSecretCode);
            return;
        }
        Play(SE_Type.SE_SELECT);
        ClipboardHelper.SetClipBoard(Folders.data);
        cm.OpenConfirmDialog(ConfirmDialogType.IdCopySuccess, static close => close());
    }

    public void OnChangeInput() => dataInputSecretCode.CbsSecretCodeInputOk.isEnabled = dataInputSecretCode.isComplete;

    public void OnClickInputSecretCodeOk()
    {
        if (!dataInputSecretCode.isComplete) return;
        (publicId, transferCode) = (dataInputSecretCode.publicIdInput.value, dataInputSecretCode.transferCodeInput.value);
        Go(Title_InheritSelect);
    }

    public void OnClickInputSecretCodeCancel() => sm.Go(Title_Title);

    public void OnClickPageInheritConfirmOk() => sm.Go(Title_InputSecretCode);
    public void OnClickPageInheritConfirmCancel() => sm.Go(Title_InheritSelect);

    public void OnClickInheritSelectCancel() => sm.Go(Title_Title);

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
            AnswerTransfer(answer);
        });
    }

    private void AnswerTransfer(CommonData answer)
    {
        switch ((StatusCode)answer.status_code)
        {
            case StatusCode.OK: OpenInheritSuccess((answer as NetworkManager.ResInput)?.player_name); break;
            case StatusCode.BadRequest:
                cm.OpenConfirmDialog(ConfirmDialogType.BadRequest, Then(static () => sm.Go(Title_Title)));
                break;
            case StatusCode.NoDataTransferCode: OpenInheritFailure(ConfirmFrameWindowType.InheritFailureInputError, Title_InputSecretCode); break;
            case StatusCode.DeniedSelfTransferCode: OpenInheritFailure(ConfirmFrameWindowType.InheritFailureSameDevice, Title_InputSecretCode); break;
            case StatusCode.DeniedAccountTransferCode: OpenInheritFailureDeniedAccount(Title_InputSecretCode); break;
            default: cm.OpenConfirmDialog(ConfirmDialogType.NetworkConflict, Then(static () => sm.Go(Title_InputSecretCode))); break;
        }
    }

    /// <summary>Restarts the game with the new player.</summary>
    private void OpenInheritSuccess(string name)
    {
        sm.Go(Title_Title);
        cm.OpenConfirmFrameWindow(ConfirmFrameWindowType.InheritSuccess, Then(() =>
        {
            ed.userInfo.ResetDL();
            OnClickClearCacheCompleteOk();
        }), name);
    }

    private void OpenInheritFailure(ConfirmFrameWindowType reason, TransitMode page) => cm.OpenConfirmFrameWindow(reason, Then(() => sm.Go(page)));

    private void OpenInheritFailureDeniedAccount(TransitMode page) => cm.OpenCommonDialog(CommonDialogType.InheritFailureDeniedAccountError,
        Then(() =>
        {
            UIManager.OpenBrowser(ed.playerParamInfo.infomationURL);
            sm.Go(Title_InheritSelect);
        }), Then(() => sm.Go(page)));
}
