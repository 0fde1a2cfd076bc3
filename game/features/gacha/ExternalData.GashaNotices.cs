/// <summary>Windows that lie over a gacha's page.</summary>
public partial class ExternalData
{
    /// <summary>Something besides the gacha's own windows is open.</summary>
    public bool IsOpenOtherDialog() => isViewGashaOtherDialog || WebviewPageManager.instance is var web && web != null && web.isOpenTransitWebview ||
        TutorialManager.isInstance && TutorialManager.instance.IsOpenAchievementPage();

    /// <summary>A bonus unit of the chosen gacha has little time left.</summary>
    public void OpenEndTokkouNoticeDialog() => TutorialManager.instance.OpenCustomDialog("", GetLanguageData("system_1203",
        GetGashaTokkouList((SelectGashaData.GashaType)selectGashaData.gasha_type).GetValueOrDefault(selectGashaData.gasha_id)?.TellEnding()));
}
