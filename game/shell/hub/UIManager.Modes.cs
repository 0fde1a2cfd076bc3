using static SceneList;
using static TransitMode;

/// <summary>Where the modes' buttons lead.</summary>
public partial class UIManager
{
    /// <summary>The league match that begins is one against the computer.</summary>
    public bool isStartMatchingCpu { get; set; }

    /// <summary>What only the league needs is fetched on the way there.</summary>
    public void OnClickLeague()
    {
        if (SceneManager.IsExsistNowScene(SceneLeague))
        {
            sm.Go(League_Top);
            return;
        }
        Mask(true);
        if (ed.SetLeagueMissionData()) ResourceManager.instance.StartRoutine(ResourceManager.instance.LoadLeagueResources(ed.getOpenLeagueCycleId, ed.getCurrentLeagueSeasonId, Enter, static () =>
        {
            Mask(false);
            cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NetworkConflict, static close => close());
        }));
        else if (CommonManager.isInstance) cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.LeagueNonperiodic, static close =>
        {
            close();
            Mask(false);
        });

        static void Enter() => nm.RtPvP2Top(ed.getOpenLeagueCycleId, true, static answer =>
        {
            Mask(false);
            if (NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false)) sm.Go(League_Top);
        });

        static void Mask(bool isOn)
        {
            if (CommonManager.isInstance) cm.SetTransitMaskCollider(isOn);
        }
    }

    public static void OpenBrowser(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp))
            Services.device.Open(url);
        else Log.Warning($"{url} isn't a web address");
    }
}
