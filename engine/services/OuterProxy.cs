using System.Net;

namespace Engine;

/// <summary>The system's proxy leads to others. What runs on this device is asked directly, also where the system doesn't say so.</summary>
public sealed class OuterProxy : IWebProxy
{
    public static readonly OuterProxy instance = new();

    private static IWebProxy system => HttpClient.DefaultProxy;

    public ICredentials Credentials { get => system.Credentials; set => system.Credentials = value; }

    public Uri GetProxy(Uri destination) => IsBypassed(destination) ? null : system.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
}
