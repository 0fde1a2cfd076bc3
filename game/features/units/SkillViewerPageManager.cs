using System.Collections;
using static TransitMode;

/// <summary>Shows a unit performing one of its skills on a target, outside any battle. A tap ends it.</summary>
public partial class SkillViewerPageManager : ManagerPageBase
{
    public Transform rootPageTop;

    private bool hasLeft;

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
            manager.StartRoutine(manager.Perform(ed.skillViewerUnitData));
        }

        public override void End()
        {
            base.End();
            ed.skillViewerUnitData = null;
        }
    }

    // ---- leaving ------------------------------------------------------------------------------------------------

    public void OnClickLeave() => Leave();

    private void Leave()
    {
        if (hasLeft) return;
        hasLeft = true;
        ed.skillViewerMode = Transit_NONE;
        sm.GoBack();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SpriteUserSettingManager.Reset();
        if (EffectSpriteCreate.isInstance) Destroy(EffectSpriteCreate.instance.sceneObject);
        if (UnitSpriteCreate.isInstance) Destroy(UnitSpriteCreate.instance.sceneObject);
        if (SpriteResourceManager.isInstance) Destroy(SpriteResourceManager.instance.sceneObject);
    }
}
