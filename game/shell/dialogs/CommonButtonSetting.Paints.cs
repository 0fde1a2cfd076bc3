/// <summary>The colours of buttons.</summary>
public partial class CommonButtonSetting
{
    private sealed record Paints(Color background, Color pattern, Color shadow, Color frame);

    private static readonly Paints
        Gray = new(Of(96, 96, 96), Of(32, 32, 32), Of(16, 16, 16), Of(96, 96, 96)),
        Yellow = new(Of(228, 200, 32), Of(144, 104, 26), Of(90, 48, 14), Color.white),
        Orange = new(Of(244, 109, 34), Of(150, 52, 8), Of(64, 18, 18), Color.white),
        Green = new(Of(24, 128, 0), Of(24, 52, 16), Of(32, 24, 16), Color.white),
        BlueGray = new(Of(184, 184, 192), Of(64, 64, 72), Of(24, 24, 32), Color.white),
        YellowGreen = new(Of(133, 176, 62), Of(64, 92, 26), Of(23, 41, 0), Color.white);

    /// <summary>For whatever else can't be used at the moment, such as arrows and sliders.</summary>
    public static readonly Color BgGray = Gray.background;

    private static Color Of(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);

    private static Paints PaintOf(ButtonType type) => type switch
    {
        ButtonType.beige or ButtonType.yellow or ButtonType.panelOn => Yellow,
        ButtonType.wineRed or ButtonType.green => Green,
        ButtonType.blueGray or ButtonType.panelOff => BlueGray,
        ButtonType.yellowGreen => YellowGreen,
        _ => Orange,
    };
}
