public static partial class StringExtensions
{
    public static string UrlCombine(this string url, string path) => url.Combine(path, "/");

    [Offered]
    public static string PathCombine(this string url, string path) => url.Combine(path, "\\");

    /// <summary>Joins the two with exactly one delimiter. Empty if either of them is empty.</summary>
    public static string Combine(this string url, string path, string delimiter)
    {
        if (string.IsNullOrEmpty(url) || string.IsNullOrEmpty(path) || string.IsNullOrEmpty(delimiter)) return "";
        return (url.EndsWith(delimiter, StringComparison.Ordinal), path.StartsWith(delimiter, StringComparison.Ordinal)) switch
        {
            (true, true) => url + path[delimiter.Length..],
            (false, false) => url + delimiter + path,
            _ => url + path,
        };
    }

    /// <summary>Leaves out parameters without a value.</summary>
    [Offered]
    public static string AddQueryParameter(this string url, IEnumerable<KeyValuePair<string, object>> parameters) =>
        (parameters ?? []).Where(static pair => pair.Value != null).Aggregate(url, static (whole, pair) => whole.AddQueryString(pair.Key, pair.Value));

    /// <summary>Escapes key and value, so that neither can begin another parameter.</summary>
    public static string AddQueryString(this string url, string key, object value)
    {
        if (string.IsNullOrEmpty(key)) throw new ArgumentException("key is null or empty");
        ArgumentNullException.ThrowIfNull(value);
        return $"{url}{(url.Contains('?') ? '&' : '?')}{Uri.EscapeDataString(key)}={Uri.EscapeDataString($"{value}")}";
    }
}
