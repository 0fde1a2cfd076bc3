using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Extensions;

namespace Tests;

/// <summary>A proxy in front of a server that loses requests or answers as the test asks.</summary>
public sealed class BreakingRoad : IDisposable
{
    private readonly Site site;
    private readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });
    private volatile string server;

    /// <param name="server">The address of the server behind the proxy.</param>
    public BreakingRoad(string server)
    {
        this.server = server;
        site = new(Pass);
    }

    /// <summary>Aborts all requests until Open is called.</summary>
    public void Shut() => server = null;

    public void Open(string server) => this.server = server;

    public string address => site.address;

    /// <summary>The paths of all answered requests, in order.</summary>
    public ConcurrentQueue<string> Answered { get; } = [];

    /// <summary>Requests whose address contains this text fail. If null, none do.</summary>
    public volatile string lost;

    public enum Loss { None, Request, Answer }

    /// <summary>Loses the first request to each path, either before it reaches the server or after the server has processed it.</summary>
    public volatile Loss losesFirst;

    /// <summary>The number of lost requests and answers.</summary>
    public int losses;

    private readonly ConcurrentDictionary<string, bool> lostOnce = [];

    /// <summary>Treats the next request to each path as its first one again.</summary>
    public void Forget() => lostOnce.Clear();

    public void Dispose()
    {
        site.Dispose();
        client.Dispose();
    }

    private async Task Pass(HttpContext call)
    {
        if (server == null)
        {
            call.Abort();
            return;
        }
        var asked = call.Request;
        string path = asked.Path.Value[1..], whole = asked.GetEncodedPathAndQuery()[1..];
        bool isLost = losesFirst != Loss.None && lostOnce.TryAdd(path, true);
        if (isLost && losesFirst == Loss.Request || lost != null && whole.Contains(lost))
        {
            Lose(call);
            return;
        }
        using var request = new HttpRequestMessage(new HttpMethod(asked.Method), server + whole);
        request.Headers.Host = asked.Host.Value;
        if (asked.ContentLength > 0) request.Content = new StreamContent(asked.Body);
        using var answer = await client.SendAsync(request);
        if (isLost)
        {
            Lose(call);
            return;
        }
        Answered.Enqueue(path);
        call.Response.StatusCode = (int)answer.StatusCode;
        await answer.Content.CopyToAsync(call.Response.Body);
    }

    private void Lose(HttpContext call)
    {
        Interlocked.Increment(ref losses);
        call.Response.StatusCode = 502;
    }
}
