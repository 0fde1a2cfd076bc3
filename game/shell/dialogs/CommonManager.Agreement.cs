/// <summary>The windows that show terms.</summary>
public partial class CommonManager
{
    public void AgreementOpen(string text, Action callback) { }
    public void AgreementClose() { }
    public void AgreementConfirmOpen(string titleString, Action callback) { }
}
