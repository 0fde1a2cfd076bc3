using System.Collections;
using Net;
using static GameConfig;
using static MissionListItem;
using static TransitMode;

/// <summary>Stages and missions to choose from: the story, its hard and its side roads, events and trials.</summary>
public partial class MissionPageManager : ManagerPageBase
{
    /// <summary>The two pages of each kind of stage.</summary>
    private static readonly (StageCategory category, TransitMode stages, TransitMode missions)[] Kinds =
    [
        (StageCategory.Story, Mission_Story_Stage_Normal, Mission_Story_Mission_Normal),
        (StageCategory.StoryHard, Mission_Story_Stage_Hard, Mission_Story_Mission_Hard),
        (StageCategory.SideStory, Mission_Story_Stage_SideStoryNormal, Mission_Story_Mission_SideStoryNormal),
        (StageCategory.SideStoryHard, Mission_Story_Stage_SideStoryHard, Mission_Story_Mission_SideStoryHard),
        (StageCategory.Event, Mission_Event_Stage, Mission_Event_Mission),
        (StageCategory.Trial, Mission_Event_Stage_Trial, Mission_Event_Mission_Trial),
    ];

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
        pages.AddPage(new PageStages(this, rootPageStages));
        pages.AddPage(new PageMissions(this, rootPageMissions));
        pages.AddPage(new PageStoryTop(this, rootPageStoryTop));
        pages.AddPage(new PageMissionPlayMode(this, rootPageMissionPlayMode));
        pages.AddPage(new PageStaminaRecovery(this, Mission_StaminaRecovery, Mission_PlayMode, static () => sm.TransitTo(Mission_PlayMode, null)));
        OpenScene(Mission_Story_Stage_Normal);
    }

    /// <summary>The page that shows the missions of a stage of that kind, or its stages.</summary>
    public static TransitMode PageOf(StageCategory category, bool isMissions)
    {
        var kind = Array.Find(Kinds, kind => kind.category == category);
        return isMissions ? kind.missions : kind.stages;
    }

    /// <summary>Whose missions a page shows; null for any other page.</summary>
    public static StageCategory? CategoryOf(TransitMode page) =>
        Array.FindIndex(Kinds, kind => kind.missions == page) is >= 0 and var kind ? Kinds[kind].category : null;

    private void OpenStages(StageCategory category) => sm.TransitTo(PageOf(category, false), null);

    private static void PlaySelect() => am.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ed.getSEVolume, false);
}
