/// <summary>The words behind a command. One that is missing is empty, 0 or white; so is a number that is none.</summary>
public static partial class SpriteUserSettingManager
{
    private static string Text(string[] values, int index) => index < values.Length ? values[index].ToLowerInvariant() : "";

    private static float Number(string[] values, int index) => float.TryParse(Text(values, index), out var number) ? number : 0;

    private static int Whole(string[] values, int index) => int.TryParse(Text(values, index), out var number) ? number : 0;

    private static float Frames(string[] values, int index) => Whole(values, index) * FpsInv;

    /// <summary>RRGGBBAA.</summary>
    private static Color ParseColor(string[] values, int index)
    {
        if (!uint.TryParse(Text(values, index), System.Globalization.NumberStyles.HexNumber, null, out var code)) return Color.white;
        return new((code >> 24) / 255f, (code >> 16 & 255) / 255f, (code >> 8 & 255) / 255f, (code & 255) / 255f);
    }

    public static SumiData GetSumiData(string[] values)
    {
        switch (Text(values, 0))
        {
            case "blur_on": return Read(SumiCommand.BlurOn);
            case "blur_off": return new() { command = SumiCommand.BlurOff };
            case "damage_splash":
                var splash = Read(SumiCommand.DamageSplash);
                (splash.lengthMin, splash.lengthMax) = (Number(values, 7), Number(values, 8));
                return splash;
            default: return new();
        }

        SumiData Read(SumiCommand command) => new()
        {
            command = command, textureNo = Whole(values, 1), color = ParseColor(values, 2), startWidth = Number(values, 3),
            endWidth = Number(values, 4), splashMin = Whole(values, 5), splashMax = Whole(values, 6),
        };
    }

    public static BossData GetBossData(string[] values) =>
        Text(values, 0) == "anim" ? new() { startLabel = Text(values, 1), endLabel = Text(values, 2) } : new();
}
