using static CommonManager;
using static TransitMode;

/// <summary>The player's id and a code. Both are needed to continue on another device.</summary>
public partial class OtherMenuPageManager
{
    public UILabel UserIdValue, SecretCodeValue, transferText, transferOkText;

    private string publishCode = "";
    private bool isPublishing;

    private sealed class PageOtherMenuInheritTop(OtherMenuPageManager manager, Transform root) : PlainPage(manager, root, OtherMenu_Inherit_Top, () =>
    {
        bool isWithin = NetworkManager.isServerWithin;
        manager.transferText.text = ed.GetLanguageData(isWithin ? "settings_transfer_folder" : "settings_transfer", Folders.data);
        manager.transferOkText.text = ed.GetLanguageData(isWithin ? "transfer_copy" : "settings_transfer_code");
    });

    public void OnClickInheritConfirmOK()
    {
        if (NetworkManager.isServerWithin)
        {
            Copy(Folders.data);
            return;
        }
        if (isPublishing) return;
        isPublishing = true;
        Play(SE_Type.SE_SELECT);
        nm.Publish(answer =>
        {
            isPublishing = false;
            if (answer.status_code != (int)StatusCode.OK) Tell(ConfirmDialogType.NetworkConflict, BackToMenu);
            else
            {
                publishCode = ed.getSecretCode;
                sm.Go(OtherMenu_InheritData);
            }
        });
    }

    private sealed class PageOtherMenuInheritData(OtherMenuPageManager manager, Transform root) : PlainPage(manager, root, OtherMenu_InheritData, () =>
        (manager.UserIdValue.text, manager.SecretCodeValue.text) = ($"{ed.getPublicId:D}", manager.publishCode));

    public void OnClickInheritDataOK() => Go(OtherMenu_Top);

    public void OnClickInheritDataCopyButton() => Copy($"{ed.getPublicId}\n{publishCode}");

    private static void Copy(string text)
    {
        Play(SE_Type.SE_SELECT);
        try
        {
            ClipboardHelper.SetClipBoard(text);
            Tell(ConfirmDialogType.IdCopySuccess, null);
        }
        catch (Exception failure)
        {
            Log.Error("The transfer can't be copied", failure);
            Tell(ConfirmDialogType.IdCopyError, null);
        }
    }

    /// <summary>Opens the device's mail program.</summary>
    public void OnClickInheritDataSendMailButton()
    {
        string subject = ed.GetLanguageData("system_480"), body = ed.GetLanguageData("system_481", publishCode, ed.getPublicId);
        Services.device.Open($"mailto:?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");
    }
}
