namespace Engine;

/// <summary>A picture of a page on its way: fetched and decoded beside the game.</summary>
internal sealed class PagePicture(string address, IReadOnlyDictionary<string, string> headers) : IDisposable
{
    private const int MostBytes = 8 << 20, LongestSide = 2048;

    private WebRequest request;
    private Task<Picture> decoding;

    /// <summary>Sets out for it at the first call. True once it has come, or once it is clear that it won't: then the texture is null.</summary>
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
