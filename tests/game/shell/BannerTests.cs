using Net;
using Utility;

namespace Tests.Games;

public sealed class BannerTests : WorldTest
{
    [Fact]
    public void ABannerThatDidNotComeIsFetchedAgainAndStaysOnTheDevice()
    {
        DeployBanner.DeleteAllBannerFile(); // of an earlier run
        string folder = Directory.CreateTempSubdirectory().FullName;
        byte[] file = new Picture(2, 1, new byte[8]).EncodePng();
        var banner = new BannerData { banner_id = 7, banner_division = (ushort)GameConfig.BannerType.Home,
            banner_img_url = $"{folder}/7.png", crc = $"{DeployBanner.GetCRC(file):x}" };
        NetworkManager.instance.startUpData = new() { m_banner = new() { ["7"] = banner } };
        int done = 0, failed = 0;
        BannerDownloader.instance.LoadAllHomeBanners(() => done++, () => failed++);
        StepUntil(() => failed > 0);
        Assert.Equal((0, 1, 1), (done, failed, BannerDownloader.instance.remainCount));

        File.WriteAllBytes($"{folder}/7.png", file);
        BannerDownloader.instance.RetryDownload(0);
        StepUntil(() => done > 0);
        Directory.Delete(folder, true);
        Assert.Equal(2, ExternalData.instance.banners[7].width);

        for (int caller = 0; caller < 2; caller++) BannerDownloader.instance.LoadAllHomeBanners(() => done++, () => failed++);
        World.Step();
        Assert.Equal((3, 1), (done, failed)); // nothing was asked for, and both callers hear
        var next = new DeployBanner<uint>("normal", DeployBanner.Type.Entangle);
        Assert.True(next.IsCache(7, banner.crc), "another run finds the file");
        using (new FileStream(Directory.GetFiles(next.getDir).Single(), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Equal((false, Texture.white), (next.IsCache(7), next[7])); // nobody else may read it just now
        Assert.False(ExternalData.instance.banners.IsCache(7, "1"), "the server has another one now");
    }

    [Fact]
    public void WhoeverWaitsForPicturesSeesHowFarTheyAre()
    {
        DeployBanner.DeleteAllBannerFile();
        string folder = Directory.CreateTempSubdirectory().FullName;
        NetworkManager.instance.startUpData = new() { m_banner = new() { ["7"] = new() { popup = "7",
            banner_division = (ushort)GameConfig.BannerType.TowerMission, banner_img_url = $"{folder}/7.png", crc = "1" } } };
        var strip = Assets.Load<SceneObject>("Prefabs/Manager/SystemOnDemand").Copy().Get<SystemOnDemand>();
        World.Step();
        bool isThere = false;
        strip.DownloadBanner(() => isThere = true, [GameConfig.BannerType.TowerMission]);
        StepUntil(() => strip.root.isActiveSelf);
        World.Step();
        Assert.StartsWith("0", strip.progress.progressLabel.text);
        Assert.EndsWith("1", strip.progress.progressLabel.text);
        File.WriteAllBytes($"{folder}/7.png", new Picture(2, 1, new byte[8]).EncodePng());
        StepUntil(() => isThere);
        Directory.Delete(folder, true);
        Assert.Equal((false, false), (strip.root.isActiveSelf, strip.IsDownload));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 0)]
    [InlineData(5, 4)]
    [InlineData(8, 4)]
    [InlineData(9, 8)]
    public void FilesAreMixedUpToTheirLastGroup(int length, int mixed)
    {
        var entangle = new DeployBanner.Entangle();
        byte[] plain = [.. Enumerable.Range(1, length).Select(static i => (byte)i)];
        Assert.Equal(plain, entangle.Decode(entangle.Encode(plain)));
        Assert.Equal(plain, entangle.Decode([0, 0, 0, 0, .. plain]));
        Assert.Equal(plain.Select((value, i) => i < mixed ? (byte)~value : value), entangle.Decode([255, 255, 255, 255, .. plain]));
    }
}
