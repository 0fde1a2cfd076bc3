public partial class BootManager
{
    /// <summary>Who hasn't fought yet begins with what the program brings: nothing is fetched before his first battle.</summary>
    public sealed partial class PageBootDownload
    {
        private static InAppGameManager shipped => InAppGameManager.instance;

        /// <summary>Nobody has played here, or not yet his first battle; or the download after it was turned down.</summary>
        private static bool isNewcomer => ed.userInfo.playerData is not { first_play_flag: true } || ed.IsBootReloadInAppResource;

        private void TakeShippedCatalogue()
        {
            ABRManager.DeleteAllCaches();
            abrm.UnloadAssetBundleParam();
            ed.IsReloadAssetBundleFirst = true;
            bm.StartRoutine(shipped.LoadCRCList(() => ChangePhase(Phase.InAppGameAssetBundleList)));
        }

        /// <summary>A program that came without any asks the server, as for everybody else.</summary>
        private void TakeShippedList() => bm.StartRoutine(shipped.LoadAssetBundleList(bundles =>
        {
            ExternalData.nm.SetAssetConvertDataFirst(bundles);
            ChangePhase(bundles.Count == 0 ? Phase.Manifest : Phase.InAppGameLoadResources);
        }));
    }
}
