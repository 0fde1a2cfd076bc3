/// <summary>The bars above and below, and the hint between them.</summary>
public partial class CommonManager
{
    public void HeaderInfoUpdate()
    {
        if (pageManager != null && pageManager.dataPageCommon.header != null) pageManager.dataPageCommon.header.UpdateInfo();
    }

    /// <summary>Shows how energy is spent, and then calls back.</summary>
    public void HeaderStaminaInfoUpdate(int useStamina, Action callback)
    {
        var info = pageManager == null || pageManager.dataPageCommon.header == null ? null : pageManager.dataPageCommon.header.staminaInfo;
        if (info != null) info.StartStaminaAnime(-useStamina, callback);
        else callback?.Invoke();
    }

    /// <summary>Counts the friends who wait for an answer, and the letters that wait for a reader: a new one shall be seen beside an old one.</summary>
    [Optional] public SceneObject RequestCountBatch;
    [Optional] public UILabel requestCount;

    private int shownRequests;

    public void FooterIconRequestCount()
    {
        if (RequestCountBatch == null) return;
        int count = ed.getAcceptListCount + ed.getUnreadMailCount;
        RequestCountBatch.SetActive(count > 0);
        if (count != shownRequests) requestCount.text = $"{shownRequests = count:#,0}";
    }

    public CommonTips commonTips;

    /// <summary>The hint of the page that was asked for.</summary>
    public void SetCommonTips()
    {
        if (commonTips != null) commonTips.SetTipsValue((TransitMode)ed.transitParamTo);
    }
}
