using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Net;

namespace Tests;

/// <summary>A server that answers calls as a test says, and remembers what it was asked.</summary>
public sealed class AnsweringServer : IDisposable
{
    private readonly HttpListener site = new();
    private readonly Func<string, JsonNode, CommonData> answer;
    private readonly List<(string path, JsonNode body)> heard = [];

    /// <param name="answer">Gets the path and the body. Null is an answer that nobody can read.</param>
    public AnsweringServer(Func<string, JsonNode, CommonData> answer)
    {
        this.answer = answer;
        var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        string address = $"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        site.Prefixes.Add(address);
        site.Start();
        _ = Task.Run(Listen);
        NetworkManager.ownServer = address;
    }

    public (string path, JsonNode body)[] Asked
    {
        get { lock (heard) return [.. heard]; }
    }

    public void Dispose()
    {
        NetworkManager.ownServer = null;
        site.Close();
    }

    private async Task Listen()
    {
        while (true)
        {
            HttpListenerContext call;
            try { call = await site.GetContextAsync(); }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException) { return; }
            if (call.Request.IsWebSocketRequest)
            {
                call.Response.Abort(); // it has no rooms
                continue;
            }
            using var reader = new StreamReader(call.Request.InputStream);
            string sent = await reader.ReadToEndAsync(); // nothing where a page is asked for
            var body = sent == "" ? null : HttpConnect.JsonToObject<JsonNode>(sent, true);
            string path = call.Request.Url.AbsolutePath[1..];
            CommonData record;
            lock (heard)
            {
                heard.Add((path, body));
                record = answer(path, body);
            }
            string text = record == null ? "torn" : HttpConnect.GetEncryptValue(Json.Write(record));
            call.Response.Close(Encoding.UTF8.GetBytes(text), false);
        }
    }
}
