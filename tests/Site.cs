using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server;

namespace Tests;

/// <summary>A web site of a test, on a port that the system has given it.</summary>
internal sealed class Site : IDisposable
{
    private readonly WebApplication site = LocalServer.Build(port: 0);

    public Site(RequestDelegate answer)
    {
        site.Run(answer);
        site.StartAsync().GetAwaiter().GetResult();
    }

    /// <summary>Ends in a slash.</summary>
    public string address => LocalServer.AddressOf(site);

    public void Dispose() => site.DisposeAsync().AsTask().Wait();
}
