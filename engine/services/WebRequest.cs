using System.Net.Http.Headers;
using System.Text;

namespace Engine;

/// <summary>
/// A request that somebody looks at once a frame until it is done. It always comes to an end: with an answer, or with an
/// error. There is no time-out; who waits decides how long, and disposing the request ends it. But no answer may fill the memory.
/// </summary>
public sealed class WebRequest : IDisposable
{
    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        PooledConnectionLifetime = TimeSpan.FromMinutes(5), UseCookies = false, Proxy = OuterProxy.instance,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>Bytes: several times what the largest bundle has.</summary>
    private const long LongestAnswer = 64 << 20;

    private readonly CancellationTokenSource cancel = new();
    private readonly long limit;
    private volatile bool hasEnded;
    private long received;
    private long expected;

    private WebRequest(string url, long limit)
    {
        this.url = address = url;
        this.limit = limit;
    }

    public string url { get; }

    /// <summary>Where the answer came from: differs from <see cref="url"/> after a redirection.</summary>
    public string address { get; private set; }

    public bool isDone => hasEnded;

    /// <summary>From 0 to 1; 0 while the length isn't known.</summary>
    public float progress => hasEnded ? 1 : expected > 0 ? (float)received / expected : 0;

    /// <summary>What went wrong, or null. An answer with a status above 399 is an error that has bytes too.</summary>
    public string error { get; private set; }

    /// <summary>The number of the HTTP status; 200 for a file.</summary>
    public int status { get; private set; }

    public byte[] bytes { get; private set; } = [];

    /// <summary>The body as UTF-8, without a leading mark.</summary>
    public string text => Encoding.UTF8.GetString(bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? bytes.AsSpan(3) : bytes);

    /// <summary>The headers by upper-case names; the whole status line stands under "STATUS".</summary>
    public IReadOnlyDictionary<string, string> headers { get; private set; } = new Dictionary<string, string>();

    /// <summary>Fetches an address, or a file by its path or "file:" address. More bytes than the limit are an error.</summary>
    public static WebRequest Get(string url, IReadOnlyDictionary<string, string> headers = null, long limit = LongestAnswer) =>
        Start(url, HttpMethod.Get, null, headers, limit);

    public static WebRequest Post(string url, byte[] body, IReadOnlyDictionary<string, string> headers = null) => Start(url, HttpMethod.Post, body, headers);

    /// <summary>The body as a texture, or null when it is no picture.</summary>
    public Texture ReadTexture()
    {
        var picture = Picture.Decode(bytes);
        if (picture != null) return new Texture(picture);
        Log.Warning($"{url} is no picture");
        return null;
    }

    public void Dispose() => cancel.Cancel();

    private static WebRequest Start(string url, HttpMethod method, byte[] body, IReadOnlyDictionary<string, string> headers, long limit = LongestAnswer)
    {
        var request = new WebRequest(url, limit);
        Errands.Add(Task.Run(() => request.Run(method, body, headers)));
        return request;
    }

    private async Task Run(HttpMethod method, byte[] body, IReadOnlyDictionary<string, string> sent)
    {
        try { await Fetch(method, body, sent, cancel.Token).ConfigureAwait(false); }
        catch (Exception exception) // whatever it is, a request without an answer has an error
        {
            error = exception is OperationCanceledException ? "aborted" : exception.Message;
        }
        finally { hasEnded = true; }
    }

    private async Task Fetch(HttpMethod method, byte[] body, IReadOnlyDictionary<string, string> sent, CancellationToken stop)
    {
        if (!url.StartsWith("http", StringComparison.OrdinalIgnoreCase))
        {
            string path = url.StartsWith("file:", StringComparison.OrdinalIgnoreCase) ? new Uri(url).LocalPath : url;
            await using var file = File.OpenRead(path);
            bytes = await ReadAll(file, file.Length, stop).ConfigureAwait(false);
            status = 200;
            return;
        }
        using var message = new HttpRequestMessage(method, url);
        if (body != null) message.Content = new ByteArrayContent(body);
        foreach (var (name, value) in sent ?? new Dictionary<string, string>()) SetHeader(message, name, value);

        using var answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop).ConfigureAwait(false);
        address = answer.RequestMessage.RequestUri.AbsoluteUri;
        await using var stream = await answer.Content.ReadAsStreamAsync(stop).ConfigureAwait(false);
        bytes = await ReadAll(stream, answer.Content.Headers.ContentLength ?? 0, stop).ConfigureAwait(false);
        headers = ReadHeaders(answer);
        status = (int)answer.StatusCode;
        if (status >= 400) error = $"{status} {answer.ReasonPhrase}";
    }

    private async Task<byte[]> ReadAll(Stream stream, long length, CancellationToken stop)
    {
        CheckLength(expected = length);
        var whole = new MemoryStream((int)length);
        var part = new byte[64 << 10];
        for (int size; (size = await stream.ReadAsync(part, stop).ConfigureAwait(false)) > 0;)
        {
            CheckLength(received += size);
            whole.Write(part, 0, size);
        }
        return whole.ToArray();
    }

    private void CheckLength(long length)
    {
        if (length > limit) throw new IOException($"longer than {limit} bytes");
    }

    private static void SetHeader(HttpRequestMessage message, string name, string value)
    {
        // Names of time zones and models may hold any character; headers may not.
        if (!Ascii.IsValid(value)) value = Uri.EscapeDataString(value);
        if (name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase) && message.Content != null)
            message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(value);
        else message.Headers.TryAddWithoutValidation(name, value);
    }

    private static Dictionary<string, string> ReadHeaders(HttpResponseMessage answer)
    {
        var read = new Dictionary<string, string> { ["STATUS"] = $"HTTP/{answer.Version} {(int)answer.StatusCode} {answer.ReasonPhrase}" };
        foreach (var (name, values) in answer.Headers.Concat(answer.Content.Headers)) read[name.ToUpperInvariant()] = string.Join(",", values);
        return read;
    }
}
