using Net;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>Questions about scouts, who are shown below them.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public class DataPageCharaListConfirm : CommonDialogSetting
    {
        private const int BelowText = 96;
        private static readonly Vector3 IconScale = new(0.9f, 0.9f, 1);

        /// <summary>The question.</summary>
        public UILabel windowLabel;
        public SceneObject unitIconPrefab;
        public UIGrid grid;

        private int originHeight;
        private float originTextY;

        /// <summary>Of those who have left the player, their kind is shown.</summary>
        public void Initialize(List<CharaMaterialData> charas)
        {
            Show(charas.ConvertAll(chara => chara == null ? null : ed.GetPlayerCharaData(chara.chara_no) ?? NewChara(chara.chara_id)));
            foreach (var (place, chara) in charas.Index())
                if (chara is { num: > 1 })
                    grid.transform.GetChild(place).sceneObject.Get<UnitIconBase>().SetSortLabel(ed.GetLanguageData("system_636", chara.num));
        }

        public void Initialize(List<ulong> charaNos) => Show(charaNos.ConvertAll(ed.GetPlayerCharaData));

        private static CharaData NewChara(uint chara_id) => new() { chara_id = chara_id, chara_level = 1, skill_level = 1, grade = 1 };

        /// <param name="looks">What each portrait says; their levels without it, which spirits don't have.</param>
        public void Show(List<CharaData> charas, params SortType[] looks)
        {
            while (grid.transform.childCount > 0) Component.DestroyImmediate(grid.transform.GetChild(0).sceneObject);
            foreach (var (place, chara) in charas.Index())
            {
                var icon = unitIconPrefab.Copy(grid.transform).Get<UnitIconBase>();
                icon.transform.localScale = IconScale;
                if (chara == null) icon.SetEject(false);
                else icon.EditUnitData(chara, place < looks.Length ? looks[place]
                    : ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).CanBattle ? SortType.Level : SortType.None);
                icon.isSelectable = false; // it is only looked at, whatever a tap means on the page below
            }
            grid.Reposition();
        }

        /// <summary>As high as the text and the rows of icons need it.</summary>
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

    /// <summary>Whether to go on with these scouts.</summary>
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

    /// <summary>Rare scouts would be used up.</summary>
    public sealed class PageMixRareConfirm(CommonPageManager manager, Transform root)
        : PageCharaListConfirm(manager, root, Common_MixRareConfirm, manager.dataPageMixRareConfirm)
    {
        /// <summary>Whoever has agreed waits for the server, and can't leave meanwhile.</summary>
        protected override void OnClickYes()
        {
            base.OnClickYes();
            manager.dataPageCommon.footer.SetIconEnabled(false);
        }
    }

    /// <summary>Favourites are among those who were chosen.</summary>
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
