/// <summary>
/// Finds an opponent for the league without a central matchmaker. Each player opens a room for a while, and then searches the rooms of others.
/// </summary>
public partial class MultiplayManager
{
    public enum MatchingPhase { PhaseNone = -1, PhaseGuest, PhaseHost }

    private int LeagueMatchingInterval;
    private int LeagueMatchingHostPhaseIntervalMin, LeagueMatchingHostPhaseIntervalMax, LeagueMatchingGuestPhaseIntervalMin,
        LeagueMatchingGuestPhaseIntervalMax;
    private MatchingPhase leagueMatchingPhase;

    /// <summary>When the current phase began.</summary>
    public int LeagueMatchingPhaseTime { get; private set; }

    /// <summary>The number of league rooms that the player has opened in this search.</summary>
    public int CreateRoomCount { get; set; }

    public int GuestPhaseSec { get; private set; } = 5;
    public int HostPhaseSec { get; private set; } = 5;

    /// <summary>How long to wait for an opponent who was found.</summary>
    public int LeagueTimeoutAfterMatchingSec { get; set; } = 30;

    public MatchingPhase LeagueMatchingPhase => Client is { isInLobby: true } or { isInRoom: true } ? leagueMatchingPhase : MatchingPhase.PhaseNone;

    /// <summary>For developers.</summary>
    public string getLeagueMatchingPhaseString => LeagueMatchingPhase switch
    {
        MatchingPhase.PhaseHost => "ホスト",
        MatchingPhase.PhaseGuest => "ゲスト",
        _ => "未設定",
    };

    /// <summary>Whether the current phase is over.</summary>
    public bool IsLeagueMatchingPhaseTime => leagueMatchingPhase switch
    {
        MatchingPhase.PhaseHost => (MultiplayClient.now - LeagueMatchingPhaseTime) / 1000 >= HostPhaseSec,
        MatchingPhase.PhaseGuest => (MultiplayClient.now - LeagueMatchingPhaseTime) / 1000 >= GuestPhaseSec,
        _ => false,
    };

    /// <summary>Whether the search has timed out.</summary>
    public bool IsLeagueMatchingTimeOutPhase => Client is { joinLobbyTime: > 0 } && MatchingProgressTime > LeagueMatchingInterval;

    public void SetLeagueParameter(
        int leagueMatchingInterval, int leagueMatchingHostPhaseIntervalMin, int leagueMatchingHostPhaseIntervalMax, int leagueMatchingGuestPhaseIntervalMin,
        int leagueMatchingGuestPhaseIntervalMax)
    {
        LeagueMatchingInterval = leagueMatchingInterval;
        (LeagueMatchingHostPhaseIntervalMin, LeagueMatchingHostPhaseIntervalMax) = (leagueMatchingHostPhaseIntervalMin, leagueMatchingHostPhaseIntervalMax);
        (LeagueMatchingGuestPhaseIntervalMin, LeagueMatchingGuestPhaseIntervalMax) = (leagueMatchingGuestPhaseIntervalMin, leagueMatchingGuestPhaseIntervalMax);
    }

    /// <summary>Chooses random lengths for the phases. Two players who always switched at the same moment would never meet.</summary>
    public void UpdateLeagueMatchingPhaseInterval()
    {
        LeagueMatchingPhaseTime = MultiplayClient.now;
        GuestPhaseSec = Draw(LeagueMatchingGuestPhaseIntervalMin, LeagueMatchingGuestPhaseIntervalMax);
        HostPhaseSec = Draw(LeagueMatchingHostPhaseIntervalMin, LeagueMatchingHostPhaseIntervalMax);
    }

    private static int Draw(int least, int end) => end > least ? Random.Shared.Next(least, end) : least;

    public void ChangeLeagueMatchingPhase(MatchingPhase phase) => (leagueMatchingPhase, LeagueMatchingPhaseTime) = (phase, MultiplayClient.now);
}
