using Net;
using static GameConfig;
using static TransitMode;
using HardMissionState = UserInfo.HardMissionState;

/// <summary>The lists of stages, and the buttons above them that lead from one kind to the next.</summary>
public partial class MissionPageManager
{
    public InfiniteScrollStageList stageList;
    public SceneObject missionModeNormalObject, missionModeHardObject, storyButtonObject, sideStoryButtonObject, eventButtonObject,
        sideEventButtonObject, trialButtonObject;

    private sealed class PageStages(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => StageKind.ListedOn(mode)?.stages == mode;

        public override void Start()
        {
            base.Start();
            var category = manager.selectedCategory = StageKind.ListedOn((TransitMode)ed.transitParamTo)?.category ?? StageCategory.Story;
            var stages = ed.getCategoryProgressList(category);
            if (category == StageCategory.SideStoryHard && !ed.CheckClearSideStoryStage()) stages = new();
            if (stages.Count == 0) manager.TellNoStages(category);
            manager.stageList.Initialize(manager, category, stages);
        }
    }

    /// <summary>Says what opens a hard road, and leads to the easier one, or back.</summary>
    private void TellNoStages(StageCategory category) => cm.OpenConfirmDialog(category switch
    {
        StageCategory.StoryHard => CommonManager.ConfirmDialogType.HomeMissionStoryCommonCaution,
        StageCategory.SideStoryHard => CommonManager.ConfirmDialogType.HomeMissionSideStoryCommonCaution,
        _ => CommonManager.ConfirmDialogType.StageNoList,
    }, close =>
    {
        close();
        if (StageKind.Of(category) is { isHard: true, otherLevel: { } easier }) OpenStages(easier);
        else sm.GoBack();
    });

    /// <summary>To the missions of the chosen stage.</summary>
    public void OpenStage() => sm.Go(StageKind.Of(selectedCategory).missions);

    /// <summary>A stage has opened or closed while its list was looked at.</summary>
    public void ReloadEventStageList()
    {
        ed.reloadTransitNextPage = StageKind.Of(selectedCategory).stages;
        sm.Go(Mission_Event_StageReload);
    }

    private void PassOn()
    {
        stageList.Initialize(this, selectedCategory, new());
        sm.Go(ed.reloadTransitNextPage);
    }

    /// <param name="open">Null for the chosen stage.</param>
    public void OnClickNewsDisplayStageUI(StageOpenData open)
    {
        open ??= ed.GetOpenStage((uint)ed.userInfo.selectMissionData.stage_id);
        if (open.news_id != 0 && WebviewPageManager.instance != null) WebviewPageManager.instance.OpenNewsDetailWebview(open.news_id);
    }

    // ---- from kind to kind --------------------------------------------------------------------------------------

    private sealed class PageStoryTop(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        private bool hasBegun;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Mission_Story_Top and <= Mission_Event_Mission_Trial
            or >= Mission_StaminaRecovery and <= Mission_Story_Mission_SideStoryHard;

        public override void Start()
        {
            base.Start();
            hasBegun = true;
            var kind = StageKind.Of(manager.selectedCategory);
            bool hasSide = (SystemConfig.isJapanRom ? ed.playerParamInfo.isJapanSideStory : ed.playerParamInfo.isOverseasSideStory)
                && ed.progressSideStoryStages.Count > 0;
            bool isTrial = kind.category == StageCategory.Trial;
            manager.missionModeNormalObject.SetActive(kind.isHard);
            manager.missionModeHardObject.SetActive(kind.isStory && !kind.isHard); // who isn't ready for it hears what it takes
            manager.storyButtonObject.SetActive(kind.isSide);
            manager.sideStoryButtonObject.SetActive(kind.isStory && !kind.isSide && hasSide);
            manager.eventButtonObject.SetActive(isTrial || kind.isStory && !kind.isSide && !hasSide);
            manager.sideEventButtonObject.SetActive(kind.isSide);
            manager.trialButtonObject.SetActive(kind.isEvent && !isTrial);
        }

        public override void Update()
        {
            base.Update();
            if (isOn) nm.LookForVisitors(static () => cm.FooterIconRequestCount()); // an invitation waits for an answer now
            if (!isOn || !hasBegun) return;
            hasBegun = false;
            AnnounceRoads(StageKind.Of(manager.selectedCategory));
        }

        /// <summary>A road that has just opened is announced once, where a button leads to it.</summary>
        private static void AnnounceRoads(StageKind shown)
        {
            var player = ed.userInfo;
            if (player.gaidenMissionState == HardMissionState.NotOpen && ed.CheckClearSideStoryStage()) player.SetGaidenMissionState(HardMissionState.IsOpen);
            if (player.hardMissionState != HardMissionState.OpenNow || !shown.isStory || shown.isSide) return;
            player.SetHardMissionState(HardMissionState.IsOpen);
            if (shown.isHard || !CommonManager.isInstance) return; // whoever is there knows it
            cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.HardMissionOpenConfirm, static close => close());
        }
    }

    public void OnClickStoryButton() => Change(StageCategory.Story);
    public void OnClickSideStoryButton() => Change(StageCategory.SideStory);
    [Offered]
    public void OnClickSideStoryHardButton() => Change(StageCategory.SideStoryHard);
    public void OnClickEventButton() => Change(StageCategory.Event);
    public void OnClickTrialButton() => Change(StageCategory.Trial);

    /// <summary>The same road, harder or easier.</summary>
    public void OnClickLevelChangeButton() => Change(StageKind.Of(selectedCategory).otherLevel ?? selectedCategory);

    private void Change(StageCategory category)
    {
        Play(SE_Type.SE_SELECT);
        if (category != selectedCategory) OpenStages(category);
    }
}
