using System.Net.Http.Headers;
using System.Text;

namespace Engine;

/// <summary>
/// A request whose state is checked once a frame until it is done. It always ends with a response or an error. There is no time-out: the caller decides how
/// long to wait, and disposes the request to cancel it. The response's size is limited, so that it can't fill the memory.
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

    /// <summary>In bytes; several times the size of the largest bundle.</summary>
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

    /// <summary>The URL that has sent the response. It differs from <see cref="url"/> after a redirect.</summary>
    public string address { get; private set; }

    public bool isDone => hasEnded;

    /// <summary>From 0 to 1; 0 while the length is unknown.</summary>
    public float progress => hasEnded ? 1 : expected > 0 ? (float)received / expected : 0;

    /// <summary>The error, or null. A response with a status of 400 or more is an error, but still has a body.</summary>
    public string error { get; private set; }

    /// <summary>The HTTP status code; 200 for a file.</summary>
    public int status { get; private set; }

    public byte[] bytes { get; private set; } = [];

    /// <summary>The body as UTF-8, without a byte order mark.</summary>
    public string text => Encoding.UTF8.GetString(bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? bytes.AsSpan(3) : bytes);

    /// <summary>The headers by upper-case names. "STATUS" is the whole status line.</summary>
    public IReadOnlyDictionary<string, string> headers { get; private set; } = new Dictionary<string, string>();

    /// <summary>Requests a URL, or reads a file by its path or "file:" URL. A body longer than the limit is an error.</summary>
    public static WebRequest Get(string url, IReadOnlyDictionary<string, string> headers = null, long limit = LongestAnswer) =>
        Start(url, HttpMethod.Get, null, headers, limit);

    public static WebRequest Post(string url, byte[] body, IReadOnlyDictionary<string, string> headers = null) => Start(url, HttpMethod.Post, body, headers);

    /// <summary>Returns the body as a texture, or null if it is no image.</summary>
    public Texture ReadTexture()
    {
        var picture = Picture.Decode(bytes);
        if (picture != null) return new Texture(picture);
        Log.Warning($"{url} isn't a picture");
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
        catch (Exception exception) // catches everything, so that a request without a response always has an error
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
        // Names of time zones and device models may contain characters that headers can't.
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
