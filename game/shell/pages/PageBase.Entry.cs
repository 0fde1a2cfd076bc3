/// <summary>Updates what surrounds the scene when a page starts.</summary>
public partial class PageBase
{
    /// <summary>Called when the manager enters a mode of this page. Updates the bars, the hint and the heading.</summary>
    public virtual void Start()
    {
        try { ShowSurroundings(); }
        catch (Exception exception) { Log.Error($"{GetType().FullName}: the bars and hints of the page can't be shown: {exception}"); }
    }

    private void ShowSurroundings()
    {
        var page = (TransitMode)ed.transitParamTo;
        if (IsHeading(page) || SceneManager.isInstance && IsHeading((TransitMode)(sm.nowScene?.to ?? 0))) return;
        if (CommonManager.isInstance)
        {
            var bars = cm.pageManager == null ? null : cm.pageManager.dataPageCommon;
            if (!mpb.keepsStampMenu && cm.isOpenMultiStampMenu) cm.CloseMultiStampMenu();
            if (sm.IsUseCommonHeader)
            {
                cm.HeaderInfoUpdate();
                cm.SetCommonTips();
                if (bars != null && bars.footer != null) bars.footer.SetSceneFooter(true);
            }
        }
        if (SystemTextManager.isInstance && stm.stpm != null) stm.stpm.OpenHeader();
    }

    private static bool IsHeading(TransitMode page) => page is >= TransitMode.SystemText_Top and <= TransitMode.SystemText_None;
}
