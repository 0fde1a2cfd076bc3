using System.Collections;
using Net;
using static GameConfig;
using static MissionListItem;
using static TransitMode;

/// <summary>The lists of stages and missions: the story with its hard version and side stories, events and trials.</summary>
public partial class MissionPageManager : ManagerPageBase
{
    public Transform rootPageStoryTop, rootPageStages, rootPageMissions, rootPageMissionPlayMode;

    /// <summary>The kind of stage that was shown last.</summary>
    private StageCategory selectedCategory;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneMission);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageStageBase(this, rootPageStages));
        pages.AddPage(new PageMissionBase(this, rootPageMissions));
        pages.AddPage(new PageStoryTop(this, rootPageStoryTop));
        pages.AddPage(new PageMissionPlayMode(this, rootPageMissionPlayMode));
        pages.AddPage(new PageStaminaRecovery(this, Mission_StaminaRecovery, Mission_PlayMode,
            static () => sm.Go(Mission_PlayMode), Mission_StaminaRecoveryJewelError));
        pages.AddPage(new PlainPage(this, null, Mission_StaminaRecoveryJewelError,
            static () => um.CheckJewellPurchaseDialog(static () => sm.Go(Mission_PlayMode))));
        pages.AddPage(new PageEventStageReload(this));
        OpenScene(Mission_Story_Stage_Normal);
    }

    private void OpenStages(StageCategory category) => sm.Go(StageKind.Of(category).stages);
}
