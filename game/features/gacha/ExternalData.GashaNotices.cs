/// <summary>Windows that lie over a gacha's page.</summary>
public partial class ExternalData
{
    /// <summary>Something besides the gacha's own windows is open.</summary>
    public bool IsOpenOtherDialog() => isViewGashaOtherDialog || WebviewPageManager.instance is var web && web != null && web.isOpenTransitWebview ||
        TutorialManager.isInstance && TutorialManager.instance.IsOpenAchievementPage();

    /// <summary>A bonus unit's time ends soon.</summary>
    public void OpenEndTokkouNoticeDialog() => TutorialManager.instance.OpenCustomDialog("", GetLanguageData("system_1203"));
}
