using Microsoft.AspNetCore.Http;
using Net;
using Utility;

namespace Tests.Games;

public sealed class BannerTests : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("pictures").FullName;
    private readonly Site site;
    private int done, failed;

    public BannerTests()
    {
        DeployBanner.DeleteAllBannerFile(); // of an earlier run
        site = new(call =>
        {
            string file = folder + call.Request.Path;
            if (File.Exists(file)) return call.Response.SendFileAsync(file);
            call.Response.StatusCode = 404;
            return Task.CompletedTask;
        });
    }

    public override void Dispose()
    {
        site.Dispose();
        base.Dispose();
        Directory.Delete(folder, true);
    }

    private static byte[] MakePicture() => new Picture(2, 1, new byte[8]).EncodePng();

    private static BannerData Hang(string address, GameConfig.BannerType place = GameConfig.BannerType.Home)
    {
        var banner = new BannerData { banner_id = 7, popup = "7", banner_division = (ushort)place, banner_img_url = address,
            crc = $"{DeployBanner.GetCRC(MakePicture()):x}" };
        NetworkManager.instance.startUpData = new() { m_banner = new() { ["7"] = banner } };
        return banner;
    }

    private void Fetch() => BannerDownloader.instance.LoadAllHomeBanners(() => done++, () => failed++);

    [Fact]
    public void FailedBannerIsFetchedAgainAndThenCached()
    {
        var banner = Hang($"{site.address}7.png");
        Fetch();
        StepUntil(() => failed > 0);
        Assert.Equal((0, 1, 1), (done, failed, BannerDownloader.instance.remainCount));

        File.WriteAllBytes($"{folder}/7.png", MakePicture());
        BannerDownloader.instance.RetryDownload(0);
        StepUntil(() => done > 0);
        File.Delete($"{folder}/7.png");
        Assert.Equal(2, ExternalData.instance.banners[7].width);

        for (int caller = 0; caller < 2; caller++) Fetch();
        World.Step();
        Assert.Equal((3, 1), (done, failed)); // nothing was requested, and both callers are told
        var next = new DeployBanner<uint>("normal", DeployBanner.Type.Entangle);
        Assert.True(next.IsCache(7, banner.crc), "another run finds the file");
        using (new FileStream(Directory.GetFiles(next.getDir).Single(), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Equal((false, Texture.white), (next.IsCache(7), next[7])); // another program has locked the file
        Assert.False(ExternalData.instance.banners.IsCache(7, "1"), "the server has another one now");
    }

    [Fact]
    public void BannerThatCannotBeSavedIsStillShown()
    {
        Directory.CreateDirectory($"{ExternalData.instance.banners.getDir}/{DeployBanner.ConvertSh256Hex("7")}"); // in the place of its file
        File.WriteAllBytes($"{folder}/7.png", MakePicture());
        Hang($"{site.address}7.png");
        Fetch();
        StepUntil(() => done > 0);
        Assert.Equal(2, ExternalData.instance.banners[7].width);
        Assert.Contains("can't be saved", Assert.Single(errors));
        Assert.Single(Directory.GetFileSystemEntries(ExternalData.instance.banners.getDir)); // no temporary file is left
    }

    [Fact]
    public void BannerAddressCannotBeALocalFile()
    {
        File.WriteAllBytes($"{folder}/7.png", MakePicture());
        Hang($"{folder}/7.png");
        Fetch();
        StepUntil(() => done + failed > 0);
        Assert.Equal((0, 1), (done, failed));
    }

    [Fact]
    public void BannerDownloadShowsItsProgress()
    {
        Hang($"{site.address}7.png", GameConfig.BannerType.TowerMission);
        var strip = Assets.Load<SceneObject>("Prefabs/Manager/SystemOnDemand").Copy().Get<SystemOnDemand>();
        World.Step();
        bool isThere = false;
        strip.DownloadBanner(() => isThere = true, [GameConfig.BannerType.TowerMission]);
        StepUntil(() => strip.root.isActiveSelf);
        World.Step();
        Assert.StartsWith("0", strip.progress.progressLabel.text);
        Assert.EndsWith("1", strip.progress.progressLabel.text);
        File.WriteAllBytes($"{folder}/7.png", MakePicture());
        StepUntil(() => isThere);
        Assert.Equal((false, false), (strip.root.isActiveSelf, strip.IsDownload));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 0)]
    [InlineData(5, 4)]
    [InlineData(8, 4)]
    [InlineData(9, 8)]
    public void FilesAreScrambledExceptForTheirLastGroup(int length, int mixed)
    {
        var entangle = new DeployBanner.Entangle();
        byte[] plain = [.. Enumerable.Range(1, length).Select(static i => (byte)i)];
        Assert.Equal(plain, entangle.Decode(entangle.Encode(plain)));
        Assert.Equal(plain, entangle.Decode([0, 0, 0, 0, .. plain]));
        Assert.Equal(plain.Select((value, i) => i < mixed ? (byte)~value : value), entangle.Decode([255, 255, 255, 255, .. plain]));
    }
}
