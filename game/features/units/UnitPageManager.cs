using System.Collections;
using static ExternalData;
using static TransitMode;

/// <summary>The player's units, to look at or to choose from. The page tells what for.</summary>
public partial class UnitPageManager : ManagerPageBase
{
    [Serializable]
    public class DataPageTop
    {
        public InfiniteScrollUnitList list;
        public UILabel haveNum;
    }

    public Transform rootPageTop, rootPageUnitAddMulti;
    public DataPageTop dataPageTop = new();
    public UnitAddMulti unitAddMulti;

    private static TransitMode page => (TransitMode)ed.transitParamTo;

    /// <summary>Somebody is wanted for one place of a team.</summary>
    private static bool isForPlace(TransitMode mode) => mode is >= Unit_LocationSelectOne and <= Unit_LocationSelectOne_Mission_Guest_mode;

    /// <summary>A whole team is put together.</summary>
    private static bool isForTeam(TransitMode mode) => mode is >= Unit_LocationAddMulti and <= Unit_LocationAddMulti_Mission_Guest_mode;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneUnit);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageTop(this, rootPageTop));
        pages.AddPage(new PageUnitAddMulti(this, rootPageUnitAddMulti));
        OpenScene(Unit_Top);
    }

    /// <summary>What was chosen has changed.</summary>
    public void UpdateUnitAddMulti()
    {
        unitAddMulti.SetState();
        dataPageTop.list.Refresh();
    }

    private sealed class PageTop(UnitPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageTop data = manager.dataPageTop;
        private readonly UIPanel window = manager.dataPageTop.list.Get<UIPanel>();
        private readonly Rect area = manager.dataPageTop.list.Get<UIPanel>().clipArea;
        private TransitMode shown;

        public override bool isOnTransitMode(TransitMode mode) => mode == Unit_Top || isForPlace(mode) || isForTeam(mode);

        public override void Start()
        {
            base.Start();
            float shift = isForTeam(page) ? manager.unitAddMulti.Get<UIWidget>().height : 0;
            (window.clipCenter, window.clipSize) = (area.center + new Vector2(0, shift / 2), new Vector2(area.width, area.height - shift));
            ed.LoadPrevSortState(FriendListType.List);
            bool hasRemoval = isForPlace(page) && !ed.IsSelectLeaderChara() && !ed.IsSelectCharaEmpty();
            data.list.Initialize(ed.userCharas.Values.Where(static chara => ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).CanBattle), ed.sortFilterState, hasRemoval, page != shown);
            (uint count, uint most) = (ed.getPlayerCharaCount, ed.getCharaListMax);
            data.haveNum.text = $"{(count < most ? "[ffffff]" : "[ff0000]")}{count}[-]/{most}";
            shown = page;
        }
    }

    private sealed class PageUnitAddMulti(UnitPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => isForTeam(mode);

        public override void Start()
        {
            base.Start();
            manager.unitAddMulti.SetState();
        }
    }
}
