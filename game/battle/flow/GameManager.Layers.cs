/// <summary>The render queues and the layer of the battle's panels.</summary>
public partial class GameManager
{
    public int viewLayer { get; set; }
    public int renderQueue_bgPanel { get; set; }
    public int renderQueue_centerPanel { get; set; }
    public int renderQueue_topPanel { get; set; }
    public int renderQueue_hudUnderPanel { get; set; }
    public int renderQueue_hudPanel { get; set; }
    public int renderQueue_unitPanel { get; set; }

    /// <summary>The ratio of the visible width to the canvas's standard height.</summary>
    public float screenRate => VerticalResolution.seenWidth / ScreenHeight;
}
