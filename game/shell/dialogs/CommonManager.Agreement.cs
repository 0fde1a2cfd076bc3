/// <summary>The windows that show terms.</summary>
public partial class CommonManager
{
    /// <summary>The caller closes the window when the player has read the text.</summary>
    public void AgreementOpen(string text, Action callback)
    {
        if (isReady) pageManager.pageAgreement.Open(text, callback);
    }

    public void AgreementClose()
    {
        if (isReady) pageManager.NextPage(TransitMode.Common_In, null);
    }

    /// <summary>Opens the texts that are required by law where something is sold. Without a title, the previous one is kept.</summary>
    public void AgreementConfirmOpen(string titleString, Action callback)
    {
        if (isReady) pageManager.pageAgreementConfirm.Open(titleString, callback);
    }
}
