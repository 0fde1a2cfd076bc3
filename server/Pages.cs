using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>What is fetched without a call: bundles with their catalogue, pictures, and pages to read, which lie in server/pages.</summary>
internal static class Pages
{
    /// <summary>In the pages' texts: where the pictures lie, and who looks.</summary>
    public const string Pictures = "{pictures}", Reader = "{reader}";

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
        // Whose jewels these are nobody can claim: only who has signed in has the session.
        site.MapGet("/webview/productlog.html", (HttpRequest request, string? p) => Fill(api.Read($"{request.Headers[WebViewManager.SessionHeader]}", player => sheets.TellJewels(player, LanguageOf(p))), p));
        foreach (string page in new[] { "summary", "ads", "statistics" })
            site.MapGet($"/webview/consent/{page}.html", (string? p) => Show($"consent_{page}", p));
        foreach (string kind in new[] { "gasharare", "gashafriend", "gashagticket" })
            site.MapGet($"/webview/{kind}/detail.html", (HttpRequest request, string? p) =>
                uint.TryParse(request.Query[kind == "gasharare" ? "gasha_rare_id" : kind == "gashafriend" ? "gasha_friend_id" : "gasha_g_ticket_id"], out uint id) &&
                chances.Describe(kind, id, LanguageOf(p)) is { } page ? Results.Content(page, "text/html; charset=utf-8") : Results.NotFound());
        site.MapGet("/webview/support.html", static (string? p) => Show("support", p));
    }

    /// <summary>Only what the packer has listed can be had: a name is never a way through the disk.</summary>
    private static bool IsOffered(string name)
    {
        string list = Path.Combine(Folders.content, Catalogue);
        var (known, packed) = (offer, File.GetLastWriteTimeUtc(list)); // it may pack anew while the server runs
        if (known?.packed != packed)
            offer = known = new(packed, Json.Read<AssetBundleCaches>(File.ReadAllBytes(list)).assetBundleCache.Select(static bundle => bundle.url).ToHashSet());
        return known.names.Contains(name);
    }

    private sealed record Offer(DateTime packed, HashSet<string> names);

    private static Offer? offer;

    /// <summary>The game tells who looks at a page, enciphered.</summary>
    private static string Told(string? parameters, string key)
    {
        try { return HttpConnect.Decipher(parameters ?? "").Split('&').FirstOrDefault(pair => pair.StartsWith(key))?[key.Length..] ?? ""; }
        catch (Exception failure) when (failure is FormatException or System.Security.Cryptography.CryptographicException) { return ""; }
    }

    private static string LanguageOf(string? parameters) =>
        Told(parameters, "language=") is var language && LanguageStringParams.language.Contains(language) ? language : Fallback; // it is written into the page

    /// <summary>How far his clock is ahead of universal time.</summary>
    private static TimeSpan ZoneOf(string? parameters) =>
        TimeSpan.TryParse(Told(parameters, "tz=").Split(' ')[^1], CultureInfo.InvariantCulture, out var zone) ? zone : TimeUtility.serverOffset;

    private static IResult Show(string page, string? parameters) => Fill(Read(page, LanguageOf(parameters)) ?? Read(page, Fallback), parameters);

    private static IResult Fill(string? page, string? parameters) => page == null ? Results.NotFound() : Results.Content(
        page.Replace(Pictures, $"/pictures/{LanguageOf(parameters)}").Replace(Reader, Uri.EscapeDataString(parameters ?? "")), "text/html; charset=utf-8");

    /// <summary>Another one for other words.</summary>
    public static string MarkOf(string page) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Read(page, Fallback) ?? throw new FileNotFoundException(page))))[..8];

    private static string? Read(string page, string language)
    {
        using var stream = typeof(Pages).Assembly.GetManifestResourceStream($"{page}.{language}.html");
        return stream == null ? null : new StreamReader(stream, Encoding.UTF8).ReadToEnd();
    }
}
