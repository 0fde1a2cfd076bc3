/// <summary>Typed access to the members of an enumeration.</summary>
public static class Enum<T> where T : struct, Enum
{
    public static int Count => Enum.GetValues<T>().Length;

    public static string[] GetNames() => Enum.GetNames<T>();
    public static List<T> GetValues() => [.. Enum.GetValues<T>()];
    public static Type GetUnderlyingType() => Enum.GetUnderlyingType(typeof(T));

    /// <summary>Whether a value or name belongs to a member.</summary>
    public static bool IsDefined(object val) => Enum.IsDefined(typeof(T), val);

    public static T Parse(string val) => Enum.Parse<T>(val);
    public static bool TryParse(string val, out T result) => Enum.TryParse(val, out result);
    public static T SafeParse(string val, T failsafe) => TryParse(val, out var result) ? result : failsafe;

    /// <summary>Steps through the members in a circle.</summary>
    public static class Iterator
    {
        public static T GetNext(T val) => Step(val, 1);
        public static T GetPreview(T val) => Step(val, -1);

        private static T Step(T val, int by)
        {
            var values = Enum.GetValues<T>();
            return values[(values.Length + Array.IndexOf(values, val) + by) % values.Length];
        }
    }
}
