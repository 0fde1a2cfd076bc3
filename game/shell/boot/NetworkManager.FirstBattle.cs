public partial class NetworkManager
{
    private static partial void TakeBackLentUnits()
    {
        if (InAppGameManager.isInstance) InAppGameManager.instance.RevertMasterAssetBundleList();
    }
}
