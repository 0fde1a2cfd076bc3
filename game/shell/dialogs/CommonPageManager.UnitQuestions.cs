using Net;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>Questions about units, which are shown below the text.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public class DataPageCharaListConfirm : CommonDialogSetting
    {
        private const int BelowText = 96;
        private static readonly Vector3 IconScale = new(0.9f, 0.9f, 1);

        /// <summary>Shows the question.</summary>
        public UILabel windowLabel;
        public SceneObject unitIconPrefab;
        public UIGrid grid;

        private int originHeight;
        private float originTextY;

        /// <summary>For units that the player doesn't have any more, a new unit of the same kind is shown.</summary>
        public void Initialize(List<CharaMaterialData> charas)
        {
            CreateIconForGrid(charas.ConvertAll(chara => chara == null ? null : ed.GetPlayerCharaData(chara.chara_no) ?? NewChara(chara.chara_id)));
            foreach (var (place, chara) in charas.Index())
                if (chara is { num: > 1 })
                    grid.transform.GetChild(place).sceneObject.Get<UnitIconBase>().SetSortLabel(ed.GetLanguageData("system_636", chara.num));
        }

        public void Initialize(List<ulong> charaNos) => CreateIconForGrid(charaNos.ConvertAll(ed.GetPlayerCharaData));

        private static CharaData NewChara(uint chara_id) => new() { chara_id = chara_id, chara_level = 1, skill_level = 1, grade = 1 };

        /// <param name="looks">What each icon shows. By default, it is the level, or nothing for units that can't battle.</param>
        public void CreateIconForGrid(List<CharaData> charas, params SortType[] looks)
        {
            while (grid.transform.childCount > 0) Component.DestroyImmediate(grid.transform.GetChild(0).sceneObject);
            foreach (var (place, chara) in charas.Index())
            {
                var icon = unitIconPrefab.Copy(grid.transform).Get<UnitIconBase>();
                icon.transform.localScale = IconScale;
                if (chara == null) icon.SetEject(false);
                else icon.EditUnitData(chara, place < looks.Length ? looks[place]
                    : ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).CanBattle ? SortType.Level : SortType.None);
                icon.isSelectable = false; // the icons are only shown, regardless of what a tap does on the page below
            }
            grid.Reposition();
        }

        /// <summary>Adjusts the height to the text and the rows of icons.</summary>
        public override void UpdateUI()
        {
            if (originHeight == 0) (originHeight, originTextY) = (originalHeight, originalBodyY);
            int rows = (grid.transform.childCount + grid.maxPerLine - 1) / grid.maxPerLine, more = Math.Max(0, rows - 1) * (int)grid.cellHeight;
            (originalHeight, originalBodyY) = (originHeight + more, originTextY + more / 2);
            base.UpdateUI();
            grid.transform.localPosition = new(0, bodyLabel.transform.localPosition.y - bodyLabel.height - BelowText);
            AddTweenAlpha(grid.transform);
        }
    }

    public Transform rootPageMixRareConfirm, rootPageMixFavoriteConfirm, rootPageCharaListConfirm;
    public DataPageCharaListConfirm dataPageMixRareConfirm = new(), dataPageMixFavoriteConfirm = new(), dataPageCharaListConfirm = new();

    public PageMixRareConfirm pageMixRareConfirm { get; private set; }
    public PageMixFavoriteConfirm pageMixFavoriteConfirm { get; private set; }
    public PageCharaListConfirm pageCharaListConfirm { get; private set; }

    private void AddUnitQuestionPages()
    {
        pages.AddPage(pageMixRareConfirm = new(this, rootPageMixRareConfirm));
        pages.AddPage(pageMixFavoriteConfirm = new(this, rootPageMixFavoriteConfirm));
        pages.AddPage(pageCharaListConfirm = new(this, rootPageCharaListConfirm, Common_CharaListConfirm, dataPageCharaListConfirm));
    }

    /// <summary>Asks whether to continue with these units.</summary>
    public class PageCharaListConfirm(CommonPageManager manager, Transform root, TransitMode own, DataPageCharaListConfirm asked)
        : DialogPage(manager, root, own, asked, asked.windowLabel)
    {
        public void Open(List<CharaMaterialData> charas, string title, string body, Action<Action> yesCallback, Action<Action> noCallback)
        {
            asked.Initialize(charas);
            Open(title, body, yesCallback, noCallback);
        }

        public void Open(List<ulong> charaNos, string title, string body, Action<Action> yesCallback, Action<Action> noCallback)
        {
            asked.Initialize(charaNos);
            Open(title, body, yesCallback, noCallback);
        }

        private void Open(string title, string body, Action<Action> yesCallback, Action<Action> noCallback)
        {
            dialog.SetState(title, body, "", "", FreeBackKey(yesCallback), FreeBackKey(noCallback), false);
            Open(isScroll: false, closesPage: false);
        }
    }

    /// <summary>Asks whether rare units may be used up.</summary>
    public sealed class PageMixRareConfirm(CommonPageManager manager, Transform root)
        : PageCharaListConfirm(manager, root, Common_MixRareConfirm, manager.dataPageMixRareConfirm)
    {
        /// <summary>After the player has agreed, the footer is disabled, because the player has to wait for the server.</summary>
        protected override void OnClickYes()
        {
            base.OnClickYes();
            manager.dataPageCommon.footer.SetIconEnabled(false);
        }
    }

    /// <summary>Shows that there are favourites among the selected units.</summary>
    public sealed class PageMixFavoriteConfirm(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_MixFavoriteConfirm, manager.dataPageMixFavoriteConfirm, manager.dataPageMixFavoriteConfirm.windowLabel)
    {
        public void Open(List<ulong> charaNos, string title, string body, Action<Action> callback)
        {
            manager.dataPageMixFavoriteConfirm.Initialize(charaNos);
            dialog.SetState(title, body, "", FreeBackKey(callback), false);
            Open(isScroll: false, closesPage: false);
        }

        protected override SE_Type yesSound => SE_Type.SE_CANCEL_AUDIO;
    }
}
