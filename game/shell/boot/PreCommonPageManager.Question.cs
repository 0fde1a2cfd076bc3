using static TransitMode;

public partial class PreCommonPageManager
{
    public sealed class PageDialogWindow(PreCommonPageManager mpb, Transform root) : Window(mpb, root, PreCommon_DialogWindow)
    {
        /// <summary>Both callbacks receive the action that closes the window. The back key means no.</summary>
        public void Open(string title, string body, string yesText, string noText, Action<Action> yesCallback, Action<Action> noCallback, bool isSceneClose)
        {
            pcpm.dataPageDialogWindow.SetState(title, body, yesText, noText, yesCallback, noCallback, false);
            backKey = _ => pcpm.OnClickDialogNo();
            if (isSceneClose && sm.GetNowSceneCache() != null) sm.GetNowSceneCache().TransitPage(PreCommon_None);
            pcpm.TransitPage(PreCommon_DialogWindow);
        }

        public void Close() => pcpm.OpenNone();

        public override void Start()
        {
            base.Start();
            var dialog = pcpm.dataPageDialogWindow;
            if (dialog.window == null) dialog.CreateWindow(activateRoot.transform, pcpm.OnClickDialogYes, pcpm.OnClickDialogNo);
            dialog.UpdateUI();
        }
    }
}
