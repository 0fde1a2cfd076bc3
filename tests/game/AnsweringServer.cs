using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;
using Net;

namespace Tests;

/// <summary>A server that answers calls as a test says, and remembers what it was asked.</summary>
public sealed class AnsweringServer : IDisposable
{
    private readonly Site site;
    private readonly Func<string, JsonNode, CommonData> answer;
    private readonly List<(string path, JsonNode body)> heard = [];

    /// <param name="answer">Gets the path and the body. Null is an answer that nobody can read.</param>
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
            call.Abort(); // it has no rooms
            return;
        }
        using var reader = new StreamReader(call.Request.Body);
        string sent = await reader.ReadToEndAsync(); // nothing where a page is asked for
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
