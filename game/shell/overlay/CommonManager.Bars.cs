/// <summary>The header, the footer, and the hint between them.</summary>
public partial class CommonManager
{
    public void HeaderInfoUpdate()
    {
        if (pageManager != null && pageManager.dataPageCommon.header != null) pageManager.dataPageCommon.header.UpdateInfo();
    }

    /// <summary>Shows how stamina is spent, and then calls back.</summary>
    public void HeaderStaminaInfoUpdate(int useStamina, Action callback)
    {
        var info = pageManager == null || pageManager.dataPageCommon.header == null ? null : pageManager.dataPageCommon.header.staminaInfo;
        if (info != null) info.StartStaminaAnime(-useStamina, callback);
        else callback?.Invoke();
    }

    /// <summary>The number of friend requests and unread messages. It is shown as a number, so that players notice a new one beside an old one.</summary>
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

    /// <summary>Shows the hint of the requested page.</summary>
    public void SetCommonTips()
    {
        if (commonTips != null) commonTips.SetTipsValue((TransitMode)ed.transitParamTo);
    }
}
