using System.Collections;
using static TransitMode;

/// <summary>The demonstration of a unit's skill.</summary>
public sealed class SkillViewerPageManager : ManagerPageBase
{
    public Transform rootPageTop;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneSkillViewer);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageTop(this, rootPageTop));
        OpenScene(SkillViewer_PageSkillView);
    }

    private sealed class PageTop(SkillViewerPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= SkillViewer_PageSkillView and <= SkillViewer_PageLSkillView
            or >= Title_SkillViewer_PageSkillView and <= Title_SkillViewer_PageLSkillView;

        public override void Start()
        {
            base.Start();
            var viewer = manager.Get<SkillViewerManager>();
            viewer.StartRoutine(viewer.Perform(ed.skillViewerUnitData));
        }

        public override void End()
        {
            base.End();
            ed.skillViewerUnitData = null;
        }
    }
}
