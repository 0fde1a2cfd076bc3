/// <summary>The bars above and below, and the hint between them.</summary>
public partial class CommonManager
{
    public void HeaderInfoUpdate()
    {
        if (pageManager != null && pageManager.dataPageCommon.header != null) pageManager.dataPageCommon.header.UpdateInfo();
    }

    /// <summary>Shows how energy is spent, and then calls back.</summary>
    public void HeaderStaminaInfoUpdate(int useStamina, Action callback) => callback?.Invoke();

    public void FooterIconRequestCount() { }

    /// <summary>The hint of the page that was asked for.</summary>
    public void SetCommonTips() { }
}
