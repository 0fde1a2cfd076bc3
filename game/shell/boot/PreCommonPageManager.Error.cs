using static StatusCode;
using static TransitMode;

public partial class PreCommonPageManager
{
    /// <summary>Says why the game can't go on yet, in English: its texts may be what is missing.</summary>
    public sealed class PageNetworkError(PreCommonPageManager mpb, Transform root) : Window(mpb, root, PreCommon_NetworkError)
    {
        public void Open(Action retry) => pcpm.NextPage(PreCommon_NetworkError, retry);

        public override void Start()
        {
            base.Start();
            var (header, body) = GetTexts((StatusCode)pcm.statusCode);
            pcpm.dataPageNetworkError.window.Show(header, body, "OK", pcpm.OnClickErrorWindow);
        }

        private static (string header, string body) GetTexts(StatusCode status) => status switch
        {
            ChangeAppleJudgeEnv => ("Failed to Connect", "Please change to the Apple judge environment."),
            ServiceUnavailable when ExternalData.nm.isMaintenance && ExternalData.nm.resData?.dialog_message is { } told => (told.header, told.body),
            _ => ("Failed to Connect", "Cannot connect to server.\nPlease check your network."),
        };
    }
}
