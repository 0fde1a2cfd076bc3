public partial class TutorialManager
{
    [Awaiting("limited coins that say where they are found")]
    public void OpenCustomMessage(uint itemId) => OpenCustomDialog("", ExternalData.GetLimitedCoinDropMessage("", itemId));
}
