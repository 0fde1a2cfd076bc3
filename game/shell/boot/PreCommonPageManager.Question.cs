using static TransitMode;

public partial class PreCommonPageManager
{
    public sealed class PageDialogWindow(PreCommonPageManager mpb, Transform root) : Window(mpb, root, PreCommon_DialogWindow)
    {
        /// <summary>Each answer is given the action that closes the window. The back key says no.</summary>
        public void Open(string title, string body, string yesText, string noText, Action<Action> yesCallback, Action<Action> noCallback, bool isSceneClose)
        {
            pcpm.dataPageDialogWindow.window.Show(title, body, yesText, () => Answer(yesCallback), noText, () => Answer(noCallback));
            sm.SetBackKeyCallback(_ => Answer(noCallback));
            if (isSceneClose && sm.GetNowSceneCache() != null) sm.GetNowSceneCache().TransitPage(PreCommon_None);
            pcpm.TransitPage(PreCommon_DialogWindow);
        }

        public void Close() => pcpm.OpenNone();

        private void Answer(Action<Action> callback)
        {
            sm.ClearBackKeyCallback();
            callback?.Invoke(Close);
        }
    }
}
