using static GameConfig;
using static MissionListItem;
using static TransitMode;

/// <summary>The missions of a stage, below its banner.</summary>
public partial class MissionPageManager
{
    [Serializable]
    public class DataPageMission
    {
        public InfiniteScrollMissionList storyList;
        public InfiniteScrollEventMissionList eventList;
        public StageListItem stageBannerItem;
        public StageEventListItem eventBannerItem;
        public StageInfoObject stageInfoObject;
        /// <summary>Opens the list of units with a bonus in this stage.</summary>
        public TokkouButton tokkouButton;

        /// <summary>The list for the kind of stage that is shown.</summary>
        public InfiniteScrollMissionList scrollList => eventList.sceneObject.isActiveSelf ? eventList : storyList;
    }

    public DataPageMission dataPageMission = new();

    private sealed class PageMissionBase(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageMission data = manager.dataPageMission;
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
            SetPageItem(stage, isEvent);
            data.tokkouButton.Init(category, isEvent ? null : () => data.stageBannerItem.SetBannertTransformByMissionSelect(false));
            data.scrollList.Initialize(stage, ed.getStageCategoryProgressList(category), !isComingBack);
        }

        private void SetPageItem(StageData stage, bool isEvent)
        {
            data.stageBannerItem.sceneObject.SetActive(!isEvent);
            data.eventBannerItem.sceneObject.SetActive(isEvent);
            data.storyList.sceneObject.SetActive(!isEvent);
            data.eventList.sceneObject.SetActive(isEvent);
            if (isEvent) data.eventBannerItem.SetTypeMissionStage(stage);
            else data.stageBannerItem.SetTypeMissionStage(stage);
            var jewels = ed.GetRewardJewelInfo(stage.missionList);
            data.stageInfoObject.InitDetailButton(() => manager.OnClickNewsDisplayStageUI(null));
            data.stageInfoObject.SetRewardJewelInfo(jewels.clearCount < jewels.groupCount ? jewels.jewelTotal : 0);
        }
    }

    /// <summary>The back key does nothing while the list scrolls by itself.</summary>
    public override bool TakesBackKey() => dataPageMission.scrollList.IsAutoScroll;

    /// <summary>Switches all rows between progress, goals and rewards.</summary>
    public void OnClickSubMissionModeButton()
    {
        var list = dataPageMission.scrollList;
        list.ModeChange(list.mode switch
        {
            MissionListViewMode.Main => MissionListViewMode.Sub,
            MissionListViewMode.Sub => MissionListViewMode.Reward,
            _ => MissionListViewMode.Main,
        });
    }
}
