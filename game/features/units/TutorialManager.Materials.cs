public partial class TutorialManager
{
    [Offered]
    public void OpenCustomMessage(uint itemId) => OpenCustomDialog("", ExternalData.GetLimitedCoinDropMessage("", itemId));
}
