/// <summary>Dialogs over the page of a draw.</summary>
public partial class ExternalData
{
    /// <summary>Whether a dialog is open that doesn't belong to the draws.</summary>
    public bool IsOpenOtherDialog() => isViewGashaOtherDialog || WebviewPageManager.instance is var web && web != null && web.isOpenTransitWebview ||
        TutorialManager.isInstance && TutorialManager.instance.IsOpenAchievementPage();

    /// <summary>Says that a unit of the selected draw will soon lose its bonus.</summary>
    public void OpenEndTokkouNoticeDialog() => TutorialManager.instance.OpenCustomDialog("", GetLanguageData("system_1203",
        GetGashaTokkouList((SelectGashaData.GashaType)selectGashaData.gasha_type).GetValueOrDefault(selectGashaData.gasha_id)?.TellEnding()));
}
