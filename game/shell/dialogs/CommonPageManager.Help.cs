using System.Collections;
using System.Text.RegularExpressions;
using static TransitMode;

/// <summary>An article of the help, with texts and pictures below each other.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public sealed class DataDescription : CommonDialogSetting
    {
        private const int Height = 890;

        public SceneObject descriptionLabelPrehab, helpTexturePrehab;

        public override void UpdateUI()
        {
            base.UpdateUI();
            windowBg.height = originalBg.height = Height;
        }
    }

    public Transform rootPageOtherMenuHelpDescription;
    public DataDescription dataDescription = new();

    public PageOtherMenuHelpDescription pageOtherMenuHelpDescription { get; private set; }

    /// <summary>Closes the article, and opens the page that follows the help, if there is one.</summary>
    public void OnClickCloseOtherMenuHelpDescription()
    {
        cm.CloseDialog();
        if (SystemTextManager.instance.stpm.helpTransitParam is { } target) sm.Go(target);
    }

    public sealed partial class PageOtherMenuHelpDescription(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_OtherMenu_HelpDescription, manager.dataDescription)
    {
        private readonly List<SceneObject> pieces = [];
        private HelpDirectoryBase article;
        private Routine loading;

        protected override SE_Type yesSound => SE_Type.SE_CANCEL_AUDIO;

        /// <summary>Plays no sound if another page opens.</summary>
        protected override void OnClickYes()
        {
            if (SystemTextManager.instance.stpm.helpTransitParam == null) base.OnClickYes();
            else dialog.yesCallback(Close);
        }

        /// <summary>A tag with a picture's name.</summary>
        [GeneratedRegex(@"\[\(2D\)([^\]]*)\]")]
        private static partial Regex Picture();

        /// <summary>Tags that only work in explanations.</summary>
        [GeneratedRegex(@"\[\((?!2D\))\w+\)[^\]]*\]")]
        private static partial Regex Other();

        public void Open(HelpDirectoryBase article, Action okCallback)
        {
            this.article = article;
            dialog.SetState(ed.GetLanguageData(article.TitleLangId), "", ed.GetLanguageData("common_name_449"), FreeBackKey(_ => okCallback()), false);
            Open(isScroll: true, closesPage: false);
        }

        /// <summary>The page appears when its pictures have been loaded.</summary>
        public override void Start()
        {
            base.Start();
            PauseTweens(true);
            manager.StopRoutine(loading); // an article that was left before its pictures came
            loading = manager.StartRoutine(SetDisplayData());
        }

        private IEnumerator SetDisplayData()
        {
            Clear();
            string[] parts = Picture().Split(Other().Replace(ed.GetLanguageData(article.LangId), ""));
            var pictures = new Dictionary<string, Texture>();
            for (int i = 1; i < parts.Length; i += 2) yield return ABRManager.instance.LoadPictureOfText(parts[i], pictures);
            var view = dialog.window.GetBelow<UIScrollView>();
            float y = dialog.bodyLabel.transform.localPosition.y;
            for (int i = 0; i < parts.Length; i++)
            {
                bool isPicture = i % 2 == 1;
                if (isPicture ? !pictures.ContainsKey(parts[i]) : parts[i].Trim() == "") continue;
                var data = manager.dataDescription;
                var piece = (isPicture ? data.helpTexturePrehab : data.descriptionLabelPrehab).Copy(view.transform).Get<UIWidget>();
                if (piece is UITexture picture) Show(picture, pictures[parts[i]]);
                else ((UILabel)piece).text = $"[000000]{parts[i].Trim()}";
                piece.transform.localPosition = new Vector3(0, y - (isPicture ? piece.height / 2f : 0));
                y -= piece.height + (isPicture ? 2 : 1) * dialog.bodyLabel.spacingY;
                pieces.Add(piece.sceneObject);
            }
            dialog.AddTweenAlpha(view.transform);
            view.ResetPosition();
            PauseTweens(false);
        }

        private void Show(UITexture widget, Texture picture)
        {
            int width = Math.Min(picture.width, dialog.bodyLabel.width);
            widget.mainTexture = picture;
            widget.SetSize(width, picture.height * width / picture.width);
        }

        private void Clear()
        {
            foreach (var piece in pieces) Component.DestroyImmediate(piece);
            pieces.Clear();
        }
    }
}

public partial class CommonManager
{
    /// <summary>Opens the selected article in the type of window that it requires.</summary>
    public void SettingHelpPageDialog()
    {
        if (!isReady || ed.GetHelpSubData() is not { } article) return;
        if (article.UseDialogType == HelpDirectoryBase.DialogType.Help)
            pageManager.pageOtherMenuHelpDescription.Open(article, pageManager.OnClickCloseOtherMenuHelpDescription);
        else if (article.UseDialogType == HelpDirectoryBase.DialogType.Description && TutorialManager.isInstance)
            TutorialManager.instance.OpenHelpWindow(article, pageManager.OnClickCloseOtherMenuHelpDescription);
    }

    public void OpenHelpPageDialog() => SettingHelpPageDialog();

    public void OpenHelpPageDialog(int mainIdx, int subIdx)
    {
        ed.SetSelectHelpPage(new TransitParamHelp(mainIdx, subIdx));
        SettingHelpPageDialog();
    }
}
