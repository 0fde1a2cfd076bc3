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

    /// <summary>Returns a picture whose pixels contain their distances from the left and from the bottom.</summary>
    public Picture Read(Texture target) => new(target.width, target.height,
        [.. Enumerable.Range(0, target.width * target.height)
            .SelectMany(i => new[] { (byte)(i % target.width), (byte)(target.height - 1 - i / target.width), (byte)0, (byte)255 })]);

    [Fact]
    public void OnePictureIsSavedPerFrameInTheOrderOfRequests()
    {
        Drawing.device = this;
        var camera = new SceneObject("camera").Add<Camera>();
        var canvas = camera.sceneObject.Add<VirtualResolution>();
        var snaps = camera.sceneObject.Add<SnapShot>();
        var kept = new List<string>();
        var sheets = Enumerable.Range(0, 2).Select(static _ => new Texture(new Picture(5, 4, new byte[5 * 4 * 4]))).ToList();
        snaps.Capture(new(null, new Rect(0, 0, 1, 1), 0, 0, "", () => kept.Add("nothing")));
        foreach (var (i, name) in new[] { "a", "b" }.Index())
            snaps.Capture(new(sheets[i], new Rect(20, 30, 9, 2), 1, 1, Path.Combine(folder, name), () => kept.Add(name))); // wider than the sheet
        Drawing.TellDrawn(camera);
        Assert.Empty(kept);
        StepUntil(() => snaps.isReady);
        for (int i = 0; i < 2; i++) Drawing.TellDrawn(camera);
        Assert.Equal(["a"], kept);
        canvas.SetVirtualSetting(60, 40, 0); // the second one is cut from a smaller picture
        World.Step();
        Drawing.TellDrawn(camera);
        Assert.Equal(["a", "b"], kept);
        Assert.Equal(60, camera.target.width);
        foreach (string name in kept)
        {
            var picture = Picture.Decode(File.ReadAllBytes(Path.Combine(folder, name)));
            int first = 4 * (5 + 1), last = 4 * (2 * 5 + 4); // the upper row's left end, and the lower one's right end
            Assert.Equal((5, 4, 0, 20, 31, 23, 30), (picture.width, picture.height, picture.pixels[first - 1], picture.pixels[first], picture.pixels[first + 1],
                picture.pixels[last], picture.pixels[last + 1]));
        }
        World.Step();
        Assert.All(sheets, static sheet => Assert.True(sheet == null));
        Assert.Empty(errors);
    }
}
