using System.Collections;
using static GameConfig;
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

    public Transform rootPageStages, rootPageMissions;
    public MissionList stages, missions;
    public StageListItem stageTemplate, bannerTemplate;
    public MissionListItem missionTemplate;
    public Transform bannerParent;

    private MissionListItem.MissionListViewMode viewMode;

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
        OpenScene(Mission_Story_Stage_Normal);
    }

    private sealed class PageStages(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => Array.Exists(Kinds, kind => kind.stages == mode);

        public override void Start()
        {
            base.Start();
            var kind = Array.Find(Kinds, kind => (uint)kind.stages == ed.transitParamTo);
            ed.stageTypeIndex = (int)kind.category;
            manager.stages.Clear();
            foreach (var (id, isCleared) in ed.getCategoryProgressList(kind.category).Reverse())
            {
                var stage = ed.GetStageData(kind.category, id);
                if (stage == null) continue;
                manager.stages.Add(manager.stageTemplate).Show(stage, isCleared, () =>
                {
                    ed.stageId = id;
                    sm.TransitTo(kind.missions, null);
                });
            }
            manager.stages.Arrange();
        }
    }

    private sealed class PageMissions(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => Array.Exists(Kinds, kind => kind.missions == mode);

        public override void Start()
        {
            base.Start();
            var category = Array.Find(Kinds, kind => (uint)kind.missions == ed.transitParamTo).category;
            var stage = ed.GetStageData(category, ed.stageId);
            manager.missions.Clear();
            foreach (var old in manager.bannerParent) Destroy(old.sceneObject);
            if (stage == null) return;
            var progress = ed.GetMissionList(category, stage.id);
            var banner = manager.bannerTemplate.Copy(manager.bannerParent);
            banner.Show(stage, false, null);
            banner.newMark.SetActive(false);
            foreach (var (id, isCleared) in progress)
            {
                if (ed.GetMissionInfo((uint)id) is { } mission) manager.missions.Add(manager.missionTemplate).Show((uint)id, mission, stage, isCleared, manager.viewMode);
            }
            manager.missions.Arrange();
        }
    }

    /// <summary>Turns all rows: what is reached, the goals in words, and what they pay.</summary>
    public void OnClickViewMode()
    {
        viewMode = viewMode == MissionListItem.MissionListViewMode.Main ? MissionListItem.MissionListViewMode.Sub : MissionListItem.MissionListViewMode.Main;
        foreach (var row in missions.table.transform.GetAllBelow<MissionListItem>()) row.ChangeView(viewMode);
    }
}
