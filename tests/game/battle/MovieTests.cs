using Tests.Data;

namespace Tests.Battle;

/// <summary>The movies that announce secret arts.</summary>
public sealed class MovieTests : WorldTest
{
    private const uint Mio = 10014;
    private const string Film = "lamp.usm";

    private static CriMovieViewer viewer => World.Find<CriMovieViewer>();
    private static MeshRenderer quad => viewer.Get<MeshRenderer>();

    /// <summary>Deletes the movies that battles of other tests have left.</summary>
    public MovieTests() => CriMovieManager.DeleteAllUsm();

    private static byte[] Make(int frames) =>
        MovieFile.Write(640, 360, 30, [.. Enumerable.Range(0, frames).Select(i => new Picture(2, 1, [(byte)(i / 2), 0, 0, 255, 9, 9, 9, 255]))]);

    private static void Deploy(byte[] film) => CriMovieManager.DeployUsm(new(film) { name = "lamp.bytes" });

    private static MovieCutIn Begin(string file)
    {
        var load = ABRManager.instance.StartRoutine(EffectSpriteCreate.instance.SystemLoad());
        StepUntil(() => load.isDone);
        return new(EffectSpriteCreate.instance.CreateEffect("Cutin_2"), file);
    }

    private static void Step(MovieCutIn cutIn)
    {
        cutIn.SecretCutInUpdate();
        World.Step();
    }

    private static int FramesSeen(MovieCutIn cutIn)
    {
        int seen = 0;
        for (int i = 0; i < MostFrames && !cutIn.isOver; i++)
        {
            Step(cutIn);
            if (viewer != null && quad.enabled) seen++;
        }
        Assert.True(cutIn.isOver);
        return seen;
    }

    [Fact]
    public void MovieOfASecretArtFollowsTheBattleSpeed()
    {
        TableRoad.LoadPacked();
        string name = ExternalData.instance.units[Mio].criId;
        CriMovieManager.DeployUsm(Bundle.OpenPacked($"crimovie/{name}.bytes").Load<DataAsset>(name));
        string file = MovieCutIn.Find(name);
        var film = new MovieFile(File.ReadAllBytes(file));
        float length = film.count / film.rate;
        Assert.Equal(length * Time.FramesPerSecond, FramesSeen(Begin(file)), 2f);
        Time.scale = 2;
        Assert.Equal(length * Time.FramesPerSecond / 2, FramesSeen(Begin(file)), 2f);
        World.Step();
        Assert.Null(viewer);
        Assert.Empty(errors);
    }

    [Fact]
    public void MovieHasItsOwnSizeAndIsHiddenWhilePaused()
    {
        Deploy(Make(60));
        var cutIn = Begin(MovieCutIn.Find("lamp"));
        while (!quad.enabled) Step(cutIn);
        Step(cutIn);
        Assert.Equal(new Vector3(-640, -720, 1), viewer.transform.localScale);
        var texture = quad.material.mainTexture;
        byte before = texture.picture.pixels[0];
        cutIn.Pause(true);
        World.Step(30);
        Assert.True(viewer.IsPlay() && !quad.enabled);
        for (int i = 0; i < 20; i++) Step(cutIn);
        Assert.True(quad.enabled);
        Assert.InRange(texture.picture.pixels[0], before + 3, before + 6); // each picture stays for two frames of the movie
    }

    [Fact]
    public void NewMovieReplacesOneThatStillPlays()
    {
        Deploy(Make(20));
        string file = MovieCutIn.Find("lamp");
        var cutIn = Begin(file);
        while (!quad.enabled) Step(cutIn);
        cutIn.Play(file);
        Assert.Equal(40, FramesSeen(cutIn), 2f);
        Assert.Empty(errors);
    }

    [Fact]
    public void DamagedMovieDoesNotBlockTheBattle()
    {
        byte[] film = Make(8);
        foreach (byte[] damaged in (byte[][])[[], film[..30], film[..^40], [.. film[..^20], .. new byte[20]]])
        {
            errors.Clear();
            Deploy(damaged);
            Assert.True(FramesSeen(Begin(MovieCutIn.Find("lamp"))) < 16);
            Assert.Single(errors);
        }
    }

    [Fact]
    public void MovieIsReplacedOnlyByANewerBundle()
    {
        Assert.Null(MovieCutIn.Find("lamp"));
        Assert.True(CriMovieManager.IsDeployUsm("lamp.bytes", 0));
        Deploy(Make(1));
        File.SetLastWriteTimeUtc(CriMovieManager.GetUsmPath() + Film, DateTime.UnixEpoch.AddSeconds(500));
        Assert.Equal((false, false, true), (CriMovieManager.IsDeployUsm("lamp.bytes", 499), CriMovieManager.IsDeployUsm("lamp.bytes", 500),
            CriMovieManager.IsDeployUsm("lamp.bytes", 501)));
        Assert.Equal(Film, Assert.Single(CriMovieManager.GetDeployedUsmFileNames()));
        Assert.Equal("c.usm", CriMovieManager.GetUsmFileName("a/b/c.usm"));
        CriMovieManager.DeleteAllUsm();
        Assert.False(CriMovieManager.ExistUsm(Film));
    }
}
