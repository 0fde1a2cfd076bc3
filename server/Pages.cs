using System.Text.Json;

namespace Server;

/// <summary>What is fetched without being asked for by name: bundles with their catalogue, the banners' pictures, and pages to read.</summary>
internal sealed class Pages
{
    public const int HomeBanners = 3;

    public Pages(WebApplication site)
    {
        site.MapGet("/bundles/{platform}/assetbundlelist_param.json", () => Results.File(Path.Combine(Folders.content, "assetbundlelist_param.json"), "application/json"));
        site.MapGet("/bundles/{platform}/{**name}", (string name) =>
        {
            // Only what the packer has listed can be had: a name is never a way through the disk.
            string file = Path.Combine(Folders.content, BundleInfo.FileOf(name));
            return Listed().Contains(name) && File.Exists(file) ? Results.File(file, "application/octet-stream") : Results.NotFound();
        });
        site.MapGet("/{page}", (string page) => Texts.TryGetValue(page, out string text) ? Results.Content(text, "text/html; charset=utf-8") : Results.NotFound());
        site.MapGet("/webview/news.html", (string news_division) => Results.Content(news_division == "2" ? Events : News, "text/html; charset=utf-8"));
    }

    private static HashSet<string> Listed() =>
        JsonSerializer.Deserialize<JsonElement>(File.ReadAllBytes(Path.Combine(Folders.content, BundleInfo.ListName)))
            .EnumerateArray().Select(static bundle => bundle.GetProperty("name").GetString()).ToHashSet();

    private const string News = """
        <h1>The post is back</h1>
        <p class="date">Today</p>
        <p>Every flag on Lantern Road is up: letters are waiting, and you were free today. Take Ren with you. He knows the way, and he tells it to everybody.</p>
        <div class="box"><p><b>First letters</b><br>Three scouts travel with you from the start. Whoever you win over on the road may come along.</p></div>
        <p class="note">If a lamp is out, light it. Somebody's letter can't find them in the dark.</p>
        """;

    private const string Events = """
        <h1>On the road</h1>
        <p class="date">Today</p>
        <p>No feast is held at present. The lanterns for the next one are being folded, and whoever has steady hands may help.</p>
        """;

    private static readonly Dictionary<string, string> Texts = new()
    {
        ["terms"] = """
            <h1>Terms</h1>
            <p>This game runs on your own machine. Its server keeps your scouts and your progress there, and nowhere else.</p>
            <p>Jewels are given, never sold. Nothing here costs money.</p>
            """,
        ["privacy"] = """
            <h1>Privacy</h1>
            <p>Your name, your scouts and your battles stay on this machine. Nobody else is told about them.</p>
            <p>To be forgotten, delete the game's folder.</p>
            """,
    };
}
