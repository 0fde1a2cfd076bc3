using System.Collections;
using static TransitMode;

/// <summary>The screen before a battle. It plays the mission's story first, if there is one.</summary>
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
            ed.userInfo.selectMissionData?.SetInterrupted(false); // resumed battles skip this page
            ed.SetMissionStoryMode(ed.missionId, GameConfig.StoryMode.Prologue, ed.IsStoryPlay ? Tell : Fight, Fight);
        }

        private static void Tell() => sm.Go(StoryPlayer_Top);

        private static void Fight() => sm.Go(Battle_Main);
    }
}
