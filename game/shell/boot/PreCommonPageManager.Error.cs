using static AssetBundleCaching;
using static StatusCode;
using static TransitMode;

public partial class PreCommonPageManager
{
    /// <summary>Shows why the game can't continue yet. Its texts are shipped with the program, because the table of texts may be what is missing.</summary>
    public sealed class PageNetworkError(PreCommonPageManager mpb, Transform root) : Window(mpb, root, PreCommon_NetworkError)
    {
        public void Open(Action retry) => pcpm.NextPage(PreCommon_NetworkError, retry);

        public override void Start()
        {
            base.Start();
            var dialog = pcpm.dataPageNetworkError;
            if (dialog.window == null) dialog.CreateWindow(activateRoot.transform, pcpm.OnClickErrorWindow, null);
            var (header, body) = GetTexts();
            var reason = errorCode;
            errorCode = ErrorCode.None;
            dialog.SetState(header, body, "", null, false);
            dialog.UpdateUI();
            backKey = _ => AskToLeave(reason);
        }

        /// <summary>Asks whether to quit. If the player stays, the page shows the same reason again.</summary>
        private void AskToLeave(ErrorCode reason) =>
            pcpm.pageDialogWindow.Open("", ed.GetLanguageData("system_569"), "", "", static _ => sm.ApplicationQuit(), _ =>
            {
                errorCode = reason;
                pcpm.TransitPage(PreCommon_NetworkError);
            }, isSceneClose: false);

        private static StatusCode status => (StatusCode)pcm.statusCode;

        /// <summary>The server's own message about the error. Null if there is none.</summary>
        private static Net.DialogData told =>
            status == ServiceUnavailable && ExternalData.nm.isMaintenance ? ExternalData.nm.resData?.dialog_message : ExternalData.nm.lossText;

        private static int neededSpace => AssetBundleCaching.instance.GetInstallSize() / 1048576;

        private static (string header, string body) GetTexts()
        {
            if (errorCode == ErrorCode.NoSpace) return (ed.GetLanguageData("ui_title_0073"), ed.GetLanguageData("ui_title_0074", neededSpace, Folders.downloads));
            if (BootManager.lockedFolder is { } locked) return ("", ed.GetLanguageData("boot_folder", locked));
            if (told != null) return (told.header, told.body);
            var (header, body) = status switch
            {
                ChangeAppleJudgeEnv => ("boot_failed", "boot_other_server"),
                ServiceUnavailable => ("common_name_366", "system_493"),
                RequiredNewestVersion => ("common_name_370", "system_510"),
                _ => ("boot_failed", "boot_lost"),
            };
            return (ed.GetLanguageData(header), ed.GetLanguageData(body));
        }
    }
}
