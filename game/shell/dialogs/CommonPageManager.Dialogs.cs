using static CommonButtonSetting;
using static TransitMode;

/// <summary>The windows that wait for an answer.</summary>
public partial class CommonPageManager
{
    public Transform rootPageDialogWindow, rootPageCustumDialogWindow, rootPageConfirmDialogWindow, rootPageFrameWindow, rootPageConfirmFrameWindow;

    public CommonDialogSetting dataPageDialogWindow = new(), dataPageCustumDialogWindow = new(), dataPageConfirmDialogWindow = new(),
        dataPageFrameWindow = new(), dataPageConfirmFrameWindow = new();

    /// <summary>Windows for questions. The second one is used while the first one is still visible.</summary>
    public PageDialogWindow pageDialogWindow { get; private set; }
    public PageDialogWindow pageCustumDialogWindow { get; private set; }
    public PageDialogWindow pageFrameWindow { get; private set; }

    /// <summary>Windows for notices.</summary>
    public PageConfirmDialogWindow pageConfirmDialogWindow { get; private set; }
    public PageConfirmDialogWindow pageConfirmFrameWindow { get; private set; }

    private void AddDialogPages()
    {
        pages.AddPage(pageCustumDialogWindow = new(this, rootPageCustumDialogWindow, Common_CustumDialogWindow, dataPageCustumDialogWindow));
        pages.AddPage(pageDialogWindow = new(this, rootPageDialogWindow, Common_DialogWindow, dataPageDialogWindow));
        pages.AddPage(pageConfirmDialogWindow = new(this, rootPageConfirmDialogWindow, Common_ConfirmDialogWindow, dataPageConfirmDialogWindow));
        pages.AddPage(pageFrameWindow = new(this, rootPageFrameWindow, Common_FrameWindow, dataPageFrameWindow));
        pages.AddPage(pageNested1Window = new(this, rootPageNested1Window, Common_Nested1Window, dataPageNested1Window));
        pages.AddPage(pageOtherMenuSetting = new(this, rootPageOtherMenuSetting));
        pages.AddPage(pageConfirmFrameWindow = new(this, rootPageConfirmFrameWindow, Common_ConfirmFrameWindow, dataPageConfirmFrameWindow));
        pages.AddPage(pagePaymentItem = new(this, rootPagePaymentItem));
        pages.AddPage(pageMultiSelectWindow = new(this, rootPageMultiSelectWindow));
        pages.AddPage(pageCharaListFullDialogWindow = new(this, rootPageCharaListFullDialogWindow));
        pages.AddPage(pageCommonScrollWindow = new(this, rootPageCommonScrollWindow));
        pages.AddPage(pageOtherMenuHelpDescription = new(this, rootPageOtherMenuHelpDescription));
        pages.AddPage(new PageMultiStamp(this, rootPageMultiStamp));
    }

