using System.Net;

namespace Engine;

/// <summary>The system's proxy, except for addresses of this machine, which are always accessed directly.</summary>
public sealed class OuterProxy : IWebProxy
{
    public static readonly OuterProxy instance = new();

    private static IWebProxy system => HttpClient.DefaultProxy;

    public ICredentials Credentials { get => system.Credentials; set => system.Credentials = value; }

    public Uri GetProxy(Uri destination) => IsBypassed(destination) ? null : system.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
}
