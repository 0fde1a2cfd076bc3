using System.Collections;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

/// <summary>
/// Sends requests to servers and returns their answers. Any number of requests can run at the same time. Each calls its own callback once, on a later frame.
/// Requests to the game's server and its answers are encrypted.
/// </summary>
public partial class HttpConnect : SingleObject<HttpConnect>
{
    public const float REQUEST_TIME_OUT = 30;
    /// <summary>In bytes.</summary>
    private const int LARGEST_PICTURE = 8 << 20;
    /// <summary>Used if an answer contains no status.</summary>
    public const int ERROR_HTTP_STATUS_CODE = -1;
    /// <summary>Whether an answer is encrypted, as those of the game's server are.</summary>
    public const bool NO_ENCRYPT_PARAM = false, USE_ENCRYPT_PARAM = true;

    private const string RES_HEADER_NAME_STATUS_CODE = "STATUS", RES_HEADER_NAME_STATUS_CODE_LOWER = "Status";
    private const string HEADER_CONTENT_TYPE = "Content-Type", HEADER_CONTENT_LENGTH = "Content-Length", HEADER_CONTENT_ENCODING = "Content-Encoding",
        HEADER_X_STATUS_CODE = "X-Status-Code";

    /// <summary>The number of requests that are still running.</summary>
    public int awaited { get; private set; }

    /// <summary>Whether the request that ended last has failed.</summary>
    public bool IsFailed { get; private set; }

    /// <summary>A request that can be sent again.</summary>
    public sealed record PostParam(
        string url, Dictionary<string, string> headers, NetworkManager.CommonRequestBodyData bodies,
        Action<string> succeed, Action<string> failed)
    {
        public WebRequest CreateWWW() => WebRequest.Post(url, Encoding.UTF8.GetBytes(GetEncryptValue(StringUtil.Serialize(bodies))), headers);

        /// <summary>Creates the same request for another session.</summary>
        public WebRequest CreateWWW(string session)
        {
            bodies.ssid = session;
            return CreateWWW();
        }
    }

    public WebRequest GET(string url, Action<string> succeed, Action<string> failed) =>
        Follow(WebRequest.Get(url), static request => request.text, succeed, failed);

    /// <summary>Returns only the HTTP status.</summary>
    public WebRequest GETHSC(string url, Action<int> succeed, Action<string> failed) =>
        Follow(WebRequest.Get(url), static request => new Answer(GetHttpStatus(request, [RES_HEADER_NAME_STATUS_CODE])), answer =>
        {
            if (answer.headers != null) succeed(GetHttpStatusCode(answer.headers));
            else failed?.Invoke(new NullReferenceException($"Http Response Headers KeyParam '{RES_HEADER_NAME_STATUS_CODE}' is null").ToString());
        }, failed);

    private sealed record Answer(Dictionary<string, string> headers);

    public virtual void POST(PostParam param) => Follow(param.CreateWWW(), static request => request.text, param.succeed, param.failed);

    /// <summary>Sends the same request again, in another session.</summary>
    public virtual void Retry(PostParam param, string session) => Follow(param.CreateWWW(session), static request => request.text, param.succeed, param.failed);

    /// <summary>Downloads a picture and returns its file with its size in pixels.</summary>
    public IEnumerator HttpDownLoad(string url, Action<byte[], Vector2> succeed, Action<string> failed)
    {
        yield return null;
        var request = GetPicture(url);
        yield return WaitForRequest(request, static request => request.ReadTexture(),
            picture => succeed(request.bytes, new(picture.width, picture.height)), failed);
    }

    public IEnumerator HttpDownLoad(string url, Action<Texture> succeed, Action<string> failed)
    {
        yield return null;
        yield return WaitForRequest(GetPicture(url), static request => request.ReadTexture(), succeed, failed);
    }

    /// <summary>Accepts only web addresses, so that a server can't make the game read a file of this device.</summary>
    private static WebRequest GetPicture(string url) =>
        WebRequest.Get(url?.StartsWith("http", StringComparison.OrdinalIgnoreCase) == true ? url : "", limit: LARGEST_PICTURE);

    /// <summary>Returns the number in the status line, or -1 if there is none.</summary>
    public static int GetHttpStatusCode(IReadOnlyDictionary<string, string> headers)
    {
        string line = headers.GetValueOrDefault(RES_HEADER_NAME_STATUS_CODE) ?? headers.GetValueOrDefault(RES_HEADER_NAME_STATUS_CODE_LOWER) ?? "";
        foreach (string word in line.Split(' '))
            if (int.TryParse(word, out int status)) return status;
        return ERROR_HTTP_STATUS_CODE;
    }

    /// <summary>Returns the headers of an answer. Null if it hasn't arrived yet or lacks one of the given headers.</summary>
    public static Dictionary<string, string> GetHttpStatus(WebRequest request, List<string> checkParams)
    {
        if (request is not { isDone: true }) return null;
        var headers = new Dictionary<string, string>(request.headers, StringComparer.OrdinalIgnoreCase);
        return checkParams.TrueForAll(headers.ContainsKey) ? headers : null;
    }

    /// <summary>Returns the headers of an answer that describes its body completely, or null.</summary>
    [Offered]
    public static Dictionary<string, string> GetHttpStatus(WebRequest request) =>
        GetHttpStatus(request, [HEADER_CONTENT_TYPE, HEADER_CONTENT_LENGTH, HEADER_CONTENT_ENCODING, HEADER_X_STATUS_CODE]);

    public static string GetEncryptValue(string text) => GameStateXML.EncryptRJ128(text, GameStateXML.KEY16, GameStateXML.IV16);

    internal static string Decipher(string text) => GameStateXML.DecryptRJ128(text, GameStateXML.KEY16, GameStateXML.IV16).TrimEnd('\0');

    /// <summary>Reads an answer into a record. Null if it is unreadable.</summary>
    public static T JsonToObject<T>(string _textUTF8, bool isDecrypt) where T : class
    {
        try
        {
            return StringUtil.Deserialize<T>(isDecrypt ? Decipher(_textUTF8.Trim('\'')) : _textUTF8);
        }
        catch (Exception error) when (error is CryptographicException or FormatException or JsonException)
        {
            // The exception's message is left out, since it may quote the player's secrets.
            Log.Error($"An answer can't be read as {typeof(T).Name}: {error.GetType().Name}");
            return null;
        }
    }

    private WebRequest Follow<T>(WebRequest request, Func<WebRequest, T> read, Action<T> succeed, Action<string> failed) where T : class
    {
        StartRoutine(WaitForRequest(request, read, succeed, failed));
        return request;
    }

    /// <summary>The timeout is measured in game time, so it doesn't run while the game is paused.</summary>
    private IEnumerator WaitForRequest<T>(WebRequest request, Func<WebRequest, T> read, Action<T> succeed, Action<string> failed)
        where T : class
    {
        double end = Time.now + REQUEST_TIME_OUT;
        awaited++;
        do yield return null;
        while (!request.isDone && Time.now < end);
        awaited--;

        string error = request.isDone ? request.error : "TimeOut";
        var answer = error == null ? read(request) : null;
        request.Dispose();
        IsFailed = answer == null;
        if (IsFailed) failed?.Invoke(error ?? "");
        else succeed?.Invoke(answer);
    }
}
