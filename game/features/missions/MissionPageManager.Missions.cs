using static GameConfig;
using static MissionListItem;
using static TransitMode;

/// <summary>The missions of a stage, below its banner.</summary>
public partial class MissionPageManager
{
    public InfiniteScrollMissionList missionList;
    public StageListItem stageBanner;
    public StageEventListItem eventBanner;
    public StageInfoObject stageInfoObject;
    /// <summary>Opens the list of units with a bonus in this stage.</summary>
    public TokkouButton tokkouButton;

    private sealed class PageMissionBase(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        private int shownStage;

        /// <summary>The list stays visible behind the page of a mission.</summary>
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
            manager.stageInfoObject.InitDetailButton(() => manager.OnClickNewsDisplayStageUI(null));
            manager.stageInfoObject.SetRewardJewelInfo(jewels.clearCount < jewels.groupCount ? jewels.jewelTotal : 0);
        }
    }

    /// <summary>The back key does nothing while the list scrolls by itself.</summary>
    public override bool TakesBackKey() => missionList.isAutoScrolling;

    /// <summary>Switches all rows between progress, goals and rewards.</summary>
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
