public static partial class StringExtensions
{
    private static readonly ReadableNumbers readable = new();

    /// <summary>
    /// Fills the placeholders of a text that players read. Numbers from 1,000 on get a separator, unless the placeholder has another format, such as "{0:D}".
    /// </summary>
    public static string Fill(this string text, params object[] values) => string.Format(readable, text, values);

    private sealed class ReadableNumbers : IFormatProvider, ICustomFormatter
    {
        public object GetFormat(Type asked) => asked == typeof(ICustomFormatter) ? this : null;

        public string Format(string format, object value, IFormatProvider provider) => value is IFormattable formattable
            ? formattable.ToString(format ?? (value is int or uint or long or ulong or ushort ? "#,0" : null), null) : $"{value}";
    }
}
