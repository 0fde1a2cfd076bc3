/// <summary>Limits the number of pixels to that of a fixed size, but keeps the shape of the window.</summary>
[Offered]
public sealed class ResolutionSwitch : SingleObject<ResolutionSwitch>
{
    public float virtualScreenWidth = 640, virtualScreenHeight = 1136;

    public int width { get; private set; }
    public int height { get; private set; }

    /// <summary>The part of the screen that the fixed size covers.</summary>
    public Rect viewAspect { get; private set; } = new(0, 0, 1, 1);

    protected override void OnCreated()
    {
        float screen = (float)Screen.width / Screen.height, design = virtualScreenWidth / virtualScreenHeight, aside = 0, above = 0;
        (width, height) = ((int)virtualScreenWidth, (int)virtualScreenHeight);
        if (screen > design) (width, aside) = ((int)(virtualScreenHeight * screen), 1 - (int)(design * Screen.height) / (float)Screen.width - 0.001f);
        if (screen < design) (height, above) = ((int)(virtualScreenWidth / screen), 1 - (int)(Screen.width / design) / (float)Screen.height - 0.002f);
        viewAspect = new Rect(aside / 2, above / 2, 1 - aside, 1 - above);
        Screen.limit = (width, height);
        if (World.Find("CameraMain") is var camera && camera != null) camera.Get<Camera>().orthographicSize = height / 2;
    }

    /// <summary>Each scene has its own canvas.</summary>
    protected override void OnFrame()
    {
        if (World.Find<UIRoot>() is var canvas && canvas != null && canvas.fixedHeight != height) canvas.fixedHeight = height;
    }
}
