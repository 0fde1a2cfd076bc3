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

    /// <summary>Lights while friends wait for an answer, or letters for a reader.</summary>
    [Optional] public SceneObject RequestCountBatch;

    public void FooterIconRequestCount()
    {
        if (RequestCountBatch != null) RequestCountBatch.SetActive(ed.getAcceptListCount > 0 || ed.getUnreadMailCount > 0);
    }

    public CommonTips commonTips;

    /// <summary>The hint of the page that was asked for.</summary>
    public void SetCommonTips()
    {
        if (commonTips != null) commonTips.SetTipsValue((TransitMode)ed.transitParamTo);
    }
}
