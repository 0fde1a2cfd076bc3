/// <summary>The region in which the player meets others.</summary>
public partial class MultiplayManager
{
    private const int PING_SEND_COUNT = 3, PING_TIMEOUT_INTERVAL = 10000;

    /// <summary>Players of this region only play with each other.</summary>
    private const string Closed = "jp";

    private MultiPing pings;
    private string originalRegionCode = "";

    public string regionCode
    {
        get => Client?.regionCode ?? "";
        set
        {
            if (Client != null) Client.regionCode = value;
        }
    }

    /// <summary>Returns to the player's own region after an invitation to another one.</summary>
    public void RestoreToOriginalRegion()
    {
        if (originalRegionCode != "") regionCode = originalRegionCode;
    }

    /// <summary>Whether a region is set. If not, the service is asked again, so that the region may be known at the player's next attempt.</summary>
    private bool HasRegion()
    {
        if (regionCode != "") return true;
        if (Client.State != MultiplayClient.ClientState.OnNameServer && pings is null or { isDoneAll: true }) AskForRegions();
        return false;
    }

    private void AskForRegions()
    {
        pings = null;
        Client.AskForRegions();
    }

    /// <summary>Measures the connection to the regions as soon as they are known. Then chooses the first region that is open to all players.</summary>
    private void SendPing()
    {
        if (regionCode != "" || Client.regions is not { Count: > 0 } regions) return;
        if (pings == null)
        {
            pings = new();
            pings.SendStart(regions.Values.Where(static address => address != ""), PING_SEND_COUNT, PING_TIMEOUT_INTERVAL);
        }
        pings.Step();
        if (!pings.isDoneAll || pings.isTimeOut) return;
        regionCode = originalRegionCode = regions.Keys.FirstOrDefault(static code => !code.Contains(Closed)) ?? "";
    }
}
