using System.Collections;
using static TransitMode;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>The boards of panels: the beginner's own first, then the others in their order.</summary>
public partial class PanelMissionPageManager : ManagerPageBase
{
    public Transform rootPagePanelMissionTop;
    public PanelMissionRollListAdviser panelMissionRollListAdviser;
    public PanelMissionFieldListItem panelMissionFieldListItemPrefab;
    /// <summary>Shown instead of the boards when all of them are complete.</summary>
    public SceneObject allTaken;

    public List<PanelMissionFieldListItem> PanelMissionFieldListItemList { get; } = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.ScenePanelMission);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PagePanelMissionTop(this, rootPagePanelMissionTop));
        OpenScene(PanelMission_Top);
    }

    private sealed class PagePanelMissionTop(PanelMissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly PanelMissionRollListAdviser roll = manager.panelMissionRollListAdviser;
        private readonly List<PanelMissionFieldListItem> boards = manager.PanelMissionFieldListItemList;
        private bool isMoving;

        public override bool isOnTransitMode(TransitMode mode) => mode == PanelMission_Top;

        public override void Start()
        {
            base.Start();
            ed.SetSawBeginnerPanelMission(); // the player needs no hint about this page any more
            CreatePanelMissions();
            MoveAllClearNotEffectPanel();
            foreach (var board in boards) board.CheckAllClear(); // gives prizes that were interrupted earlier
        }

        private void CreatePanelMissions()
        {
            foreach (var board in boards) Component.DestroyImmediate(board.sceneObject);
            boards.Clear();
            var open = FindBoards();
            foreach (var board in open)
                if (IsDisplayPanelMissionData(board.prize, board.tasks)) CreatePanelMissionFieldListItems(board.prize, board.tasks);
            roll.Initialize(0);
            manager.allTaken.SetActive(open.Count > 0 && boards.Count == 0);
            if (open.Count == 0) NetworkManager.TellOfNewData();
        }

        /// <summary>Moves to a complete board whose prize hasn't been received yet, so that its celebration is seen.</summary>
        private void MoveAllClearNotEffectPanel()
        {
            if (boards.FindIndex(static board => board.isPrizeWaiting) is > 0 and var waiting) roll.SetCenterChild(waiting);
        }

        private static List<(ExternalData.AchievementMasterOpenData prize, List<ExternalData.AchievementMasterOpenData> tasks)> FindBoards() =>
            [.. Enum.GetValues<AchievementsCategory>().Where(static category => ExternalData.IsPanelMissionCategory((int)category))
                .Select(static category => (category, open: ed.GetAchievementCategoryMasterOpenDataList((int)category)))
                .Select(static board => (board.category, prize: ed.getAllClearRewardData(board.open), board.open))
                .Where(static board => board.prize != null)
                .OrderByDescending(static board => board.category == AchievementsCategory.BeginnerPanel).ThenBy(static board => board.prize.sortNo)
                .Select(static board => (board.prize, board.open))];

        /// <summary>A limited-time board is shown until it ends, a permanent one until all its rewards are received.</summary>
        private static bool IsDisplayPanelMissionData(ExternalData.AchievementMasterOpenData prize, List<ExternalData.AchievementMasterOpenData> open) =>
            !TimeUtility.IsStandingEvent(prize.edDate) || open.Exists(static task => !ed.IsClearAchievement((uint)task.id, true));

        private void CreatePanelMissionFieldListItems(ExternalData.AchievementMasterOpenData prize, List<ExternalData.AchievementMasterOpenData> open)
        {
            ed.userInfo.AddSawAchievements((uint)prize.id);
            var board = manager.panelMissionFieldListItemPrefab.Copy(roll.contents);
            board.transform.localPosition = new(roll.itemSize * boards.Count, 0);
            board.Initialize(prize, [.. open.OrderBy(static task => task.sortNo)]);
            boards.Add(board);
        }

        public override void Update()
        {
            base.Update();
            if (!isOn) return;
            roll.waitingMark.SetActive(boards.Where((_, place) => place != roll.target).Any(static board => board.allGetButton.isEnabled));
            if (roll.IsPanelMove != isMoving) SePanelListItemButtonCollider();
        }

        private void SePanelListItemButtonCollider()
        {
            isMoving = roll.IsPanelMove;
            foreach (var board in boards)
            {
                board.SetErenabledPanelListItemButtonCollider(!isMoving);
                board.SetAllGetButtonMaskCollider(isMoving);
            }
        }
    }
}
