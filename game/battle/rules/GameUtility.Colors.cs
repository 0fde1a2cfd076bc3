/// <summary>The colours of a battle.</summary>
public static partial class GameUtility
{
    public static readonly Color cPink = Opaque(255, 192, 203);
    public static readonly Color cLightCyan = Opaque(224, 255, 255);
    public static readonly Color cDarkCyan = Opaque(0, 139, 139);
    public static readonly Color cPaleTurquoise = Opaque(175, 238, 238);
    public static readonly Color cPaleGreen = Opaque(152, 251, 152);
    public static readonly Color cSkyBlue = Opaque(135, 206, 235);
    public static readonly Color cRoyalBlue = Opaque(65, 105, 225);
    public static readonly Color cAliceBlue = Opaque(240, 248, 255);
    public static readonly Color cLightBlue = Opaque(173, 216, 230);
    public static readonly Color cPurple = Opaque(128, 0, 128);
    public static readonly Color cGold = Opaque(255, 215, 0);
    public static readonly Color cOrange = Opaque(255, 165, 0);
    public static readonly Color cClearGreen = Opaque(138, 255, 164);
    public static readonly Color cBeige = Opaque(244, 236, 199);
    public static readonly Color cLightGray = Opaque(204, 204, 204);
    public static readonly Color DefeatColor = Opaque(0, 147, 201);
    public static readonly Color cTranslucent = new(1, 1, 1, 0.25f);
    public static readonly Color cClearWhite = new(1, 1, 1, 0);
    public static readonly Color cHalfClear = new(1, 1, 1, 0.5f);
    public static readonly Color cBlindColor = new(0.3f, 0.3f, 0.3f, 1);
    public static readonly Color cTwiceColor = Opaque(255, 252, 11);
    public static readonly Color cReliefColor = Opaque(72, 247, 255);
    public static readonly Color cDamageTColor = Opaque(255, 64, 0);
    public static readonly Color cDamageNColor = Opaque(255, 255, 255);
    public static readonly Color cDamageRColor = Opaque(19, 146, 244);
    public static readonly Color CSlipColor = Opaque(157, 50, 191);
    public static readonly Color cInvalidColor = Opaque(238, 238, 238);
    public static readonly Color cInvalidOutline = Opaque(0, 102, 102);
    public static readonly Color cFollowOutline = Opaque(255, 238, 0);
    public static readonly Color cFollowColor = Opaque(51, 17, 17);

    /// <summary>By attribute, from 1 on.</summary>
    public static readonly Color[] cAttrColors =
        [Opaque(255, 11, 11), Opaque(49, 255, 11), Opaque(11, 150, 255), Opaque(255, 252, 11), Opaque(206, 11, 255)];

    private static Color Opaque(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);
}
