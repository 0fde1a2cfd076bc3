namespace Tests.Games;

public sealed class SnapShotTests : WorldTest, IDrawingDevice
{
    private readonly string folder = Directory.CreateTempSubdirectory("pictures").FullName;

    public override void Dispose()
    {
        Drawing.device = null;
        Directory.Delete(folder, recursive: true);
        base.Dispose();
    }

    /// <summary>Each pixel says how far it lies from the left and from below.</summary>
    public Picture Read(Texture target) => new(target.width, target.height,
        [.. Enumerable.Range(0, target.width * target.height)
            .SelectMany(i => new[] { (byte)(i % target.width), (byte)(target.height - 1 - i / target.width), (byte)0, (byte)255 })]);

    [Fact]
    public void PicturesAreKeptOneAFrameInTheOrderOfTheirWishes()
    {
        Drawing.device = this;
        var camera = new SceneObject("camera").Add<Camera>();
        var canvas = camera.sceneObject.Add<VirtualResolution>();
        var snaps = camera.sceneObject.Add<SnapShot>();
        var kept = new List<string>();
        foreach (string name in new[] { "a", "b" }) snaps.Capture(new(new Rect(20, 30, 4, 2), Path.Combine(folder, name), () => kept.Add(name)));
        Drawing.TellDrawn(camera);
        Assert.Empty(kept);
        StepUntil(() => snaps.isReady);
        Drawing.TellDrawn(camera);
        Assert.Equal(["a"], kept);
        canvas.SetVirtualSetting(60, 40, 0); // the second one is cut from a smaller picture
        World.Step();
        Drawing.TellDrawn(camera);
        Assert.Equal(["a", "b"], kept);
        Assert.Equal(60, camera.target.width);
        foreach (string name in kept)
        {
            var picture = Picture.Decode(File.ReadAllBytes(Path.Combine(folder, name)));
            Assert.Equal((4, 2, 20, 31, 23, 30), (picture.width, picture.height, picture.pixels[0], picture.pixels[1], picture.pixels[^4], picture.pixels[^3]));
        }
        Assert.Empty(errors);
    }
}
