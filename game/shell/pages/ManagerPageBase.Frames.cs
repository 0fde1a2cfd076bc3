/// <summary>The work of each frame, and the explanations that open by themselves shortly after a change of pages.</summary>
public partial class ManagerPageBase
{
    private const int maxTransitFrame = 20;

    private int transitFrame;

    /// <summary>The number of frames since the last change of pages.</summary>
    public int modeFrame { get; set; }

    /// <summary>Whether the page has already opened its explanation, if it has one.</summary>
    public bool isExplained => transitFrame < 1;

    protected override void OnFrame()
    {
        if (isReady) UpdatePages();
    }

    /// <summary>Updates all pages for this frame.</summary>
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
            or TransitMode.OnDemand_Common or TransitMode.OnDemand_Top) return; // these pages are only temporary
        if (TutorialManager.isInstance) ExplainPage();
    }

    private void ExplainPage()
    {
        if (tutorial.isPlayNextPage) tutorial.PlayTutorialEvent(false);
        else if (ed.playerParamInfo.descriptionDisablePage.Contains(transitMode)) return;
        else if (CommonManager.isInstance && cm.isOpenCommonDialogOpen) transitFrame = 1; // the player answers it first
        else if (tutorial.PlayNewsDisplayEvent()) um.EnqueuePOPUP_Action(tutorial.PlayDescriptionDisplayEvent);
        else tutorial.PlayDescriptionDisplayEvent();
    }
}
