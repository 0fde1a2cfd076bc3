using System.Globalization;

/// <summary>Parses texts that may be invalid.</summary>
public static class ParseUtil
{
    public static class Int
    {
        public static int? TryParse(string s) =>
            int.TryParse(s, CultureInfo.InvariantCulture, out int value) ? value : null;

        public static int SafeParse(string s, int failsafe) => TryParse(s) ?? failsafe;
    }

    public static class Float
    {
        public static float? TryParse(string s) =>
            float.TryParse(s, CultureInfo.InvariantCulture, out float value) ? value : null;

        public static float SafeParse(string s, float failsafe) => TryParse(s) ?? failsafe;
    }

    public static class Bool
    {
        public static bool? TryParse(string s) => bool.TryParse(s, out bool value) ? value : null;

        public static bool SafeParse(string s, bool failsafe) => TryParse(s) ?? failsafe;
    }
}
