/// <summary>The colours of a battle.</summary>
public static partial class GameUtility
{
    public static readonly Color cPink = Color.Rgb(255, 192, 203);
    public static readonly Color cLightCyan = Color.Rgb(224, 255, 255);
    public static readonly Color cDarkCyan = Color.Rgb(0, 139, 139);
    public static readonly Color cPaleTurquoise = Color.Rgb(175, 238, 238);
    public static readonly Color cPaleGreen = Color.Rgb(152, 251, 152);
    public static readonly Color cSkyBlue = Color.Rgb(135, 206, 235);
    public static readonly Color cRoyalBlue = Color.Rgb(65, 105, 225);
    public static readonly Color cAliceBlue = Color.Rgb(240, 248, 255);
    public static readonly Color cLightBlue = Color.Rgb(173, 216, 230);
    public static readonly Color cPurple = Color.Rgb(128, 0, 128);
    public static readonly Color cGold = Color.Rgb(255, 215, 0);
    public static readonly Color cOrange = Color.Rgb(255, 165, 0);
    public static readonly Color cClearGreen = Color.Rgb(138, 255, 164);
    public static readonly Color cBeige = Color.Rgb(244, 236, 199);
    public static readonly Color cLightGray = Color.Rgb(204, 204, 204);
    public static readonly Color DefeatColor = Color.Rgb(0, 147, 201);
    public static readonly Color cTranslucent = new(1, 1, 1, 0.25f);
    public static readonly Color cClearWhite = new(1, 1, 1, 0);
    public static readonly Color cHalfClear = new(1, 1, 1, 0.5f);
    public static readonly Color cBlindColor = new(0.3f, 0.3f, 0.3f, 1);
    public static readonly Color cTwiceColor = Color.Rgb(255, 252, 11);
    public static readonly Color cReliefColor = Color.Rgb(72, 247, 255);
    public static readonly Color cDamageTColor = Color.Rgb(255, 64, 0);
    public static readonly Color cDamageNColor = Color.Rgb(255, 255, 255);
    public static readonly Color cDamageRColor = Color.Rgb(19, 146, 244);
    public static readonly Color CSlipColor = Color.Rgb(157, 50, 191);
    public static readonly Color cInvalidColor = Color.Rgb(238, 238, 238);
    public static readonly Color cInvalidOutline = Color.Rgb(0, 102, 102);
    public static readonly Color cFollowOutline = Color.Rgb(255, 238, 0);
    public static readonly Color cFollowColor = Color.Rgb(51, 17, 17);

    /// <summary>The first colour belongs to attribute 1.</summary>
    public static readonly Color[] cAttrColors =
        [Color.Rgb(255, 11, 11), Color.Rgb(49, 255, 11), Color.Rgb(11, 150, 255), Color.Rgb(255, 252, 11), Color.Rgb(206, 11, 255)];
}
