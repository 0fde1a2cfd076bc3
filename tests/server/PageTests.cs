using Server;

namespace Tests.Servers;

/// <summary>Tests the pages that the game opens in its own window.</summary>
public sealed class PageTests : ServedTest
{
    private static readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });

    /// <summary>The parameters of a reader whose clock is nine hours behind the server's, as in London if the server is in Japan.</summary>
    private static string InLondon => $"en&tz=GMT {TimeUtility.serverOffset - TimeSpan.FromHours(9)}";

    /// <summary>Null if there is none.</summary>
    private static string Read(string page, string language, string session = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get,
            $"{nm.kvqURL}webview/{page}&p={Uri.EscapeDataString(HttpConnect.GetEncryptValue($"language={language}"))}");
        if (session != null) request.Headers.Add(WebViewManager.SessionHeader, session);
        using var answer = client.Send(request);
        return answer.IsSuccessStatusCode ? new StreamReader(answer.Content.ReadAsStream()).ReadToEnd() : null;
    }

    [Fact]
    public void EveryNewsIdHasAnArticleWithAPictureInEachLanguage()
    {
        SignUp("Hana");
        var start = nm.startUpData;
        var named = start.m_mission_stage_open.Values.Select(static stage => (int)stage.news_id)
            .Concat(start.m_gasha_rare.Values.Select(static draw => (int)draw.news_id))
            .Concat(start.m_jewel_limited_open.Values.Select(static coin => (int)coin.news_id))
            .Concat(start.m_rtpvp2_open.Values.Select(static league => (int)league.news_id_p))
            .Where(static id => id != 0).Distinct().ToList();
        Assert.Equal(6, named.Count);
        foreach (int id in named)
        foreach (string language in new[] { "en", "ja", "ko" })
        {
            string article = Read($"news/detail.html?news_id={id}", language);
            string picture = article[(article.IndexOf("src=\"/") + 6)..article.IndexOf(".png")];
            using var shown = client.Send(new(HttpMethod.Get, $"{nm.kvqURL}{picture}.png"), TestContext.Current.CancellationToken);
            Assert.True(shown.IsSuccessStatusCode, picture);
        }
        Assert.Null(Read("news/detail.html?news_id=999", "en"));
        var league = start.m_rtpvp2_open.Values.First();
        string seasons = Read($"rtpvp2/schedule.html?rtpvp2_id={league.rtpvp2_id}", "ko");
        Assert.Contains($"{league.op_date_f:yyyy/MM/dd}", seasons);
        Assert.Contains($"{league.op_date_p.AddMinutes(-1):yyyy/MM/dd HH:mm}", seasons); // until then there is only practice
        Assert.Null(Read("rtpvp2/schedule.html?rtpvp2_id=77", "en"));
        // The final is open from 5 to 9 in Japan, which is the evening before in London.
        Assert.Contains("20:00–00:00", Read($"rtpvp2/schedule.html?rtpvp2_id={league.rtpvp2_id}", InLondon));
        // The training day begins at 6 in Japan.
        Assert.Contains("from the day before at 21:00 to 15:00", Read("news/detail.html?news_id=6", InLondon));
        Assert.Contains("from 6:00 to 0:00", Read("news/detail.html?news_id=6", "en"));
    }

    /// <summary>The host of a server for friends may update and play the game while the server runs.</summary>
    [Fact]
    public void BundlesPackedWhileTheServerRunsCanBeDownloaded()
    {
        string before = Folders.content;
        Folders.content = Directory.CreateTempSubdirectory("content").FullName;
        try
        {
            string list = Path.Combine(Folders.content, "assetbundlelist_param.json");
            foreach (var (name, packed) in new[] { ("card/first.png", DateTime.UtcNow.AddHours(-1)), ("card/second.png", DateTime.UtcNow) })
            {
                string file = Path.Combine(Folders.content, BundleInfo.FileOf(name));
                Directory.CreateDirectory(Path.GetDirectoryName(file));
                File.WriteAllText(file, name);
                File.WriteAllText(list, $$"""{"assetBundleCache":[{"url":"{{name}}"}]}""");
                File.SetLastWriteTimeUtc(list, packed);
                using var answer = client.Send(new(HttpMethod.Get, $"{nm.kvqURL}bundles/desktop/{name}"), TestContext.Current.CancellationToken);
                Assert.True(answer.IsSuccessStatusCode, name);
            }
        }
        finally
        {
            Directory.Delete(Folders.content, recursive: true);
            Folders.content = before;
        }
    }

    [Fact]
    public void JewelHistoryIsVisibleOnlyToItsPlayerAndInTheirTime()
    {
        SignUp("Hana");
        SetClock(new(2027, 1, 4, 12, 30, 0));
        MustAnswer(heard => nm.ShopCharaList(heard, 3));
        Assert.Contains("-3", Read("productlog.html?news_division=1", "en", ed.userInfo.authData.ssid));
        Assert.Contains("2027/01/04 03:30", Read("productlog.html?news_division=1", InLondon, ed.userInfo.authData.ssid)); // Japan is ahead
        Assert.Null(Read("productlog.html?news_division=1", "en"));
        Assert.Null(Read("productlog.html?news_division=1", "en", "somebody"));
    }

    [Fact]
    public void ConcurrentReadsDoNotChangeEventDurations()
    {
        const int Round = 14, Readers = 8;
        var tables = new Tables(Folders.content);
        TimeSpan[] Lengths() => [.. tables.Draws.Select(static draw => draw.ed_date - draw.op_date)];
        var before = Lengths();
        for (int round = 0; round < 300; round++)
        {
            Clock.Ahead = TimeSpan.FromDays(round * Round);
            Parallel.For(0, Readers, _ => Lengths());
        }
        Assert.Equal(before, Lengths());
    }
}
