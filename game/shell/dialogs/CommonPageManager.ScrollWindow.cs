using static TransitMode;

/// <summary>A window for long texts, with one button.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public sealed class DataPageScrollWindow : CommonDialogSetting
    {
        /// <summary>A title inside the window, above the text.</summary>
        public UILabel titleLabel;

        private Vector2 windowSize;

        [NotKept] public bool isPageTitle;

        /// <summary>The title reduces the height of the text's area.</summary>
        public override void UpdateUI()
        {
            base.UpdateUI();
            titleLabel.sceneObject.SetActive(isPageTitle);
            var view = window.GetBelow<UIScrollView>();
            if (windowSize == default) windowSize = view.panel.clipSize;
            int room = isPageTitle ? titleLabel.height : 0;
            (view.panel.clipSize, view.panel.clipCenter) = (windowSize - new Vector2(0, room), new Vector2(0, -room / 2));
            view.ResetPosition();
        }
    }

    public Transform rootPageCommonScrollWindow;
    public DataPageScrollWindow dataPageCommonScrollWindow = new();

    public PageCommonScrollWindow pageCommonScrollWindow { get; private set; }

    public sealed class PageCommonScrollWindow(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_CommonScrollWindow, manager.dataPageCommonScrollWindow)
    {
        private readonly DataPageScrollWindow data = manager.dataPageCommonScrollWindow;

        /// <param name="isDefaultTitle">Whether the title is shown in the window's title bar, or in a box above it, instead of above the text.</param>
        public void Open(Action<Action> okCallback, string bodyString, string titleString, bool isDefaultTitle, bool useTitleBox)
        {
            data.isPageTitle = !isDefaultTitle && !string.IsNullOrEmpty(titleString);
            data.titleLabel.text = titleString;
            data.SetState(data.isPageTitle ? "" : titleString, bodyString, ed.GetLanguageData("common_name_449"), FreeBackKey(okCallback), useTitleBox);
            Open(isScroll: true, closesPage: false);
        }

        protected override SE_Type yesSound => SE_Type.SE_CANCEL_AUDIO;
    }
}

public partial class CommonManager
{
    /// <param name="isDefaultTitle">Whether the title is shown in the window's title bar instead of above the text.</param>
    public void CommonScrollWindowOpen(string bodyString, string titleString, Action callback, bool isDefaultTitle) =>
        OpenScrollWindow(bodyString, titleString, callback, isDefaultTitle, false);

    /// <summary>Shows the title in a box above the window.</summary>
    public void CommonScrollWindowWithTitleBoxOpen(string bodyString, string titleString, Action callback) =>
        OpenScrollWindow(bodyString, titleString, callback, true, true);

    private void OpenScrollWindow(string body, string title, Action callback, bool isDefaultTitle, bool useTitleBox)
    {
        if (isReady) pageManager.pageCommonScrollWindow.Open(close =>
        {
            close();
            callback?.Invoke();
        }, body, title, isDefaultTitle, useTitleBox);
    }
}
