/// <summary>In which part of the world the player meets others.</summary>
public partial class MultiplayManager
{
    private const int PING_SEND_COUNT = 3, PING_TIMEOUT_INTERVAL = 10000;

    /// <summary>Players of this one keep to themselves.</summary>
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

    /// <summary>Back from the region of somebody's invitation.</summary>
    public void RestoreToOriginalRegion()
    {
        if (originalRegionCode != "") regionCode = originalRegionCode;
    }

    /// <summary>Without one the service is asked again; it may answer before the player has tried again.</summary>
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

    /// <summary>As soon as the regions are known, they are tried. The first that others may use becomes the player's.</summary>
    private void MeasureRegions()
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
