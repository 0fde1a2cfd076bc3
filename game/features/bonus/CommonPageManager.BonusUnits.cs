using static ExternalData;
using static TransitMode;

/// <summary>Units that have a bonus for a limited time: as lists, and each with its gains in a stage or with all its stages.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public sealed class DataPageTokkouCharaList
    {
        public InfScrlTCharaListBase list;
        public UILabel validPlace;
    }

    [Serializable]
    public sealed class DataPageTokkouCharaDetail
    {
        public InfScrlTCharaDetailList list;
        public TCharaListItem TCharaItem;
        public UILabel validDate, validPlace, listNo;
        public SceneObject arrows;
    }

    [Serializable]
    public sealed class DataPageTokkouCharaStage
    {
        public InfScrlTCharaStageList list;
        public TCharaListItem TCharaItem;
        public UILabel validPlace;
    }

    [Serializable]
    public sealed class DataPageGashaTokkouCharaList
    {
        public InfScrlTCharaForGashaList list;
    }

    public Transform rootPageTokkouCharaListWindow, rootPageTokkouCharaDetailWindow, rootPageTokkouCharaStageWindow, rootPageGashaTokkouCharaListWindow;
    public DataPageTokkouCharaList dataPageTokkouCharaList = new();
    public DataPageTokkouCharaDetail dataPageTokkouCharaDetail = new();
    public DataPageTokkouCharaStage dataPageTokkouCharaStage = new();
    public DataPageGashaTokkouCharaList dataPageGashaTokkouCharaList = new();

    public PageTokkouCharaList pageTokkouCharaListWindow { get; private set; }
    public PageTokkouCharaDetail pageTokkouCharaDetailWindow { get; private set; }
    public PageTokkouCharaStage pageTokkouCharaStageWindow { get; private set; }
    public PageGashaTokkouCharaList pageGashaTokkouCharaList { get; private set; }

    private void AddBonusPages()
    {
        pages.AddPage(pageTokkouCharaListWindow = new(this, rootPageTokkouCharaListWindow));
        pages.AddPage(pageTokkouCharaDetailWindow = new(this, rootPageTokkouCharaDetailWindow));
        pages.AddPage(pageTokkouCharaStageWindow = new(this, rootPageTokkouCharaStageWindow));
        pages.AddPage(pageGashaTokkouCharaList = new(this, rootPageGashaTokkouCharaListWindow));
    }

    public void OnClickTokkouCharaBackButton() => GoBack(pageTokkouCharaListWindow);
    public void OnCLickTokkouCharaDtailBackButton() => GoBack(pageTokkouCharaDetailWindow);
    public void OnClickTokkouCharaStageBackButton() => GoBack(pageTokkouCharaStageWindow);
    public void OnClickGashaTokkouCharaListBackButton() => GoBack(pageGashaTokkouCharaList);
    public void OnClickTokkouCharaDetailRightArrow() => Turn(1);
    public void OnClickTokkouCharaDetailLeftArrow() => Turn(-1);

    private static void GoBack(BonusPage page)
    {
        Play(SE_Type.SE_SELECT);
        page.Close();
    }

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        pageTokkouCharaDetailWindow.Turn(direction);
    }

    /// <summary>The back key does the same as the back button. The page below doesn't change.</summary>
    public abstract class BonusPage(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        protected readonly CommonPageManager manager = manager;

        public abstract void Close();

        public override void Start()
        {
            base.Start();
            backKey = _ => Close();
            manager.dataPageCommon.SystemColliderEnable(true);
        }

        public override void End()
        {
            base.End();
            manager.dataPageCommon.SystemColliderEnable(false);
        }

        /// <summary>Disables the list until the page has slid in, so that the player doesn't tap a wrong row.</summary>
        protected void HoldUntilIn(InfiniteScrollBase list)
        {
            if (tweens is not [var tween, ..]) return;
            SetItemsCollider(false);
            tween.callWhenTweenIn = () => SetItemsCollider(true);

            void SetItemsCollider(bool isActive)
            {
                list.table.SetMoving(isActive);
                list.Panel.takesTouches = isActive;
            }
        }

        protected void Leave() => manager.TransitPage(Common_In);
    }

    public sealed class PageTokkouCharaList(CommonPageManager manager, Transform root) : BonusPage(manager, root)
    {
        private readonly DataPageTokkouCharaList data = manager.dataPageTokkouCharaList;
        private TransitMode shown;
        private bool isInitialize;

        public override bool isOnTransitMode(TransitMode mode) => mode is Common_TokkouCharaListWithDetail or Common_TokkouCharaListWithStage;

        /// <param name="isInitialize">If false, the list stays as the player has left it.</param>
        public void Open(TransitMode mode, bool isInitialize)
        {
            (shown, this.isInitialize) = (mode, isInitialize);
            manager.TransitPage(mode);
        }

        public override void Start()
        {
            base.Start();
            if (isInitialize) Fill();
            isInitialize = false;
            HoldUntilIn(data.list);
        }

        private void Fill()
        {
            if (shown == Common_TokkouCharaListWithDetail)
            {
                WithDetailDialog();
                return;
            }
            data.validPlace.text = ed.GetLanguageData("system_970");
            data.list.Initialize(ed.tokkouStageInChara);
        }

        /// <summary>Lists the bonus units of the selected stage, whose rows open their details.</summary>
        private void WithDetailDialog()
        {
            var chosen = ed.userInfo.selectMissionData;
            var kind = StageKind.Of(chosen.category);
            string place = ed.GetLanguageData("system_955", kind.hasLists ? chosen.stageName : ed.GetLanguageData(kind.name));
            data.validPlace.text = kind.hasLists ? place + ed.GetLanguageData("system_1037") : place; // a helper has no bonus there
            data.list.Initialize(ed.tokkouCharaInStage);
        }

        public override void Close() => Leave();
    }

    public sealed class PageTokkouCharaDetail(CommonPageManager manager, Transform root) : BonusPage(manager, root)
    {
        /// <summary>Used for units from the news, which have no place in the list.</summary>
        public const int NewsListNo = -1;

        private readonly DataPageTokkouCharaDetail data = manager.dataPageTokkouCharaDetail;
        private int listNo;

        public TokkouInfoWithDate TokkouDetail { get; private set; }

        private bool isNews => listNo == NewsListNo;

        public override bool isOnTransitMode(TransitMode mode) => mode is Common_TokkouCharaDetail or Common_NewsTokkouCharaDetail;

        /// <param name="listNo">The place among the bonus units of the stage, or <see cref="NewsListNo"/>.</param>
        public void Open(TokkouInfoWithDate info, int listNo)
        {
            (TokkouDetail, this.listNo) = (info, listNo);
            manager.TransitPage(isNews ? Common_NewsTokkouCharaDetail : Common_TokkouCharaDetail);
        }

        public override void Start()
        {
            base.Start();
            Initialize(TokkouDetail);
            HoldUntilIn(data.list);
        }

        private void Initialize(TokkouInfoWithDate info)
        {
            TokkouDetail = info;
            data.TCharaItem.SetItem(info.unit, info.param.GetValidTokkouType(), !isNews);
            data.list.Initialize(info);
            data.validDate.text = ed.GetTokkouEnd(info.endDate);
            data.validPlace.text = ed.GetLanguageData("system_959", ed.GetLanguageData(info.tokkouStageData.stageName));
            data.arrows.SetActive(!isNews && ed.tokkouCharaInStage.Count > 1);
            data.listNo.text = isNews ? "" : $"{listNo + 1:#,0}/{ed.tokkouCharaInStage.Count:#,0}";
        }

        /// <summary>Shows the next or previous unit of the list. The first one follows after the last.</summary>
        public void Turn(int direction)
        {
            int count = ed.tokkouCharaInStage.Count;
            listNo = (listNo + direction + count) % count;
            Initialize(ed.tokkouCharaInStage[listNo]);
        }

        public override void Close()
        {
            if (isNews) cm.OpenNewsTokkouCharaStage(null);
            else cm.OpenTokkouCharaListWithDetail(false);
        }
    }

    public sealed class PageTokkouCharaStage(CommonPageManager manager, Transform root) : BonusPage(manager, root)
    {
        private readonly DataPageTokkouCharaStage data = manager.dataPageTokkouCharaStage;
        private bool isInitialize;

        public TokkouCharaWithStage TokkouChara { get; private set; }

        /// <summary>Whether it was opened from a news page. Its stages then show details instead of opening missions.</summary>
        public bool isNews { get; private set; }

        public override bool isOnTransitMode(TransitMode mode) => mode is Common_TokkouCharaStage or Common_NewsTokkouCharaStage;

        /// <param name="tokkouChara">Null for the last one that was shown.</param>
        public void Open(TokkouCharaWithStage tokkouChara, bool isNews)
        {
            isInitialize = tokkouChara != null;
            (TokkouChara, this.isNews) = (tokkouChara ?? TokkouChara, isNews);
            manager.TransitPage(isNews ? Common_NewsTokkouCharaStage : Common_TokkouCharaStage);
        }

        public override void Start()
        {
            base.Start();
            if (isInitialize)
            {
                data.validPlace.text = ed.GetLanguageData(isNews ? "system_1041" : "system_971");
                data.TCharaItem.SetItem(TokkouChara.unit, TokkouChara.validTokkou, !isNews);
                data.list.Initialize(TokkouChara.stages);
            }
            HoldUntilIn(data.list);
        }

        public override void Close()
        {
            if (!isNews)
            {
                cm.OpenTokkouCharaListWithStage(false);
                return;
            }
            Leave();
            BonusPages.BackToNews();
        }
    }

    /// <summary>The units of a draw that have a bonus in some stage.</summary>
    public sealed class PageGashaTokkouCharaList(CommonPageManager manager, Transform root) : BonusPage(manager, root)
    {
        private SelectGashaData.GashaType selectGashaType;
        private uint selectGashaId;

        public override bool isOnTransitMode(TransitMode mode) => mode == Common_TokkouGashaCharaListWithStage;

        public void Open(SelectGashaData.GashaType type, uint id)
        {
            (selectGashaType, selectGashaId) = (type, id);
            ed.SetGashaTokkouDialogFlag(true);
            manager.TransitPage(Common_TokkouGashaCharaListWithStage);
        }

        public override void Start()
        {
            base.Start();
            manager.dataPageGashaTokkouCharaList.list.Initialize(ed.gashaTokkouCharas, selectGashaType, selectGashaId);
        }

        public override void Close()
        {
            ed.SetGashaTokkouDialogFlag(false);
            Leave();
        }
    }
}

