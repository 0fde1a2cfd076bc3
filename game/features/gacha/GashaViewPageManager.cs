using System.Collections;
using static TransitMode;

/// <summary>A letter as it is opened.</summary>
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
        private bool isLeft;

        public override bool isOnTransitMode(TransitMode mode) => mode == GashaView_Top;

        public override void Start()
        {
            base.Start();
            isLeft = false;
            ed.isDisableBeginnerAchievement = false;
            manager.gashaUXManager.StartPlay();
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || isLeft || !manager.gashaUXManager.isEnd) return;
            isLeft = true;
            sm.LoadScene(SceneList.SceneGachaResult, GashaResult_Result, false, false, null);
        }
    }
}
