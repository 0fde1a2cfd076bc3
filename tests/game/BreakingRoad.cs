using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Tests;

/// <summary>Lies before a server, and loses what a test wants to be lost.</summary>
public sealed class BreakingRoad : IDisposable
{
    private readonly HttpListener site = new();
    private readonly HttpClient client = new();
    private string server;

    public BreakingRoad(string server)
    {
        var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        address = $"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        site.Prefixes.Add(address);
        Open(server);
    }

    /// <summary>Nobody listens until it is opened again.</summary>
    public void Shut() => site.Stop();

    /// <param name="server">Where it leads.</param>
    public void Open(string server)
    {
        this.server = server;
        site.Start();
        _ = Task.Run(Listen);
    }

    public string address { get; }

    /// <summary>What was answered, in its order.</summary>
    public ConcurrentQueue<string> Answered { get; } = [];

    /// <summary>Addresses with this in them come to nothing; null lets all through.</summary>
    public volatile string lost;

    public enum Loss { None, Request, Answer }

    /// <summary>Whatever is asked for the first time comes to nothing: on its way to the server, or when it has done it.</summary>
    public volatile Loss losesFirst;

    /// <summary>How many were lost.</summary>
    public int losses;

    private readonly ConcurrentDictionary<string, bool> lostOnce = [];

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
        string path = asked.Url.AbsolutePath[1..];
        bool isLost = losesFirst != Loss.None && lostOnce.TryAdd(path, true);
        if (isLost && losesFirst == Loss.Request || lost != null && asked.RawUrl.Contains(lost))
        {
            Lose(call);
            return;
        }
        using var request = new HttpRequestMessage(new HttpMethod(asked.HttpMethod), server + asked.RawUrl[1..]);
        request.Headers.Host = asked.UserHostName;
        if (asked.HasEntityBody) request.Content = new StreamContent(asked.InputStream);
        using var answer = await client.SendAsync(request);
        if (isLost)
        {
            Lose(call);
            return;
        }
        Answered.Enqueue(path);
        call.Response.StatusCode = (int)answer.StatusCode;
        call.Response.Close(await answer.Content.ReadAsByteArrayAsync(), false);
    }

    private void Lose(HttpListenerContext call)
    {
        Interlocked.Increment(ref losses);
        call.Response.StatusCode = 502;
        call.Response.Close();
    }
}
