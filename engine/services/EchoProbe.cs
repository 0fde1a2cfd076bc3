using System.Net;
using System.Net.NetworkInformation;

namespace Engine;

/// <summary>
/// Sends a ping to a host and measures the time until the reply. If the host doesn't reply, <see cref="isDone"/> stays false: the caller decides how long to
/// wait.
/// </summary>
public sealed class EchoProbe
{
    private volatile int answered = -1;

    /// <param name="address">A host name or IP address; a URL scheme and a port are allowed.</param>
    public EchoProbe(string address) => Errands.Add(Ask(address));

    public bool isDone => answered >= 0;

    /// <summary>The round-trip time in milliseconds; -1 until it is done.</summary>
    public int time => answered;

    private async Task Ask(string address)
    {
        try
        {
            using var ping = new Ping();
            var reply = await ping.SendPingAsync(HostOf(address)).ConfigureAwait(false);
            if (reply.Status == IPStatus.Success) answered = (int)reply.RoundtripTime;
        }
        catch (Exception exception) when (exception is PingException or UriFormatException or ArgumentException or PlatformNotSupportedException)
        {
            Log.WarnOnce($"{address} doesn't answer a ping: {exception.Message}");
        }
    }

    private static string HostOf(string address) =>
        IPAddress.TryParse(address, out _) ? address : new Uri(address.Contains("://") ? address : "echo://" + address).IdnHost;
}
