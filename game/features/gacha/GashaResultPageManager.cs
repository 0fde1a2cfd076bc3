using System.Collections;
using static TransitMode;

/// <summary>Shows the units that were drawn, card by card.</summary>
public partial class GashaResultPageManager : ManagerPageBase
{
    public Transform rootPageGashaResult;
    public DropViewController dropView;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneGachaResult);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageGashaResult(this, rootPageGashaResult));
        OpenScene(GashaResult_Result);
    }

    private sealed class PageGashaResult : PageBase
    {
        private readonly DropViewController dvc;

        public PageGashaResult(GashaResultPageManager manager, Transform root) : base(manager, root)
        {
            dvc = manager.dropView;
            dvc.SetFirstExit(true);
            dvc.SetExitCallback(() =>
            {
                um.ExitGashaEvent();
                dvc.Close();
            });
        }

        public override bool isOnTransitMode(TransitMode mode) => mode == GashaResult_Result;

        public override void Start()
        {
            base.Start();
            PlayMusic("bgm_1_menu_home");
            dvc.Initialize();
            if (CommonManager.isInstance) cm.pageManager.dataPageCommon.FooterColliderEnable(true);
        }

        public override void End()
        {
            base.End();
            if (CommonManager.isInstance) cm.pageManager.dataPageCommon.FooterColliderEnable(false);
        }
    }
}
