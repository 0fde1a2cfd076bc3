using System.Collections;
using static TransitMode;

/// <summary>Who has written. A last touch leads back to the letters.</summary>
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

    private sealed class PageGashaResult(GashaResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == GashaResult_Result;

        public override void Start()
        {
            base.Start();
            manager.dropView.SetFirstExit(true);
            manager.dropView.SetExitCallback(() =>
            {
                UIManager.instance.ExitGashaEvent();
                manager.dropView.Close();
            });
            manager.dropView.Initialize();
        }
    }
}
