using System.Net;
using System.Net.Sockets;

namespace Tests;

/// <summary>Lies before a server, and loses what a test wants to be lost.</summary>
public sealed class BreakingRoad : IDisposable
{
    private readonly HttpListener site = new();
    private readonly HttpClient client = new();
    private readonly string server;

    public BreakingRoad(string server)
    {
        this.server = server;
        var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        address = $"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        site.Prefixes.Add(address);
        site.Start();
        _ = Task.Run(Listen);
    }

    public string address { get; }

    /// <summary>Addresses with this in them come to nothing; null lets all through.</summary>
    public volatile string lost;

    /// <summary>How many were lost.</summary>
    public int losses;

    public void Dispose()
    {
        site.Close();
        client.Dispose();
    }

    private async Task Listen()
    {
        while (true)
        {
            HttpListenerContext call;
            try { call = await site.GetContextAsync(); }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException) { return; }
            _ = Pass(call);
        }
    }

    private async Task Pass(HttpListenerContext call)
    {
        var asked = call.Request;
        if (lost != null && asked.RawUrl.Contains(lost))
        {
            Interlocked.Increment(ref losses);
            call.Response.StatusCode = 502;
            call.Response.Close();
            return;
        }
        using var request = new HttpRequestMessage(new HttpMethod(asked.HttpMethod), server + asked.RawUrl[1..]);
        request.Headers.Host = asked.UserHostName;
        if (asked.HasEntityBody) request.Content = new StreamContent(asked.InputStream);
        using var answer = await client.SendAsync(request);
        call.Response.StatusCode = (int)answer.StatusCode;
        call.Response.Close(await answer.Content.ReadAsByteArrayAsync(), false);
    }
}
