/// <summary>Adds the player's current page, country and language to crash reports, but nothing that identifies the player.</summary>
public sealed class CrashReportBehaviour : SingleObject<CrashReportBehaviour>
{
    private static ExternalData ed => ExternalData.instance;

    private uint page;

    /// <summary>Stores the phase that the last battle has reached.</summary>
    public static void SetExtraDataBattlePhaseId(int phase) => Services.crashReports.SetData("最終バトルID", $"{phase}");

    protected override void OnCreated()
    {
        Services.crashReports.Begin(DeploymentKeys.current.crashReportKey ?? "", hasPictures: true);
        Services.crashReports.SetData("国", ed.userInfo.country_code);
        Services.crashReports.SetData("言語", ed.languageName);
    }

    protected override void OnFrame()
    {
        if (page != ed.transitParamTo) SetExtraDataTransitId();
    }

    private void SetExtraDataTransitId()
    {
        page = ed.transitParamTo;
        Services.crashReports.SetData("遷移ID", $"{page}");
    }

    protected override void OnPaused(bool isPaused) => Services.crashReports.Pause(isPaused);
}
