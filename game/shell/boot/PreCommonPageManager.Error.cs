using static AssetBundleCaching;
using static StatusCode;
using static TransitMode;

public partial class PreCommonPageManager
{
    /// <summary>Says why the game can't go on yet. Its texts are built in: the table of texts may be what is missing.</summary>
    public sealed class PageNetworkError(PreCommonPageManager mpb, Transform root) : Window(mpb, root, PreCommon_NetworkError)
    {
        public void Open(Action retry) => pcpm.NextPage(PreCommon_NetworkError, retry);

        public override void Start()
        {
            base.Start();
            var dialog = pcpm.dataPageNetworkError;
            if (dialog.window == null) dialog.CreateWindow(activateRoot.transform, pcpm.OnClickErrorWindow, null);
            var (header, body) = SystemConfig.isJapanRom ? GetJapaneseTexts() : GetTexts();
            errorCode = ErrorCode.None;
            dialog.SetState(header, body, "OK", null, false);
            dialog.UpdateUI();
        }

        private static StatusCode status => (StatusCode)pcm.statusCode;

        /// <summary>What the server itself says about a break.</summary>
        private static Net.DialogData told => status == ServiceUnavailable && ExternalData.nm.isMaintenance ? ExternalData.nm.resData?.dialog_message : null;

        private static int neededSpace => AssetBundleCaching.instance.GetInstallSize() / 1048576;

        private static (string header, string body) GetTexts()
        {
            if (errorCode == ErrorCode.NoSpace)
                return ("Not enough free space.", $"There isn't enough free space on your device. This app requires a maximum of {neededSpace} MB free. Please delete any unnecessary data to free up more space.");
            if (told != null) return (told.header, told.body);
            return ("Failed to Connect", status == ChangeAppleJudgeEnv ? "Please change to the Apple judge environment." : "Cannot connect to server.\nPlease check your network.");
        }

        private static (string header, string body) GetJapaneseTexts()
        {
            if (errorCode == ErrorCode.NoSpace)
                return ("容量不足", $"端末の空き容量が不足しています\nこのアプリは最大{neededSpace}MBの空き容量が必要です\n不要なデータを削除して、\n空き容量を確保してください");
            if (told != null) return (told.header, told.body);
            return status switch
            {
                ChangeAppleJudgeEnv => ("通信エラー", "Apple審査環境に切り替えて下さい。"),
                ServiceUnavailable => ("メンテナンス", "サービスメンテナンス中につき\n一時的に使用不可能です。"),
                RequiredNewestVersion => ("バージョンアップ", "新しいバージョンの\nアプリに更新して下さい。"),
                _ => ("通信エラー", "サーバーと通信ができませんでした\n電波の良いところで再度お試しください"),
            };
        }
    }
}
