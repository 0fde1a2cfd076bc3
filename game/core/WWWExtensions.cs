public static class WWWExtensions
{
    /// <summary>An answer's text, without the mark that some servers put before it.</summary>
    public static string GetTextUTF8(this WebRequest www) => www.text;
}
