using System.Collections;

/// <summary>Draws what its camera sees into a picture of the canvas's size, and keeps parts of it as PNG files: one in each frame.</summary>
[Offered]
public sealed class SnapShot : Component
{
    /// <summary>What is wanted of the picture.</summary>
    /// <param name="rect">In pixels, from the lower left.</param>
    /// <param name="callback">The file is there.</param>
    public sealed record Format(Rect rect, string path, Action callback = null);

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
        if (!isReady || !queue.TryDequeue(out var wish)) return;
        File.WriteAllBytes(wish.path, Cut(GetCamera.target.picture, wish.rect).EncodePng());
        wish.callback?.Invoke();
    }

    private void Renew()
    {
        Destroy(GetCamera.target);
        GetCamera.target = new Texture(GetVR.VirtualWidthInt, GetVR.VirtualHeightInt);
    }

    /// <summary>What lies beyond the picture is clear.</summary>
    private static Picture Cut(Picture whole, Rect rect)
    {
        int left = (int)rect.x, top = whole.height - (int)rect.yMax, width = (int)rect.width, height = (int)rect.height;
        var pixels = new byte[4 * width * height];
        for (int row = Math.Max(0, -top); row < height && top + row < whole.height; row++)
        {
            int from = Math.Max(0, left), count = Math.Min(whole.width, left + width) - from;
            if (count > 0) Array.Copy(whole.pixels, 4 * ((top + row) * whole.width + from), pixels, 4 * (row * width + from - left), 4 * count);
        }
        return new Picture(width, height, pixels);
    }

    protected override void OnDestroyed()
    {
        if (GetCamera != null) Destroy(GetCamera.target);
    }
}
