/// <summary>How deep the battle's panels lie, and on which layer.</summary>
public partial class GameManager
{
    public int viewLayer { get; set; }
    public int renderQueue_bgPanel { get; set; }
    public int renderQueue_centerPanel { get; set; }
    public int renderQueue_topPanel { get; set; }
    public int renderQueue_hudUnderPanel { get; set; }
    public int renderQueue_hudPanel { get; set; }
    public int renderQueue_unitPanel { get; set; }

    /// <summary>The width of what is seen by the canvas's usual height.</summary>
    public float screenRate => VerticalResolution.seenWidth / ScreenHeight;
}
