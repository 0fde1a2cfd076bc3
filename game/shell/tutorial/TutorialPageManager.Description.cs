using System.Collections;
using static CommonButtonSetting;
using static TransitMode;

/// <summary>The window for explanations. It can open above any scene, and shows texts with pictures, icons and buttons.</summary>
public partial class TutorialPageManager
{
    /// <summary>The objects that all windows with explanations have.</summary>
    [Serializable]
    public class DataDescriptionBase
    {
        public UISprite windowBg;
        public UILabel headerLabel;
        /// <summary>The parent of the explanation's parts, which are placed below each other.</summary>
        public UIScrollView rootParent;
        /// <summary>The parent of buttons that are defined in the text.</summary>
        public Transform closeBtnParent;

        public void DestoryChildObjects()
        {
            foreach (var parent in (Transform[])[rootParent.transform, closeBtnParent])
                for (int i = parent.childCount - 1; i >= 0; i--) Component.DestroyImmediate(parent.GetChild(i).sceneObject);
        }
    }

    /// <summary>The objects of the window.</summary>
    [Serializable]
    public class DataPageDescription : DataDescriptionBase
    {
        public UISprite headerParent;
        public UILabel pageLabel;
        /// <summary>The decoration of the second and third type of window, and the line below a title without a plate.</summary>
        public SceneObject window2, window3, headerRule;
        public SceneObject previousPage;
        public CommonButtonSetting closeBtn;
    }

    /// <summary>The templates of an explanation's parts.</summary>
    [Serializable]
    public class DataDescriptionCommon
    {
        public SceneObject descriptionLabelPrefab, descriptionButtonPrefab, descriptionCharaIconPrefab, descriptionItemIconPrefab,
            descriptionNextEvolveIconPrefab;
        public UISprite phantomGround;
    }

    public Transform rootPageDescriptionDisplay;
    public DataPageDescription dataPageDescription = new();
    public DataDescriptionCommon dataDescriptionCommon = new();

    public PageDescriptionDisplay pageDescriptionDisplay { get; private set; }

    public abstract partial class PageDescriptionBase(TutorialPageManager manager, Transform root, DataDescriptionBase dataDescription)
        : PageBase(manager, root)
    {
        public enum DisplayKind { Description, ExceedLimit, Achievement, LotteryTicket, CutomMessage, Help, PhantomInfo }

        protected readonly TutorialPageManager manager = manager;
        protected readonly DataDescriptionCommon templates = manager.dataDescriptionCommon;
        protected DescriptionDisplayData descriptionData = new();
        /// <summary>The page on which the window was opened.</summary>
        private TransitParam previousScene;

        public DisplayKind displayKind { get; protected set; }

        /// <summary>The link that opens when the window closes.</summary>
        public string closeLink { get; set; } = "";

        /// <summary>Whether the window is still visible.</summary>
        public bool isOpenWindow => activateRoot.isActiveSelf;

        /// <summary>Blocks everything below the window.</summary>
        public override void Start()
        {
            base.Start();
            previousScene = ed.transitParam;
            if (CommonManager.isInstance && cm.pageManager != null) cm.pageManager.dataPageCommon.SystemColliderEnable(true);
        }

        public override void End()
        {
            base.End();
            LeaveExtensions();
            CloseSystemColliderEnable();
        }

        /// <summary>Ends the lock of <see cref="Start"/>, unless a dialog is open, because it needs the same lock.</summary>
        private void CloseSystemColliderEnable()
        {
            if (CommonManager.isInstance && cm.pageManager != null && !manager.isUnderDialog) cm.pageManager.dataPageCommon.SystemColliderEnable(false);
        }
    }

