/// <summary>Reads the values of a command. Missing ones are empty, 0 or white. An invalid number is 0, but in an ink line it is an error.</summary>
public static partial class SpriteUserSettingManager
{
    private static string ParseString(string[] values, int index) => index < values.Length ? values[index].ToLowerInvariant() : "";

    private static float ParseFloat(string[] values, int index) => float.TryParse(ParseString(values, index), out var number) ? number : 0;

    private static int ParseInt(string[] values, int index) => int.TryParse(ParseString(values, index), out var number) ? number : 0;

    private static float Frames(string[] values, int index) => ParseInt(values, index) * FpsInv;

    /// <summary>RRGGBBAA.</summary>
    private static Color ParseColor(string text)
    {
        var code = uint.Parse(text, System.Globalization.NumberStyles.HexNumber);
        return new((code >> 24) / 255f, (code >> 16 & 255) / 255f, (code >> 8 & 255) / 255f, (code & 255) / 255f);
    }

    public static SumiData GetSumiData(string[] values)
    {
        switch (ParseString(values, 0))
        {
            case "blur_on": return Read(SumiCommand.BlurOn);
            case "blur_off": return new() { command = SumiCommand.BlurOff };
            case "damage_splash":
                var splash = Read(SumiCommand.DamageSplash);
                (splash.lengthMin, splash.lengthMax) = (Exactly(7, float.Parse), Exactly(8, float.Parse));
                return splash;
            default: return new();
        }

        SumiData Read(SumiCommand command) => new()
        {
            command = command, textureNo = Exactly(1, int.Parse), color = Exactly(2, ParseColor, Color.white), startWidth = Exactly(3, float.Parse),
            endWidth = Exactly(4, float.Parse), splashMin = Exactly(5, int.Parse), splashMax = Exactly(6, int.Parse),
        };

        T Exactly<T>(int index, Func<string, T> parse, T missing = default) => index < values.Length ? parse(values[index]) : missing;
    }

    public static BossData GetBossData(string[] values) =>
        ParseString(values, 0) == "anim" ? new() { startLabel = ParseString(values, 1), endLabel = ParseString(values, 2) } : new();
}
