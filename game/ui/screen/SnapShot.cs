using System.Collections;

/// <summary>Renders what its camera sees to a picture with the size of the canvas, and saves parts of it as PNG files, one per frame.</summary>
[Offered]
public sealed class SnapShot : Component
{
    /// <summary>Describes a part of the picture to save.</summary>
    /// <param name="texture">Receives the part and is then saved. Afterwards, it is destroyed.</param>
    /// <param name="rect">The part, in pixels from the lower left.</param>
    /// <param name="destX">The position of its lower left corner in the texture.</param>
    /// <param name="callback">Called when the file has been saved.</param>
    public sealed record Format(Texture texture, Rect rect, int destX, int destY, string path, Action callback = null)
    {
        public Format() : this(null, default, 0, 0, "") { }

        /// <summary>Uses as much as fits into the texture.</summary>
        public Format(Texture texture, string path) : this(texture, new(0, 0, texture.width, texture.height), 0, 0, path) { }
    }

    private const float Beginning = 1;

    private readonly Queue<Format> queue = [];

    public Camera GetCamera => Get<Camera>();
    public VirtualResolution GetVR => Get<VirtualResolution>();

    /// <summary>Whether requests are processed. Earlier requests are queued.</summary>
    public bool isReady { get; private set; }

    public void Capture(Format format) => queue.Enqueue(format);

    protected override IEnumerator OnStartRoutine()
    {
        yield return new WaitSeconds(Beginning);
        GetCamera.enabled = true;
        Renew();
        isReady = true;
    }

    protected override void OnAfterFrame()
    {
        if (isReady && (GetCamera.target.width != GetVR.VirtualWidthInt || GetCamera.target.height != GetVR.VirtualHeightInt)) Renew();
    }

    protected override void OnCameraDrawn()
    {
        if (!isReady || !queue.TryDequeue(out var wish) || wish.texture == null) return;
        var kept = wish.texture.picture;
        Copy(GetCamera.target.picture, wish.rect, kept, wish.destX, wish.destY);
        Destroy(wish.texture);
        File.WriteAllBytes(wish.path, kept.EncodePng());
        wish.callback?.Invoke();
    }

    private void Renew()
    {
        Destroy(GetCamera.target);
        GetCamera.target = new Texture(GetVR.VirtualWidthInt, GetVR.VirtualHeightInt);
    }

    /// <summary>Parts that are outside either of the pictures are left out.</summary>
    private static void Copy(Picture from, Rect rect, Picture to, int x, int y)
    {
        int left = (int)rect.x, below = (int)rect.y, first = Math.Max(0, -Math.Min(left, x));
        int count = Math.Min((int)rect.width, Math.Min(from.width - left, to.width - x)) - first;
        for (int row = 0; row < (int)rect.height && count > 0; row++)
        {
            int source = from.height - 1 - below - row, target = to.height - 1 - y - row;
            if (source < 0 || source >= from.height || target < 0 || target >= to.height) continue;
            Array.Copy(from.pixels, 4 * (source * from.width + left + first), to.pixels, 4 * (target * to.width + x + first), 4 * count);
        }
    }

    protected override void OnDestroyed()
    {
        if (GetCamera != null) Destroy(GetCamera.target);
    }
}
