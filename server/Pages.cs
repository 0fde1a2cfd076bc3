using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>Serves the files that the game downloads: bundles with their list, pictures, and the HTML pages of server/pages.</summary>
internal static class Pages
{
    /// <summary>Placeholders in the pages, for the address of the pictures and for the parameters that describe the reader.</summary>
    public const string Pictures = "{pictures}", Reader = "{reader}";

    /// <summary>
    /// A placeholder for an hour of the server's clock, such as {6:00}. Readers see it in their own time zone. A text in front of the hour, as in
    /// {the day before at |6:00}, is only shown to readers for whom it is still the day before.
    /// </summary>
    private static readonly Regex Hour = new(@"\{(?:([^{}|]+)\|)?(\d+):00\}");

    private const string Catalogue = "assetbundlelist_param.json", Fallback = "en";

    public static void Map(WebApplication site, Api api, Pictures pictures, Tables tables)
    {
        var (chances, sheets) = (new Chances(tables), new Sheets(tables));
        site.MapGet($"/bundles/{{platform}}/{Catalogue}", static () => Results.File(Path.Combine(Folders.content, Catalogue), "application/json"));
        site.MapGet("/bundles/{platform}/{**name}", static (string? name) =>
            name != null && IsOffered(name) ? Results.File(Path.Combine(Folders.content, BundleInfo.FileOf(name)), "application/octet-stream") : Results.NotFound());
        site.MapGet("/pictures/{language}/{name}.png", (string language, string name) =>
            pictures.Find(language, name) is { } picture ? Results.File(picture, "image/png") : Results.NotFound());

        site.MapGet("/webview/news.html", static (string? p, string? news_division) => Show(news_division == "2" ? "events" : "news", p));
        site.MapGet("/webview/news/detail.html", static (string? p, uint news_id) => Show($"article_{news_id}", p));
        site.MapGet("/webview/rtpvp2/schedule.html", (string? p, uint rtpvp2_id) => Fill(sheets.TellSeasons(rtpvp2_id, LanguageOf(p), ZoneOf(p)), p));
        // The session identifies the player, since only a game that has signed in has it.
        site.MapGet("/webview/productlog.html", (HttpRequest request, string? p) => Fill(api.Read($"{request.Headers[WebViewManager.SessionHeader]}", player => sheets.TellJewels(player, LanguageOf(p), ZoneOf(p))), p));
        foreach (string page in new[] { "summary", "ads", "statistics" })
            site.MapGet($"/webview/consent/{page}.html", (string? p) => Show($"consent_{page}", p));
        foreach (string kind in new[] { "gasharare", "gashafriend", "gashagticket" })
            site.MapGet($"/webview/{kind}/detail.html", (HttpRequest request, string? p) =>
                uint.TryParse(request.Query[kind == "gasharare" ? "gasha_rare_id" : kind == "gashafriend" ? "gasha_friend_id" : "gasha_g_ticket_id"], out uint id) &&
                chances.Describe(kind, id, LanguageOf(p)) is { } page ? Results.Content(page, "text/html; charset=utf-8") : Results.NotFound());
        site.MapGet("/webview/support.html", static (string? p) => Show("support", p));
    }

    /// <summary>Whether the bundle is on the packer's list. Other names aren't served, so that none can lead to other files on the disk.</summary>
    private static bool IsOffered(string name)
    {
        string list = Path.Combine(Folders.content, Catalogue);
        var (known, packed) = (offer, File.GetLastWriteTimeUtc(list)); // the packer may run while the server does
        if (known?.packed != packed)
            offer = known = new(packed, Json.Read<AssetBundleCaches>(File.ReadAllBytes(list)).assetBundleCache.Select(static bundle => bundle.url).ToHashSet());
        return known.names.Contains(name);
    }

    private sealed record Offer(DateTime packed, HashSet<string> names);

    private static Offer? offer;

    /// <summary>Reads a value from the encrypted parameters that the game adds to a page's address. Empty if it is missing or can't be read.</summary>
    private static string Told(string? parameters, string key)
    {
        try { return HttpConnect.Decipher(parameters ?? "").Split('&').FirstOrDefault(pair => pair.StartsWith(key))?[key.Length..] ?? ""; }
        catch (Exception failure) when (failure is FormatException or System.Security.Cryptography.CryptographicException) { return ""; }
    }

    private static string LanguageOf(string? parameters) =>
        // Only known languages are accepted, because the value is written into the page.
        Told(parameters, "language=") is var language && LanguageStringParams.language.Contains(language) ? language : Fallback;

    /// <summary>The offset of the reader's clock from UTC.</summary>
    private static TimeSpan ZoneOf(string? parameters) =>
        TimeSpan.TryParse(Told(parameters, "tz=").Split(' ')[^1], CultureInfo.InvariantCulture, out var zone) ? zone : TimeUtility.serverOffset;

    private static IResult Show(string page, string? parameters) => Fill(Read(page, LanguageOf(parameters)) ?? Read(page, Fallback), parameters);

    private static IResult Fill(string? page, string? parameters) => page == null ? Results.NotFound() : Results.Content(
        Hour.Replace(page, hour => TellHour(hour, ZoneOf(parameters) - TimeUtility.serverOffset))
            .Replace(Pictures, $"/pictures/{LanguageOf(parameters)}").Replace(Reader, Uri.EscapeDataString(parameters ?? "")), "text/html; charset=utf-8");

    private static string TellHour(Match hour, TimeSpan way)
    {
        var time = new TimeOnly(int.Parse(hour.Groups[2].Value), 0).Add(way, out int days);
        return $"{(days < 0 ? hour.Groups[1].Value : "")}{time:H:mm}";
    }

    /// <summary>A short hash of the page's text, which changes with the text.</summary>
    public static string MarkOf(string page) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Read(page, Fallback) ?? throw new FileNotFoundException(page))))[..8];

    private static string? Read(string page, string language)
    {
        using var stream = typeof(Pages).Assembly.GetManifestResourceStream($"{page}.{language}.html");
        return stream == null ? null : new StreamReader(stream, Encoding.UTF8).ReadToEnd();
    }
}
