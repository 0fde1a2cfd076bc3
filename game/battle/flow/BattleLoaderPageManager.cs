using System.Collections;
using static TransitMode;

/// <summary>The way into a battle: the mission's story comes first, if it has one.</summary>
public partial class BattleLoaderPageManager : ManagerPageBase
{
    public Transform rootPageBattleLoaderTop;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneBattleLoader);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageBattleLoaderTop(this, rootPageBattleLoaderTop));
        OpenScene(BattleLoader_PageTop, staysDark: true);
    }

    private sealed class PageBattleLoaderTop(BattleLoaderPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == BattleLoader_PageTop;

        public override void Update()
        {
            base.Update();
            if (!isOnChanged || !isOn) return;
            sm.SetTransitMaskCollider(false);
            ed.userInfo.selectMissionData?.SetInterrupted(false); // only a battle that is resumed leaves this way out
            ed.SetMissionStoryMode(ed.missionId, GameConfig.StoryMode.Prologue, ed.IsStoryPlay ? Tell : Fight, Fight);
        }

        private static void Tell() => sm.Go(StoryPlayer_Top);

        private static void Fight() => sm.Go(Battle_Main);
    }
}
