using System.Collections;

/// <summary>Draws what its camera sees into a picture of the canvas's size, and keeps parts of it in PNG files: one in each frame.</summary>
[Offered]
public sealed class SnapShot : Component
{
    /// <summary>What is wanted of the picture.</summary>
    /// <param name="texture">Takes the part, and becomes the file. It is used up by that.</param>
    /// <param name="rect">The part, in pixels from the lower left.</param>
    /// <param name="destX">Where its lower left comes to lie in the texture.</param>
    /// <param name="callback">The file is there.</param>
    public sealed record Format(Texture texture, Rect rect, int destX, int destY, string path, Action callback = null)
    {
        public Format() : this(null, default, 0, 0, "") { }

        /// <summary>As much as the texture holds.</summary>
        public Format(Texture texture, string path) : this(texture, new(0, 0, texture.width, texture.height), 0, 0, path) { }
    }

    private const float Beginning = 1;

    private readonly Queue<Format> queue = [];

    public Camera GetCamera => Get<Camera>();
    public VirtualResolution GetVR => Get<VirtualResolution>();

    /// <summary>Wishes are met. Those that came before wait.</summary>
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

    /// <summary>What one of the two pictures doesn't have is left out.</summary>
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