    /// <summary>A window above the scene. It doesn't close by itself: the callbacks receive the action that closes it.</summary>
    /// <param name="label">Shows the text instead of the window's own label.</param>
    public abstract class DialogPage(CommonPageManager manager, Transform root, TransitMode own, CommonDialogSetting dialog,
        UILabel label = null) : PageBase(manager, root)
    {
        protected readonly CommonPageManager manager = manager;
        protected readonly CommonDialogSetting dialog = dialog;

        /// <summary>Whether the window is still visible.</summary>
        public bool isSeen => activateRoot.isActiveSelf;

        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        public void Close() => manager.TransitPage(Common_In);

        /// <param name="closesPage">Whether the page of the scene is closed.</param>
        protected void Open(bool isScroll, bool closesPage)
        {
            dialog.isAutoScrollWindow = isScroll;
            if (closesPage && sm.GetNowSceneCache() is var scene && scene != null) scene.TransitPage(Transit_NONE);
            manager.TransitPage(own);
        }

        public override void Start()
        {
            base.Start();
            backKey = dialog.noCallback ?? dialog.yesCallback ?? (static close => close());
            MakeWindow();
            dialog.UpdateUI();
            if (dialog.noCallback != null) Touches.Ask();
            manager.dataPageCommon.SystemColliderEnable(true);
        }

        public override void End()
        {
            base.End();
            Unlock();
        }

        protected virtual void Unlock() => manager.dataPageCommon.SystemColliderEnable(false);

        /// <summary>Reuses the previous window if it has the same type.</summary>
        private void MakeWindow()
        {
            var wanted = dialog.isAutoScrollWindow ? CommonDialogSetting.WindowType.Scroll : CommonDialogSetting.WindowType.Normal;
            if (dialog.type == wanted) return;
            dialog.DestoryWindow();
            if (dialog.isAutoScrollWindow) dialog.CreateScrollWindow(activateRoot.transform, OnClickYes, OnClickNo);
            else dialog.CreateWindow(activateRoot.transform, OnClickYes, OnClickNo, label);
        }

        protected virtual SE_Type yesSound => SE_Type.SE_SELECT;

        protected virtual void OnClickYes() => Answer(dialog.yesCallback, yesSound);

        protected void OnClickNo() => Answer(dialog.noCallback, SE_Type.SE_CANCEL_AUDIO);

        private void Answer(Action<Action> callback, SE_Type sound)
        {
            if (callback == null) return;
            Play(sound);
            callback(Close);
        }

        /// <summary>After the player's answer, the back key only closes the window, so that it doesn't answer a second time.</summary>
        protected Action<Action> FreeBackKey(Action<Action> callback) => close =>
        {
            backKey = static close => close();
            if (callback != null) callback(close);
            else close?.Invoke();
        };
    }

    /// <summary>A question. The back key means no.</summary>
    public sealed class PageDialogWindow(CommonPageManager manager, Transform root, TransitMode own, CommonDialogSetting dialog)
        : DialogPage(manager, root, own, dialog)
    {
        public void Open(string title, string body, string yesText, string noText, Action<Action> yesCallback, Action<Action> noCallback,
            bool closesPage = false, bool useTitleBox = false)
        {
            dialog.SetState(title, body, yesText, noText, FreeBackKey(yesCallback), FreeBackKey(noCallback), useTitleBox);
            Open(isScroll: false, closesPage);
        }

        /// <summary>For long texts, which can be scrolled.</summary>
        public void OpenScrollDialog(string title, string body, string yesText, string noText, Action<Action> yesCallback,
            Action<Action> noCallback, bool closesPage = false)
        {
            dialog.SetState(title, body, yesText, noText, FreeBackKey(yesCallback), FreeBackKey(noCallback), false);
            Open(isScroll: true, closesPage);
        }
    }

    /// <summary>A notice. The back key does the same as its button.</summary>
    public sealed class PageConfirmDialogWindow(CommonPageManager manager, Transform root, TransitMode own, CommonDialogSetting dialog)
        : DialogPage(manager, root, own, dialog)
    {
        /// <summary>Set by callers that open another page of the overlay next, so that touches stay blocked in between.</summary>
        public bool notDisableSystemColliderOnEnd;

        private ButtonType color;

        public void Open(string title, string body, string buttonText, Action<Action> callback, bool closesPage = false,
            ButtonType buttonType = ButtonType.orange) => Open(title, body, buttonText, callback, closesPage, buttonType, isScroll: false);

        /// <summary>For long texts, which can be scrolled.</summary>
        public void OpenScrollWindow(string title, string body, string buttonText, Action<Action> callback, bool closesPage = false,
            ButtonType buttonType = ButtonType.orange) => Open(title, body, buttonText, callback, closesPage, buttonType, isScroll: true);

        private void Open(string title, string body, string buttonText, Action<Action> callback, bool closesPage, ButtonType buttonType, bool isScroll)
        {
            color = buttonType;
            dialog.SetState(title, body, buttonText, FreeBackKey(callback), false);
            Open(isScroll, closesPage);
        }

        public override void Start()
        {
            base.Start();
            if (dialog.yesButtonSetting != null) dialog.yesButtonSetting.SetButtonType(color, false);
        }

        public override void End()
        {
            base.End();
            if (notDisableSystemColliderOnEnd) manager.dataPageCommon.SystemColliderEnable(true);
            notDisableSystemColliderOnEnd = false;
        }
    }
}
