using System.Collections;
using static TransitMode;

/// <summary>Plays a story before or after a mission, or one that introduces a stage, and then continues.</summary>
public partial class StoryPageManager : ManagerPageBase
{
    public Transform rootPageTop, rootPageEventDemo;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneStoryPlayer);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageTop(this, rootPageTop));
        pages.AddPage(new PageEventDemo(this, rootPageEventDemo));
        OpenScene(StoryPlayer_Top);
    }

    private sealed class PageTop(ManagerPageBase manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == StoryPlayer_Top;

        public override void Start()
        {
            base.Start();
            var story = ed.missionStoryData;
            Action goOn = story?.type == (int)GameConfig.StoryMode.Epilogue ? ShowResult : Fight;
            if (story == null || story.story_id == 0) goOn();
            else StoryManager.instance.StartStory((int)story.story_id, goOn);
        }

        private static void ShowResult() => sm.Go(BattleResult_MainRewardPrepare);

        private static void Fight() => sm.Go(Battle_Main);
    }

    private sealed class PageEventDemo(ManagerPageBase manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == EventDemo;

        public override void Start()
        {
            base.Start();
            if (ed.eventDemoInfo is { } call) StoryManager.instance.StartStory((int)call.demoId, () => Follow(call));
            else sm.Go(Home_Home);
        }

        private static void Follow(ExternalData.EventDemoInfo call)
        {
            UIManager.instance.LoadSceneFromTransitParam(call.param);
            ed.EventDemoOnFinish(call.param.data, call.demoId);
        }
    }
}
