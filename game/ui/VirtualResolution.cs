/// <summary>Fits the canvas on which a camera's screens are laid out into the window, with bands where their shapes differ.</summary>
public class VirtualResolution : Component
{
    public float virtualWidth, virtualHeight, headerHeight;

    /// <summary>The part of the canvas that the camera draws into, from its upper left corner.</summary>
    public Rect viewport = new(0, 0, 1, 1);

    /// <summary>The canvas on the screen, as shares of its size.</summary>
    public Rect cameraRect { get; protected set; }

    protected int adjustScreenWidth, adjustScreenHeight;
    protected float invWidth = 1, invHeight = 1;

    /// <summary>Height by width, of the screen and of the canvas.</summary>
    protected float aspect = 1, vAspect = 1;

    public bool IsUpdateAspect => Screen.width != adjustScreenWidth || Screen.height != adjustScreenHeight;

    public void SetVirtualSetting(float width, float height, float header)
    {
        (virtualWidth, virtualHeight, headerHeight) = (width, height, header);
        vAspect = height / width;
    }

    public void SetDefaultResolution() =>
        SetVirtualSetting(SystemConfig.virtualScreenWidth, SystemConfig.virtualScreenHeight, SystemConfig.virtualScreenHeader);

    /// <summary>Lays the canvas out again in the next frame.</summary>
    public void Refresh() => adjustScreenWidth = 0;

    protected override void OnCreated() => SetDefaultResolution();

    protected override void OnFrame()
    {
        if (IsUpdateAspect) UpdateView();
    }

    public virtual void UpdateView()
    {
        (adjustScreenWidth, adjustScreenHeight) = (Screen.width, Screen.height);
        (invWidth, invHeight) = (1f / Screen.width, 1f / Screen.height);
        aspect = (float)Screen.height / Screen.width;

        float w = virtualWidth / Screen.width, h = virtualHeight / Screen.height;
        cameraRect = h > w ? new Rect((1 - w / h) / 2, 0, w / h, 1) : new Rect(0, (1 - h / w) / 2, 1, h / w);
        Get<Camera>().viewport = RoundRect(new Rect(
            cameraRect.x + viewport.x * cameraRect.width, cameraRect.y + (1 - viewport.y - viewport.height) * cameraRect.height,
            cameraRect.width * viewport.width, cameraRect.height * viewport.height), 2);
    }

    public static Rect RoundRect(Rect rect, int digits) => new(
        MathF.Round(rect.x, digits), MathF.Round(rect.y, digits), MathF.Round(rect.width, digits), MathF.Round(rect.height, digits));

    /// <summary>Where a point of the screen lies on the canvas: y is 0 at its top and negative below.</summary>
    public Vector3 GetMousePosition(Vector2 screen)
    {
        float width = aspect < vAspect ? virtualHeight / aspect : virtualWidth;
        float x = (screen.x * invWidth - cameraRect.x) * width;
        float fromTop = virtualHeight - (screen.y * invHeight - cameraRect.y) / cameraRect.height * virtualHeight;
        return new Vector3(Math.Clamp(x, 0, virtualWidth), -(Math.Clamp(fromTop, 0, virtualHeight) + headerHeight), 0);
    }
}
