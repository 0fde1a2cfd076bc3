using System.Collections;
using static TransitMode;

/// <summary>Downloads files that are missing for a page, before the page is opened.</summary>
public partial class OnDemandPageManager : ManagerPageBase
{
    public Transform rootPageOnDemandCommon;
    public DataPageOnDemandCommon dataPageOnDemandCommon = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneOnDemand);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageOnDemandCommon(this, rootPageOnDemandCommon));
        OpenScene(OnDemand_Top);
    }

    private sealed class PageOnDemandCommon(OnDemandPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is OnDemand_Common or OnDemand_Top;

        public override void Start()
        {
            base.Start();
            manager.StartRoutine(Download());
        }

        private IEnumerator Download()
        {
            yield return manager.dataPageOnDemandCommon.Fetch(OnDemandManager.GetAssetBundleDatas());
            OnDemandManager.GetPostCallback()?.Invoke();
        }
    }
}
