using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Extensions;

namespace Tests;

/// <summary>Lies before a server, and loses what a test wants to be lost.</summary>
public sealed class BreakingRoad : IDisposable
{
    private readonly Site site;
    private readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });
    private volatile string server;

    /// <param name="server">Where it leads.</param>
    public BreakingRoad(string server)
    {
        this.server = server;
        site = new(Pass);
    }

    /// <summary>Nobody is heard until it is opened again.</summary>
    public void Shut() => server = null;

    public void Open(string server) => this.server = server;

    public string address => site.address;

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

    /// <summary>What was lost before can be lost again.</summary>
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
