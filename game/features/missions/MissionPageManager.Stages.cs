using Net;
using static GameConfig;
using static TransitMode;
using HardMissionState = UserInfo.HardMissionState;

/// <summary>The lists of stages, and the buttons that switch between their kinds.</summary>
public partial class MissionPageManager
{
    [Serializable]
    public class DataPageStoryTop
    {
        public SceneObject missionModeNormalObject, missionModeHardObject, storyButtonObject, sideStoryButtonObject, eventButtonObject,
            sideEventButtonObject, trialButtonObject;
    }

    public InfiniteScrollStageList stageList;
    public DataPageStoryTop dataPageStoryTop = new();

    private sealed class PageStageBase(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => StageKind.ListedOn(mode)?.stages == mode;

        public override void Start()
        {
            base.Start();
            SetStageList(manager.selectedCategory = StageKind.ListedOn((TransitMode)ed.transitParamTo)?.category ?? StageCategory.Story);
        }

        private void SetStageList(StageCategory category)
        {
            var stages = ed.getCategoryProgressList(category);
            if (category == StageCategory.SideStoryHard && !ed.CheckClearSideStoryStage()) stages = new();
            if (stages.Count == 0) manager.TellNoStages(category);
            manager.stageList.Initialize(manager, category, stages);
        }
    }

    /// <summary>Says what unlocks a hard version, then opens the normal one or the previous page.</summary>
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

    /// <summary>Opens the missions of the selected stage.</summary>
    public void OpenStage() => sm.Go(StageKind.Of(selectedCategory).missions);

    /// <summary>Reloads the list after a stage has opened or closed.</summary>
    public void ReloadEventStageList()
    {
        ed.reloadTransitNextPage = StageKind.Of(selectedCategory).stages;
        sm.Go(Mission_Event_StageReload);
    }

    private sealed class PageEventStageReload(MissionPageManager manager) : PlainPage(manager, null, Mission_Event_StageReload, () =>
    {
        manager.stageList.Initialize(manager, manager.selectedCategory, new());
        sm.Go(ed.reloadTransitNextPage);
    });

    /// <param name="open">Null for the selected stage.</param>
    public void OnClickNewsDisplayStageUI(StageOpenData open)
    {
        open ??= ed.GetOpenStage((uint)ed.userInfo.selectMissionData.stage_id);
        if (open.news_id != 0 && WebviewPageManager.instance != null) WebviewPageManager.instance.OpenNewsDetailWebview(open.news_id);
    }

    // ---- switching between kinds --------------------------------------------------------------------------------

    private sealed class PageStoryTop(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageStoryTop data = manager.dataPageStoryTop;
        private bool hasBegun;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Mission_Story_Top and <= Mission_Event_Mission_Trial
            or >= Mission_StaminaRecovery and <= Mission_Story_Mission_SideStoryHard;

        public override void Start()
        {
            base.Start();
            hasBegun = true;
            var kind = StageKind.Of(manager.selectedCategory);
            SetMissionModeButton(kind);
            CheckChangeStageTypeButton(kind);
        }

        private void SetMissionModeButton(StageKind kind)
        {
            data.missionModeNormalObject.SetActive(kind.isHard);
            data.missionModeHardObject.SetActive(kind.isStory && !kind.isHard); // if it is still locked, a dialog says what unlocks it
        }

        private void CheckChangeStageTypeButton(StageKind kind)
        {
            bool hasSide = (SystemConfig.isJapanRom ? ed.playerParamInfo.isJapanSideStory : ed.playerParamInfo.isOverseasSideStory)
                && ed.progressSideStoryStages.Count > 0;
            bool isTrial = kind.category == StageCategory.Trial;
            data.storyButtonObject.SetActive(kind.isSide);
            data.sideStoryButtonObject.SetActive(kind.isStory && !kind.isSide && hasSide);
            data.eventButtonObject.SetActive(isTrial || kind.isStory && !kind.isSide && !hasSide);
            data.sideEventButtonObject.SetActive(kind.isSide);
            data.trialButtonObject.SetActive(kind.isEvent && !isTrial);
        }

        public override void Update()
        {
            base.Update();
            if (isOn) nm.LookForVisitors(static () => cm.FooterIconRequestCount()); // an invitation has to be answered now
            if (!isOn || !hasBegun) return;
            hasBegun = false;
            AnnounceRoads(StageKind.Of(manager.selectedCategory));
        }

        /// <summary>Announces a newly unlocked version once, on a page that has a button for it.</summary>
        private static void AnnounceRoads(StageKind shown)
        {
            var player = ed.userInfo;
            if (player.gaidenMissionState == HardMissionState.NotOpen && ed.CheckClearSideStoryStage()) player.SetGaidenMissionState(HardMissionState.IsOpen);
            if (player.hardMissionState != HardMissionState.OpenNow || !shown.isStory || shown.isSide) return;
            player.SetHardMissionState(HardMissionState.IsOpen);
            if (shown.isHard || !CommonManager.isInstance) return; // the player has already found it
            cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.HardMissionOpenConfirm, static close => close());
        }
    }

    public void OnClickStoryButton() => Change(StageCategory.Story);
    public void OnClickSideStoryButton() => Change(StageCategory.SideStory);
    [Offered]
    public void OnClickSideStoryHardButton() => Change(StageCategory.SideStoryHard);
    public void OnClickEventButton() => Change(StageCategory.Event);
    public void OnClickTrialButton() => Change(StageCategory.Trial);

    /// <summary>Switches between the normal and the hard version.</summary>
    public void OnClickLevelChangeButton() => Change(StageKind.Of(selectedCategory).otherLevel ?? selectedCategory);

    private void Change(StageCategory category)
    {
        Play(SE_Type.SE_SELECT);
        if (category != selectedCategory) OpenStages(category);
    }
}
