using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;
using Net;

namespace Tests;

/// <summary>A local server that answers as the test defines, and records all requests.</summary>
public sealed class AnsweringServer : IDisposable
{
    private readonly Site site;
    private readonly Func<string, JsonNode, CommonData> answer;
    private readonly List<(string path, JsonNode body)> heard = [];

    /// <param name="answer">Receives the path and the body. If it returns null, the server sends an answer that can't be read.</param>
    public AnsweringServer(Func<string, JsonNode, CommonData> answer)
    {
        this.answer = answer;
        site = new(Answer);
        NetworkManager.ownServer = site.address;
    }

    public (string path, JsonNode body)[] Asked
    {
        get { lock (heard) return [.. heard]; }
    }

    public void Dispose()
    {
        NetworkManager.ownServer = null;
        site.Dispose();
    }

    private async Task Answer(HttpContext call)
    {
        if (call.Request.Headers.Upgrade.Count > 0)
        {
            call.Abort(); // a WebSocket for multiplayer rooms, which this server doesn't have
            return;
        }
        using var reader = new StreamReader(call.Request.Body);
        string sent = await reader.ReadToEndAsync(); // empty for requests of web pages
        var body = sent == "" ? null : HttpConnect.JsonToObject<JsonNode>(sent, true);
        string path = call.Request.Path.Value[1..];
        CommonData record;
        lock (heard)
        {
            heard.Add((path, body));
            record = answer(path, body);
        }
        await call.Response.WriteAsync(record == null ? "torn" : HttpConnect.GetEncryptValue(Json.Write(record)));
    }
}
