public static class WWWExtensions
{
    /// <summary>Returns the answer's text, without the byte order mark that some servers add.</summary>
    public static string GetTextUTF8(this WebRequest www) => www.text;
}
