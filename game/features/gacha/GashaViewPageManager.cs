using System.Collections;
using static TransitMode;

/// <summary>Shows a draw while it happens.</summary>
public partial class GashaViewPageManager : ManagerPageBase
{
    public Transform rootPageGashaViewTop;
    public GashaUXManager gashaUXManager;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneGashaView);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageGashaViewTop(this, rootPageGashaViewTop));
        OpenScene(GashaView_Top);
    }

    private sealed class PageGashaViewTop(GashaViewPageManager manager, Transform root) : PageBase(manager, root)
    {
        private bool isEnd;

        public override bool isOnTransitMode(TransitMode mode) => mode == GashaView_Top;

        public override void Start()
        {
            base.Start();
            InputManager.Create();
            Lock(true);
            ed.isDisableBeginnerAchievement = false;
            manager.gashaUXManager.StartPlay();
        }

        public override void Update()
        {
            base.Update();
            if (isEnd || !manager.gashaUXManager.isEnd) return;
            isEnd = true;
            sm.Go(GashaResult_Result);
        }

        public override void End()
        {
            base.End();
            manager.gashaUXManager.End();
            Lock(false);
        }

        private static void Lock(bool isLocked)
        {
            ProjectManager.ShowFrame(!isLocked); // hides everything except the draw
            if (CommonManager.isInstance) cm.pageManager.dataPageCommon.FooterColliderEnable(isLocked);
        }
    }
}
