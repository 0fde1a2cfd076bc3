using System.Net;
using System.Net.NetworkInformation;

namespace Engine;

/// <summary>
/// Asks a host for an echo and measures how long that takes. A host that doesn't answer is never done: who asks decides how
/// long to wait.
/// </summary>
public sealed class EchoProbe
{
    private volatile int answered = -1;

    /// <param name="address">A name or number, also with a scheme and a port.</param>
    public EchoProbe(string address) => Errands.Add(Ask(address));

    public bool isDone => answered >= 0;

    /// <summary>There and back, in milliseconds; -1 until it is done.</summary>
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
            Log.WarnOnce($"no echo from {address}: {exception.Message}");
        }
    }

    private static string HostOf(string address) =>
        IPAddress.TryParse(address, out _) ? address : new Uri(address.Contains("://") ? address : "echo://" + address).IdnHost;
}
