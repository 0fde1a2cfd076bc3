/// <summary>Fits a camera's canvas into the window, and adds bands if their shapes differ.</summary>
public class VirtualResolution : Component
{
    public float virtualWidth, virtualHeight, headerHeight;

    /// <summary>The part of the canvas that the camera draws to, from the upper left corner.</summary>
    public Rect viewport = new(0, 0, 1, 1);

    /// <summary>The area of the canvas on the screen, in fractions of the screen's size.</summary>
    public Rect cameraRect { get; protected set; }

    protected int adjustScreenWidth, adjustScreenHeight;
    protected float invWidth = 1, invHeight = 1;

    /// <summary>Height divided by width, of the screen and of the canvas.</summary>
    protected float aspect = 1, vAspect = 1;

    public bool IsUpdateAspect => Screen.width != adjustScreenWidth || Screen.height != adjustScreenHeight;

    public void SetVirtualSetting(float width, float height, float header)
    {
        (virtualWidth, virtualHeight, headerHeight) = (width, height, header);
        vAspect = height / width;
    }

    public void SetDefaultResolution() =>
        SetVirtualSetting(SystemConfig.virtualScreenWidth, SystemConfig.virtualScreenHeight, SystemConfig.virtualScreenHeader);

    /// <summary>Updates the view in the next frame.</summary>
    public void Refresh() => adjustScreenWidth = 0;

    /// <summary>Half the size of the canvas, without its header.</summary>
    public Vector2 virtualHalfScreen { get; private set; }

    public int VirtualWidthInt => (int)virtualWidth;
    public int VirtualHeightInt => (int)virtualHeight;

    /// <summary>The size of the canvas in relation to the one for which layouts are made.</summary>
    public float GetUniversalWidthRate => virtualWidth / SystemConfig.BASE_SCREEN_WIDTH;
    public float GetUniversalHeightRate => virtualHeight / SystemConfig.BASE_SCREEN_HEIGHT;

    protected override void OnCreated()
    {
        SetDefaultResolution();
        AdjustVirtualSetting();
    }

    /// <summary>Subtracts the header from the canvas. Call it once after each change of the settings.</summary>
    public void AdjustVirtualSetting()
    {
        virtualHeight -= headerHeight;
        virtualHalfScreen = new Vector2(virtualWidth / 2, virtualHeight / 2);
    }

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

    /// <summary>Converts a point of the screen to the canvas, where y is 0 at the top and negative below.</summary>
    public Vector3 GetMousePosition(Vector2 screen)
    {
        float width = aspect < vAspect ? virtualHeight / aspect : virtualWidth;
        float x = (screen.x * invWidth - cameraRect.x) * width;
        float fromTop = virtualHeight - (screen.y * invHeight - cameraRect.y) / cameraRect.height * virtualHeight;
        return new Vector3(Math.Clamp(x, 0, virtualWidth), -(Math.Clamp(fromTop, 0, virtualHeight) + headerHeight), 0);
    }

    /// <summary>Converts a point of the canvas to a pixel of the screen.</summary>
    public Vector3 VirtualToScreen(Vector3 point)
    {
        float x = aspect < vAspect ? aspect * point.x / virtualHeight : point.x / virtualWidth;
        float y = (virtualHeight + point.y + headerHeight) * cameraRect.height / virtualHeight;
        return new Vector3((cameraRect.x + x) * Screen.width, (y + cameraRect.y) * Screen.height, 0);
    }

    /// <summary>Converts a point of the world to the canvas.</summary>
    public Vector3 TransformToVirtual(Vector3 world)
    {
        var seen = Seen(world);
        float fromTop = headerHeight + virtualHeight * (viewport.y + viewport.height) - seen.y * viewport.height * virtualHeight;
        return new Vector3(seen.x * virtualWidth * viewport.width, -fromTop, 0);
    }

    public Vector2 VirtualLengthToScreen(Vector2 length) => new(length.x / virtualWidth * Screen.width, length.y / virtualHeight * Screen.height);

    public float GetViewDistance(Vector3 world) => Seen(world).z;

    /// <summary>Returns a point in fractions of what the camera shows, from the lower left corner.</summary>
    private Vector3 Seen(Vector3 world)
    {
        var point = Get<Camera>().view.Point(world);
        return new Vector3((point.x + 1) / 2, (point.y + 1) / 2, point.z);
    }
}
