namespace Engine;

/// <summary>An image of a page, which is downloaded and decoded in the background.</summary>
internal sealed class PagePicture(string address, IReadOnlyDictionary<string, string> headers) : IDisposable
{
    private const int MostBytes = 8 << 20, LongestSide = 2048;

    private WebRequest request;
    private Task<Picture> decoding;

    /// <summary>Starts the download on the first call. Returns true when it has ended; the texture is null if it has failed.</summary>
    public bool TryTake(out Texture texture)
    {
        texture = null;
        request ??= WebRequest.Get(address, headers, MostBytes);
        if (!request.isDone) return false;
        decoding ??= request.error == null ? Errands.Add(Task.Run(() => Picture.Decode(request.bytes, LongestSide))) : Task.FromResult<Picture>(null);
        if (!decoding.IsCompleted) return false;
        if (decoding.Result != null) texture = new Texture(decoding.Result);
        return true;
    }

    public void Dispose() => request?.Dispose();
}
