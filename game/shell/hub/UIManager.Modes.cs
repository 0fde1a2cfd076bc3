using static SceneList;
using static TransitMode;

/// <summary>The actions of the buttons for the game's modes.</summary>
public partial class UIManager
{
    /// <summary>Whether the next match in the league is against the computer.</summary>
    public bool isStartMatchingCpu { get; set; }

    /// <summary>Loads what only the league needs, and then opens it.</summary>
    public void OnClickLeague()
    {
        if (SceneManager.IsExsistNowScene(SceneLeague))
        {
            sm.Go(League_Top);
            return;
        }
        Mask(true);
        bool isOpen = ed.SetLeagueMissionData();
        var (cycle, season) = (ed.selectedCycleId, ed.selectedSeasonId);
        if (isOpen) ResourceManager.instance.StartRoutine(ResourceManager.instance.LoadLeagueResources(cycle, season, Enter, static () =>
        {
            Mask(false);
            cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NetworkConflict, static close => close());
        }));
        else if (CommonManager.isInstance) cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.LeagueNonperiodic, static close =>
        {
            close();
            Mask(false);
        });

        void Enter() => nm.RtPvP2Top(ed.getOpenLeagueCycleId, true, answer =>
        {
            Mask(false);
            if (!NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false)) return;
            if ((ed.selectedCycleId, ed.selectedSeasonId) == (cycle, season)) sm.Go(League_Top);
            else OnClickLeague(); // a new season has begun, and its tables aren't loaded yet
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
