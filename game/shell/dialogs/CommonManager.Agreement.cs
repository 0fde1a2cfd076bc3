/// <summary>The windows that show terms.</summary>
public partial class CommonManager
{
    /// <summary>Whoever opens it closes it, when the player has read.</summary>
    public void AgreementOpen(string text, Action callback)
    {
        if (isReady) pageManager.pageAgreement.Open(text, callback);
    }

    public void AgreementClose()
    {
        if (isReady) pageManager.NextPage(TransitMode.Common_In, null);
    }

    /// <summary>What the law asks for where something is sold. Without a title it keeps the last one.</summary>
    public void AgreementConfirmOpen(string titleString, Action callback)
    {
        if (isReady) pageManager.pageAgreementConfirm.Open(titleString, callback);
    }
}