public partial class CommonManager
{
    public void OpenTokkouCharaListWithDetail(bool isInitialize) =>
        pageManager.pageTokkouCharaListWindow.Open(TransitMode.Common_TokkouCharaListWithDetail, isInitialize);
    public void OpenTokkouCharaListWithStage(bool isInitialize) =>
        pageManager.pageTokkouCharaListWindow.Open(TransitMode.Common_TokkouCharaListWithStage, isInitialize);
    public void OpenTokkouGashaCharaListWithStage(SelectGashaData.GashaType type, uint id) => pageManager.pageGashaTokkouCharaList.Open(type, id);
    public void OpenTokkouCharaDetail(TokkouInfoWithDate info, int listNo) => pageManager.pageTokkouCharaDetailWindow.Open(info, listNo);
    public void OpenNewsTokkouCharaDetail(TokkouInfoWithDate info) =>
        pageManager.pageTokkouCharaDetailWindow.Open(info, CommonPageManager.PageTokkouCharaDetail.NewsListNo);
    public void OpenTokkouCharaStage(TokkouCharaWithStage tokkouChara) => pageManager.pageTokkouCharaStageWindow.Open(tokkouChara, false);
    public void OpenNewsTokkouCharaStage(TokkouCharaWithStage tokkouChara) => pageManager.pageTokkouCharaStageWindow.Open(tokkouChara, true);
}
