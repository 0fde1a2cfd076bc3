/// <summary>The colours of buttons.</summary>
public partial class CommonButtonSetting
{
    private sealed record Paints(Color background, Color pattern, Color shadow, Color frame);

    private static readonly Paints
        Gray = new(Color.Rgb(96, 96, 96), Color.Rgb(32, 32, 32), Color.Rgb(16, 16, 16), Color.Rgb(96, 96, 96)),
        Yellow = new(Color.Rgb(228, 200, 32), Color.Rgb(144, 104, 26), Color.Rgb(90, 48, 14), Color.white),
        Orange = new(Color.Rgb(244, 109, 34), Color.Rgb(150, 52, 8), Color.Rgb(64, 18, 18), Color.white),
        Green = new(Color.Rgb(24, 128, 0), Color.Rgb(24, 52, 16), Color.Rgb(32, 24, 16), Color.white),
        BlueGray = new(Color.Rgb(184, 184, 192), Color.Rgb(64, 64, 72), Color.Rgb(24, 24, 32), Color.white),
        YellowGreen = new(Color.Rgb(133, 176, 62), Color.Rgb(64, 92, 26), Color.Rgb(23, 41, 0), Color.white);

    /// <summary>Also used for other things that are disabled, such as arrows and sliders.</summary>
    public static readonly Color BgGray = Gray.background;

    // For objects beside buttons that share their colours.
    public static readonly Color FrameDefault = Color.white;
    public static readonly Color PatternGray = Gray.pattern, ShadowGray = Gray.shadow, FrameGray = Gray.frame;
    public static readonly Color BgYellow = Yellow.background, PatternYellow = Yellow.pattern, ShadowYellow = Yellow.shadow, FrameYellow = Yellow.frame;
    public static readonly Color BgOrange = Orange.background, PatternOrange = Orange.pattern, ShadowOrange = Orange.shadow, FrameOrange = Orange.frame;
    public static readonly Color BgGreen = Green.background, PatternGreen = Green.pattern, ShadowGreen = Green.shadow, FrameGreen = Green.frame;
    public static readonly Color BgBlueGray = BlueGray.background, PatternBlueGray = BlueGray.pattern, ShadowBlueGray = BlueGray.shadow, FrameBlueGray = BlueGray.frame;
    public static readonly Color BgYellowGreen = YellowGreen.background, PatternYellowGreen = YellowGreen.pattern, ShadowYellowGreen = YellowGreen.shadow, FrameYellowGreen = YellowGreen.frame;
    public static readonly Color BgPanelOn = Yellow.background, PatternPanelOn = Yellow.pattern, ShadowPanelOn = Yellow.shadow, FramePanelOn = Yellow.frame;
    public static readonly Color BgPanelOff = BlueGray.background, PatternPanelOff = BlueGray.pattern, ShadowPanelOff = BlueGray.shadow, FramePanelOff = BlueGray.frame;

    private static Paints PaintOf(ButtonType type) => type switch
    {
        ButtonType.beige or ButtonType.yellow or ButtonType.panelOn => Yellow,
        ButtonType.wineRed or ButtonType.green => Green,
        ButtonType.blueGray or ButtonType.panelOff => BlueGray,
        ButtonType.yellowGreen => YellowGreen,
        _ => Orange,
    };
}
