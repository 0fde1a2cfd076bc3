using static CommonButtonSetting;
using static TransitMode;

/// <summary>The windows that wait for an answer.</summary>
public partial class CommonPageManager
{
    public Transform rootPageDialogWindow, rootPageCustumDialogWindow, rootPageConfirmDialogWindow, rootPageFrameWindow, rootPageConfirmFrameWindow;

    public CommonDialogSetting dataPageDialogWindow = new(), dataPageCustumDialogWindow = new(), dataPageConfirmDialogWindow = new(),
        dataPageFrameWindow = new(), dataPageConfirmFrameWindow = new();

    /// <summary>Questions; the second is for those that come while the first can still be seen.</summary>
    public PageDialogWindow pageDialogWindow { get; private set; }
    public PageDialogWindow pageCustumDialogWindow { get; private set; }
    public PageDialogWindow pageFrameWindow { get; private set; }

    /// <summary>Notices.</summary>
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

    /// <summary>
    /// A window over the scene. It never closes by itself: whoever opens it gets the action that closes it, together with the answer.
    /// </summary>
    /// <param name="label">Shows the text in the place of the window's own.</param>
    public abstract class DialogPage(CommonPageManager manager, Transform root, TransitMode own, CommonDialogSetting dialog,
        UILabel label = null) : PageBase(manager, root)
    {
        protected readonly CommonPageManager manager = manager;
        protected readonly CommonDialogSetting dialog = dialog;

        /// <summary>It hasn't left yet.</summary>
        public bool isSeen => activateRoot.isActiveSelf;

        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        public void Close() => manager.TransitPage(Common_In);

        /// <param name="closesPage">The scene's own page leaves.</param>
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

        /// <summary>The last one serves again if it is of the same kind.</summary>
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

        /// <summary>The caller is answered once. If the window stays, the back key only closes it.</summary>
        protected Action<Action> FreeBackKey(Action<Action> callback) => close =>
        {
            backKey = static close => close();
            if (callback != null) callback(close);
            else close?.Invoke();
        };
    }

    /// <summary>A question. The back key says no.</summary>
    public sealed class PageDialogWindow(CommonPageManager manager, Transform root, TransitMode own, CommonDialogSetting dialog)
        : DialogPage(manager, root, own, dialog)
    {
        public void Open(string title, string body, string yesText, string noText, Action<Action> yesCallback, Action<Action> noCallback,
            bool closesPage = false, bool useTitleBox = false)
        {
            dialog.SetState(title, body, yesText, noText, FreeBackKey(yesCallback), FreeBackKey(noCallback), useTitleBox);
            Open(isScroll: false, closesPage);
        }

        /// <summary>For texts of any length.</summary>
        public void OpenScrollDialog(string title, string body, string yesText, string noText, Action<Action> yesCallback,
            Action<Action> noCallback, bool closesPage = false)
        {
            dialog.SetState(title, body, yesText, noText, FreeBackKey(yesCallback), FreeBackKey(noCallback), false);
            Open(isScroll: true, closesPage);
        }
    }

    /// <summary>A notice. The back key does what its button does.</summary>
    public sealed class PageConfirmDialogWindow(CommonPageManager manager, Transform root, TransitMode own, CommonDialogSetting dialog)
        : DialogPage(manager, root, own, dialog)
    {
        /// <summary>For callers who go on to another page of the overlay: touches stay locked meanwhile.</summary>
        public bool notDisableSystemColliderOnEnd;

        private ButtonType color;

        public void Open(string title, string body, string buttonText, Action<Action> callback, bool closesPage = false,
            ButtonType buttonType = ButtonType.orange) => Open(title, body, buttonText, callback, closesPage, buttonType, isScroll: false);

        /// <summary>For texts of any length.</summary>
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
