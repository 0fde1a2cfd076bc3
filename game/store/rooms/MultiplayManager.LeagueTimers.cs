/// <summary>
/// Looking for an opponent without anybody who brings players together: everybody opens a room for a while, and then looks into those of
/// others.
/// </summary>
public partial class MultiplayManager
{
    public enum MatchingPhase { PhaseNone = -1, PhaseGuest, PhaseHost }

    private int LeagueMatchingInterval;
    private int LeagueMatchingHostPhaseIntervalMin, LeagueMatchingHostPhaseIntervalMax, LeagueMatchingGuestPhaseIntervalMin,
        LeagueMatchingGuestPhaseIntervalMax;
    private MatchingPhase leagueMatchingPhase;

    /// <summary>When the phase began.</summary>
    public int LeagueMatchingPhaseTime { get; private set; }

    /// <summary>League rooms that the player has opened in this search.</summary>
    public int CreateRoomCount { get; set; }

    public int GuestPhaseSec { get; private set; } = 5;
    public int HostPhaseSec { get; private set; } = 5;

    /// <summary>As long as the found opponent may take.</summary>
    public int LeagueTimeoutAfterMatchingSec { get; set; } = 30;

    public MatchingPhase LeagueMatchingPhase => Client is { isInLobby: true } or { isInRoom: true } ? leagueMatchingPhase : MatchingPhase.PhaseNone;

    /// <summary>For developers.</summary>
    public string getLeagueMatchingPhaseString => LeagueMatchingPhase switch
    {
        MatchingPhase.PhaseHost => "ホスト",
        MatchingPhase.PhaseGuest => "ゲスト",
        _ => "未設定",
    };

    /// <summary>The phase has run its time.</summary>
    public bool IsLeagueMatchingPhaseTime => leagueMatchingPhase switch
    {
        MatchingPhase.PhaseHost => (MultiplayClient.now - LeagueMatchingPhaseTime) / 1000 >= HostPhaseSec,
        MatchingPhase.PhaseGuest => (MultiplayClient.now - LeagueMatchingPhaseTime) / 1000 >= GuestPhaseSec,
        _ => false,
    };

    /// <summary>The search has run its time.</summary>
    public bool IsLeagueMatchingTimeOutPhase => Client is { joinLobbyTime: > 0 } && MatchingProgressTime > LeagueMatchingInterval;

    public void SetLeagueParameter(
        int leagueMatchingInterval, int leagueMatchingHostPhaseIntervalMin, int leagueMatchingHostPhaseIntervalMax, int leagueMatchingGuestPhaseIntervalMin,
        int leagueMatchingGuestPhaseIntervalMax)
    {
        LeagueMatchingInterval = leagueMatchingInterval;
        (LeagueMatchingHostPhaseIntervalMin, LeagueMatchingHostPhaseIntervalMax) = (leagueMatchingHostPhaseIntervalMin, leagueMatchingHostPhaseIntervalMax);
        (LeagueMatchingGuestPhaseIntervalMin, LeagueMatchingGuestPhaseIntervalMax) = (leagueMatchingGuestPhaseIntervalMin, leagueMatchingGuestPhaseIntervalMax);
    }

    /// <summary>Draws how long the phases last. Two players who always changed at the same moment would never meet.</summary>
    public void UpdateLeagueMatchingPhaseInterval()
    {
        LeagueMatchingPhaseTime = MultiplayClient.now;
        GuestPhaseSec = Draw(LeagueMatchingGuestPhaseIntervalMin, LeagueMatchingGuestPhaseIntervalMax);
        HostPhaseSec = Draw(LeagueMatchingHostPhaseIntervalMin, LeagueMatchingHostPhaseIntervalMax);
    }

    private static int Draw(int least, int end) => end > least ? Random.Shared.Next(least, end) : least;

    public void ChangeLeagueMatchingPhase(MatchingPhase phase) => (leagueMatchingPhase, LeagueMatchingPhaseTime) = (phase, MultiplayClient.now);
}
