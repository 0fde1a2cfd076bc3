/// <summary>Adjusts cameras once to a picture of a fixed size. If the window has another shape, there are bars at the edges.</summary>
[Offered]
public sealed class CameraUtility : Component
{
    /// <summary>The number of pixels per unit of the picture. -1 before the first adjustment.</summary>
    public static float resolutionScale { get; private set; } = -1;

    public int fixWidth = 1136, fixHeight = 640;
    public bool portrait;
    [Optional] public Camera[] fixedCamera;

    protected override void OnCreated()
    {
        if (fixedCamera != null)
        {
            var area = portrait ? calc_aspect(fixHeight, fixWidth, out float scale) : calc_aspect(fixWidth, fixHeight, out scale);
            resolutionScale = scale;
            foreach (var camera in fixedCamera) camera.viewport = area;
        }
        Destroy(this);
    }

    public static Rect calc_aspect(float width, float height, out float scale)
    {
        float ratio = (float)Screen.width / Screen.height / (width / height);
        scale = ratio < 1 ? Screen.width / width : Screen.height / height;
        return ratio < 1 ? new Rect(0, (1 - ratio) / 2, 1, ratio) : new Rect((1 - 1 / ratio) / 2, 0, 1 / ratio, 1);
    }
}