    public sealed partial class PageDescriptionDisplay(TutorialPageManager manager, Transform root)
        : PageDescriptionBase(manager, root, manager.dataPageDescription)
    {
        private readonly DataPageDescription data = manager.dataPageDescription;
        private int descriptionIdx, builds;
        private bool isWaiting, wasDialog;

        public bool isDescriptionEnd => descriptionIdx + 1 >= descriptionData.textData.Count;

        public override bool isOnTransitMode(TransitMode mode) => mode == Tutorial_DescriptionDisplay;

        // ---- contents -------------------------------------------------------------------------------------------

        /// <summary>Opens an explanation, and stores that the player has seen it.</summary>
        public void Open(DescriptionDisplayData description)
        {
            if (description.count > 0) ed.userInfo.SetPlayDescriptionNo(description.id);
            foreach (int other in description.withReadedIds) ed.userInfo.SetPlayDescriptionNo(other);
            Open(description, DisplayKind.Description);
        }

        /// <summary>The title and the text can be keys or the texts themselves.</summary>
        public void Open(string title, string text, DisplayKind kind) => Open(new DescriptionDisplayData { textData = [new(title, text)] }, kind);

        private void Open(DescriptionDisplayData description, DisplayKind kind)
        {
            (descriptionData, displayKind, descriptionIdx) = (description, kind, 0);
            manager.TransitPage(Tutorial_DescriptionDisplay);
        }

        public void Close()
        {
            string link = closeLink;
            closeLink = "";
            manager.TransitPage(Tutorial_None);
            if (link != "") manager.UrlWorkFromString(link, "");
        }

        public void NextDescriptionPage() => Turn(1);
        public void PreviousDescriptionPage() => Turn(-1);

        private void Turn(int direction)
        {
            int count = Math.Max(1, descriptionData.textData.Count);
            descriptionIdx = (descriptionIdx + direction + count) % count;
            manager.StartRoutine(LoadDescriptionDisplayData());
        }

        public override void Start()
        {
            base.Start();
            backKey = _ => manager.OnClickDescriptionEvent();
            data.DestoryChildObjects(); // otherwise the text and the buttons of the last explanation would be shown until this one is loaded
            manager.StartRoutine(LoadDescriptionDisplayData());
        }

        public override void End()
        {
            base.End();
            builds++;
            EndWait();
        }

        public override void Update()
        {
            base.Update();
            bool isDialog = manager.isUnderDialog;
            if (isOn && isDialog && !wasDialog) manager.GiveWay();
            wasDialog = isDialog;
        }

        /// <summary>The window appears when its pictures have been loaded.</summary>
        private IEnumerator LoadDescriptionDisplayData()
        {
            int build = ++builds;
            var text = descriptionData.textData.ElementAtOrDefault(descriptionIdx) ?? new();
            windowType = WindowType.Normal;
            LoadDescriptionText(text.textLangId);
            PauseTweens(true);
            ShowWait();
            var pictures = new Dictionary<string, Texture>();
            yield return LoadPictures(pictures);
            if (build != builds || manager == null) yield break;
            SetDescriptionDisplayData(text.titleLangId, pictures);
            PauseTweens(false);
            EndWait();
        }

        private void SetDescriptionDisplayData(string titleLangId, Dictionary<string, Texture> pictures)
        {
            bool isPaged = descriptionData.textData.Count > 1;
            data.pageLabel.sceneObject.SetActive(isPaged);
            data.pageLabel.text = $"{descriptionIdx + 1:#,0}/{descriptionData.textData.Count:#,0}";
            data.closeBtn.SetLabelText(ed.GetLanguageData(isDescriptionEnd ? "common_name_449" : "common_name_395"));
            data.closeBtn.SetButtonType(isDescriptionStyleContainsKey("CloseButtonColor")
                ? (ButtonType)intDescriptionStyleValue("CloseButtonColor") : ButtonType.orange, false);
            SetFrame(titleLangId == "" ? "" : Say(titleLangId));
            Place(SetDescriptionBody(pictures));
            data.closeBtn.sceneObject.SetActive(!isExistCloseButton);
            data.previousPage.SetActive(!isExistCloseButton && descriptionIdx > 0);
        }

        /// <summary>Shows the sign for a running request while pictures are loading. If a request already shows it, that request will close it.</summary>
        private void ShowWait()
        {
            if (isWaiting || sm.isConnectOpen || !CommonManager.isInstance || manager.isUnderDialog) return;
            isWaiting = true;
            cm.ConnectOpen();
        }

        private void EndWait()
        {
            if (!isWaiting) return;
            isWaiting = false;
            cm.ConnectClose();
        }
    }
}
