using System.Collections;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

/// <summary>
/// Carries requests to servers and what they answer back. Any number may be under way; each answers its own sender, once and on a
/// later frame. Bodies and answers of the game's server are enciphered.
/// </summary>
public partial class HttpConnect : SingleObject<HttpConnect>
{
    public const float REQUEST_TIME_OUT = 30;
    /// <summary>Bytes.</summary>
    private const int LARGEST_PICTURE = 8 << 20;
    /// <summary>Stands for the status of an answer that tells none.</summary>
    public const int ERROR_HTTP_STATUS_CODE = -1;
    /// <summary>Whether an answer is enciphered, as the game's server does it.</summary>
    public const bool NO_ENCRYPT_PARAM = false, USE_ENCRYPT_PARAM = true;

    private const string RES_HEADER_NAME_STATUS_CODE = "STATUS", RES_HEADER_NAME_STATUS_CODE_LOWER = "Status";
    private const string HEADER_CONTENT_TYPE = "Content-Type", HEADER_CONTENT_LENGTH = "Content-Length", HEADER_CONTENT_ENCODING = "Content-Encoding",
        HEADER_X_STATUS_CODE = "X-Status-Code";

    /// <summary>So many answers are still awaited.</summary>
    public int awaited { get; private set; }

    /// <summary>How the wait that ended last came out.</summary>
    public bool IsFailed { get; private set; }

    /// <summary>A request that can be sent again.</summary>
    public sealed record PostParam(
        string url, Dictionary<string, string> headers, NetworkManager.CommonRequestBodyData bodies,
        Action<string> succeed, Action<string> failed)
    {
        public WebRequest CreateWWW() => WebRequest.Post(url, Encoding.UTF8.GetBytes(GetEncryptValue(StringUtil.Serialize(bodies))), headers);

        /// <summary>The same request in another session.</summary>
        public WebRequest CreateWWW(string session)
        {
            bodies.ssid = session;
            return CreateWWW();
        }
    }

    public WebRequest GET(string url, Action<string> succeed, Action<string> failed) =>
        Follow(WebRequest.Get(url), static request => request.text, succeed, failed);

    /// <summary>Answers with the HTTP status alone.</summary>
    public WebRequest GETHSC(string url, Action<int> succeed, Action<string> failed) =>
        Follow(WebRequest.Get(url), static request => new Answer(GetHttpStatus(request, [RES_HEADER_NAME_STATUS_CODE])), answer =>
        {
            if (answer.headers != null) succeed(GetHttpStatusCode(answer.headers));
            else failed?.Invoke(new NullReferenceException($"Http Response Headers KeyParam '{RES_HEADER_NAME_STATUS_CODE}' is null").ToString());
        }, failed);

    private sealed record Answer(Dictionary<string, string> headers);

    public virtual void POST(PostParam param) => Follow(param.CreateWWW(), static request => request.text, param.succeed, param.failed);

    /// <summary>Sends a request again as it was, in another session.</summary>
    public virtual void Retry(PostParam param, string session) => Follow(param.CreateWWW(session), static request => request.text, param.succeed, param.failed);

    /// <summary>Fetches a picture's file, and tells how large the picture is.</summary>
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

    /// <summary>A server names its own pictures, never a file of this device.</summary>
    private static WebRequest GetPicture(string url) =>
        WebRequest.Get(url?.StartsWith("http", StringComparison.OrdinalIgnoreCase) == true ? url : "", limit: LARGEST_PICTURE);

    /// <summary>The number in a status line, or -1.</summary>
    public static int GetHttpStatusCode(IReadOnlyDictionary<string, string> headers)
    {
        string line = headers.GetValueOrDefault(RES_HEADER_NAME_STATUS_CODE) ?? headers.GetValueOrDefault(RES_HEADER_NAME_STATUS_CODE_LOWER) ?? "";
        foreach (string word in line.Split(' '))
            if (int.TryParse(word, out int status)) return status;
        return ERROR_HTTP_STATUS_CODE;
    }

    /// <summary>The headers of an answer; null before it is there, or without all of those that are asked for.</summary>
    public static Dictionary<string, string> GetHttpStatus(WebRequest request, List<string> checkParams)
    {
        if (request is not { isDone: true }) return null;
        var headers = new Dictionary<string, string>(request.headers, StringComparer.OrdinalIgnoreCase);
        return checkParams.TrueForAll(headers.ContainsKey) ? headers : null;
    }

    /// <summary>The headers of an answer that tells all about its body.</summary>
    [Offered]
    public static Dictionary<string, string> GetHttpStatus(WebRequest request) =>
        GetHttpStatus(request, [HEADER_CONTENT_TYPE, HEADER_CONTENT_LENGTH, HEADER_CONTENT_ENCODING, HEADER_X_STATUS_CODE]);

    public static string GetEncryptValue(string text) => GameStateXML.EncryptRJ128(text, GameStateXML.KEY16, GameStateXML.IV16);

    internal static string Decipher(string text) => GameStateXML.DecryptRJ128(text, GameStateXML.KEY16, GameStateXML.IV16).TrimEnd('\0');

    /// <summary>An answer as a record, or null when it can't be read.</summary>
    public static T JsonToObject<T>(string _textUTF8, bool isDecrypt) where T : class
    {
        try
        {
            return StringUtil.Deserialize<T>(isDecrypt ? Decipher(_textUTF8.Trim('\'')) : _textUTF8);
        }
        catch (Exception error) when (error is CryptographicException or FormatException or JsonException)
        {
            // Without the message, which may quote the player's secrets.
            Log.Error($"An answer can't be read as {typeof(T).Name}: {error.GetType().Name}");
            return null;
        }
    }

    private WebRequest Follow<T>(WebRequest request, Func<WebRequest, T> read, Action<T> succeed, Action<string> failed) where T : class
    {
        StartRoutine(WaitForRequest(request, read, succeed, failed));
        return request;
    }

    /// <summary>The limit counts the game's own time: while that stands still, so does the wait.</summary>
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
