/// <summary>What happens in each frame, and what may open by itself once a page has settled.</summary>
public partial class ManagerPageBase
{
    private const int maxTransitFrame = 20;

    private int transitFrame;

    /// <summary>Frames since the last change of pages.</summary>
    public int modeFrame { get; set; }

    protected override void OnFrame()
    {
        if (isReady) UpdatePages();
    }

    /// <summary>Moves all pages on by a frame.</summary>
    protected void UpdatePages()
    {
        UpdateTransitModeFrame();
        pages.UpdateAllPages(transitMode);
    }

    public virtual void UpdateTransitModeFrame()
    {
        modeFrame++;
        if (transitFrame < 1 || --transitFrame > 0) return;
        if ((uint)transitMode != ed.transitParam?.to || transitMode is TransitMode.Common_Connecting or TransitMode.Common_NetworkError
            or TransitMode.OnDemand_Common or TransitMode.OnDemand_Top) return; // these only lie on the way
        if (TutorialManager.isInstance) ExplainPage();
    }

    private void ExplainPage()
    {
        if (tutorial.isPlayNextPage) tutorial.PlayTutorialEvent(false);
        else if (ed.playerParamInfo.descriptionDisablePage.Contains(transitMode)) return;
        else if (CommonManager.isInstance && cm.isOpenCommonDialogOpen) transitFrame = 1; // it is answered first
        else if (tutorial.PlayNewsDisplayEvent()) um.EnqueuePOPUP_Action(tutorial.PlayDescriptionDisplayEvent);
        else tutorial.PlayDescriptionDisplayEvent();
    }
}
