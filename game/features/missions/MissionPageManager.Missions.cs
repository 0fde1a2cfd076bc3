using static GameConfig;
using static MissionListItem;
using static TransitMode;

/// <summary>The missions of a stage, below its picture.</summary>
public partial class MissionPageManager
{
    public InfiniteScrollMissionList missionList;
    public StageListItem stageBanner;
    public StageEventListItem eventBanner;
    /// <summary>Jewels for the whole stage, as long as some are left.</summary>
    public SceneObject rewradJewelObject;
    public UILabel rewradJewelLabel;

    /// <summary>To the news about the stage, if there are any.</summary>
    public SceneObject newsIcon;
    /// <summary>To the units that are worth more in this stage.</summary>
    public TokkouButton tokkouButton;

    private sealed class PageMissions(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        private int shownStage;

        /// <summary>The list stays behind the page that shows one of its missions.</summary>
        public override bool isOnTransitMode(TransitMode mode) => mode is Mission_PlayMode or Mission_StaminaRecovery or Mission_StaminaRecoveryJewelError ||
            StageKind.ListedOn(mode)?.missions == mode;

        public override void Start()
        {
            base.Start();
            var category = manager.selectedCategory = (StageCategory)ed.stageTypeIndex;
            ed.DeleteCacheExistTokkou();
            if (ed.GetStageData(category, ed.stageId) is not { } stage) return;
            bool isComingBack = shownStage == stage.id && (sm.isSceneBack || StageKind.ListedOn((TransitMode)ed.transitParamTo) == null);
            shownStage = stage.id;
            if (category == StageCategory.SideStoryHard && !ed.CheckClearSideStoryStage(stage.id))
            {
                manager.TellNoStages(category);
                return;
            }
            bool isEvent = StageKind.Of(category).isEvent;
            ShowStage(stage, isEvent);
            manager.tokkouButton.Init(category, isEvent ? null : () => manager.stageBanner.SetBannertTransformByMissionSelect(false));
            manager.missionList.Initialize(stage, ed.getStageCategoryProgressList(category), !isComingBack);
        }

        private void ShowStage(StageData stage, bool isEvent)
        {
            manager.stageBanner.sceneObject.SetActive(!isEvent);
            manager.eventBanner.sceneObject.SetActive(isEvent);
            if (isEvent) manager.eventBanner.SetTypeMissionStage(stage);
            else manager.stageBanner.SetTypeMissionStage(stage);
            var jewels = ed.GetRewardJewelInfo(stage.missionList);
            manager.newsIcon.SetActive(ed.GetOpenStage((uint)stage.id) is { news_id: not 0 });
            manager.rewradJewelObject.SetActive(jewels.clearCount < jewels.groupCount && jewels.jewelTotal > 0);
            manager.rewradJewelLabel.text = ed.GetLanguageData("system_772", jewels.jewelTotal);
        }
    }

    /// <summary>Not while a list shows all that it has.</summary>
    public override bool TakesBackKey() => missionList.isAutoScrolling;

    public void OnClickNewsIcon() => OnClickNewsDisplayStageUI(null);

    /// <summary>Turns all rows: what is reached, the goals in words, and what they pay.</summary>
    public void OnClickSubMissionModeButton()
    {
        missionList.ModeChange(missionList.mode switch
        {
            MissionListViewMode.Main => MissionListViewMode.Sub,
            MissionListViewMode.Sub => MissionListViewMode.Reward,
            _ => MissionListViewMode.Main,
        });
    }
}
