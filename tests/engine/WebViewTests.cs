using System.Runtime.CompilerServices;
using Microsoft.AspNetCore.Http;
using SkiaSharp;

namespace Tests.Engines;

/// <summary>Loads pages from a small site on this machine.</summary>
public sealed class WebViewTests : WorldTest, IWebViewListener
{
    private static readonly string Pages = Path.Combine(Path.GetDirectoryName(PathOfThisFile()), "pages");

    private readonly Site site;
    private readonly string address;
    private readonly List<string> heard = [];
    private readonly List<string> headersSeen = [];
    private readonly IWebView view;

    public WebViewTests()
    {
        site = new(Serve);
        address = site.address + "webview/";
        view = Services.addWebView(new SceneObject("owner").Add<UIRoot>().sceneObject);
        view.listener = this;
        World.Step();
    }

    public override void Dispose()
    {
        site.Dispose();
        base.Dispose();
    }

    private static string PathOfThisFile([CallerFilePath] string path = null) => path;

    private async Task Serve(HttpContext call)
    {
        lock (headersSeen) headersSeen.Add(call.Request.Headers["X-Scout"]);
        string file = Path.Combine(Pages, Path.GetFileName(call.Request.Path));
        if (file.EndsWith("banner.png")) await call.Response.BodyWriter.WriteAsync(DrawBanner());
        else if (File.Exists(file)) await call.Response.SendFileAsync(file);
        else call.Response.StatusCode = 404;
    }

    /// <summary>Draws a night scene with lanterns.</summary>
    private static byte[] DrawBanner()
    {
        using var surface = SKSurface.Create(new SKImageInfo(700, 200));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFFF7DC93) };
        surface.Canvas.Clear(new SKColor(0xFF1C2A45));
        surface.Canvas.DrawCircle(520, 90, 54, paint);
        paint.Color = new SKColor(0xFF2D4672);
        surface.Canvas.DrawOval(460, 210, 420, 60, paint);
        paint.Color = new SKColor(0xFFE88A3A);
        for (int i = 0; i < 7; i++) surface.Canvas.DrawRoundRect(60 + i * 92, 30 + i % 3 * 14, 34, 46, 14, 14, paint);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        return data.ToArray();
    }

    void IWebViewListener.onLoadStart(string url) => heard.Add("start " + url.Replace(address, ""));
    void IWebViewListener.onLoadFinish(string url) => heard.Add("finish " + url.Replace(address, ""));
    void IWebViewListener.onLoadFail(string url) => heard.Add("fail " + url.Replace(address, ""));
    void IWebViewListener.onOpenURL(string url) => heard.Add("open " + url);

    private void Click(Vector3 world)
    {
        Vector2 place = World.Find<Camera>().ToScreen(world);
        Touches.Press(0, place);
        World.Step();
        Touches.Release(0, place);
        World.Step();
    }

    /// <summary>Returns the first position in a text that belongs to a link.</summary>
    private static Vector3 FindLink(string text)
    {
        var label = World.FindAll<UILabel>().Find(label => label.text.Contains(text));
        var (from, to) = (label.worldCorners[0], label.worldCorners[2]);
        for (int i = 0; i < 10_000; i++)
        {
            var point = new Vector3(from.x + (to.x - from.x) * (i % 100 + 0.5f) / 100, from.y + (to.y - from.y) * (i / 100 + 0.5f) / 100);
            if (label.GetUrlAt(point) != null) return point;
        }
        throw new ArgumentException($"no link in {label.text}");
    }

    [Fact]
    public void EveryLoadIsReportedOnce()
    {
        view.headers = new Dictionary<string, string> { ["X-Scout"] = "Ren" };
        view.Load(address + "overtaken.html");
        view.Load(address + "news.html");
        Assert.Empty(heard);
        StepUntil(() => heard.Count == 3);
        view.Load(address + "missing.html"); // its error page is shown like any other page
        StepUntil(() => heard.Count == 5);
        site.Dispose();
        view.Load(address + "news.html");
        StepUntil(() => heard.Count == 7);
        view.Load("nonsense");
        StepUntil(() => heard.Count == 9);
        view.Load(address + "closed.html");
        view.Close();
        World.Step(10);
        Assert.Equal(
            ["fail overtaken.html", "start news.html", "finish news.html", "start missing.html", "finish missing.html",
            "start news.html", "fail news.html", "start nonsense", "fail nonsense", "fail closed.html"], heard);
        Assert.Equal("Ren", headersSeen[0]);
        Assert.Empty(errors);
    }

    [Fact]
    public void NewsPageIsShownAndItsLinksWork()
    {
        view.SetMargins(35, 60, 35, 60);
        view.Load(address + "news.html");
        StepUntil(() => heard.Count == 2);
        Assert.Null(World.Find<Camera>());
        view.isVisible = true;
        StepUntil(() => World.FindAll<UITexture>().Exists(image => image.mainTexture.width == 700));
        World.Step();

        var banner = World.FindAll<UITexture>().Find(image => image.mainTexture.width == 700);
        var date = World.FindAll<UILabel>().Find(label => label.text.StartsWith("12 December"));
        Assert.Equal((632, 181), (banner.width, banner.height));
        Assert.Equal(1 / UIRoot.UnitsOfWorld, banner.transform.worldScale.x, 6); // even below a root that is scaled itself
        Assert.True(date.worldCorners[1].y < banner.worldCorners[0].y, "the text makes room for the picture");

        Click(FindLink("Fog Pass"));
        StepUntil(() => heard.Count == 4);
        Assert.Equal(["start detail.html?news_id=7", "finish detail.html?news_id=7"], heard[2..]);

        view.Load(address + "news.html");
        StepUntil(() => heard.Count == 6);
        Touches.Scroll(new Vector2(Screen.width / 2f, Screen.height / 2f), -100);
        World.Step();
        Click(World.FindAll<UILabel>().Find(label => label.text == "More on the web").worldCorners[0]);
        Assert.Equal("open https://paper-scouts.example/lanterns", heard[^1]);
        Assert.Empty(errors);
    }
}
