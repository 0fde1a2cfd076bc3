/// <summary>The requests to the server for which a scene is still waiting.</summary>
public partial class ManagerPageBase
{
    [Flags]
    public enum ConnectWaitStatus { Auth = 1, SaveDeck = 2, PlayerInfo = 4, SaveAuraBook = 4, Tutorial = 8, Maintenance = 16 }

    private ConnectWaitStatus connectWaitStatus;
}

[Offered]
public partial class ManagerPageBase
{
    public void SetConnectWaitStatus(ConnectWaitStatus connectStats) => connectWaitStatus |= connectStats;
    public void ResetConnectWaitStatus(ConnectWaitStatus connectStats) => connectWaitStatus &= ~connectStats;
    public bool IsConnectWaitStatus(ConnectWaitStatus connectStats) => (connectWaitStatus & connectStats) != 0;
    public bool IsAnyConnectWaitStatus() => connectWaitStatus != 0;
}
