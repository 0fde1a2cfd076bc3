using Content;
using SkiaSharp;

namespace Tests.Contents;

public sealed class PackerTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("packer").FullName;

    /// <summary>Plans a job for each file. Its lines are "bundle asset text", "sprite atlas name size", "ask fact" or invalid.</summary>
    private sealed class LineStep : IPackStep
    {
        public IEnumerable<PackJob> Plan(SourceTree sources) => sources.Find("content", "*.txt").Select(file => new PackJob(file, [file, "content/reader.cs"], output =>
        {
            foreach (var line in Node.Parse(file, sources.ReadText(file)).Children)
                if (line.Word == "sprite") output.AddSprite(Assets.BundleName, line.Values[0], line.Values[1], Square(int.Parse(line.Values[2])), default);
                else if (line.Word == "ask")
                    output.AddBytes("answers", line.Values[0], System.Text.Encoding.UTF8.GetBytes(output.Ask(line.Values[0]) ?? "nothing"));
                else if (line.Values.Count == 2) output.AddBytes(line.Word, line.Values[0], System.Text.Encoding.UTF8.GetBytes(line.Values[1]));
                else output.Mistakes.Add(line.Error("nonsense"));
        })
        { Asks = file.EndsWith("late.txt") });

        /// <summary>Draws a square with transparent margins. The colour of each pixel contains its position.</summary>
        private static SKBitmap Square(int size)
        {
            var bitmap = new SKBitmap(new SKImageInfo(size + 4, size + 4, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            bitmap.Erase(SKColors.Transparent);
            for (int x = 0; x < size; x++)
                for (int y = 0; y < size; y++) bitmap.SetPixel(x + 3, y + 1, new SKColor((byte)x, (byte)y, (byte)size));
            return bitmap;
        }
    }

    public void Dispose() => Directory.Delete(root, recursive: true);

    private void Write(string file, string text)
    {
        Directory.CreateDirectory(Path.Combine(root, "content"));
        File.WriteAllText(Path.Combine(root, "content", file), text);
    }

    private Packer MakePacker() => new(new SourceTree(root), Path.Combine(root, ".build/content"), [new LineStep()]);

    private string Pack()
    {
        var packer = MakePacker();
        return packer.Run() ? packer.Summary : string.Join('\n', packer.Mistakes);
    }

    private Bundle Open(string name) => Bundle.Open(Path.Combine(root, ".build/content", BundleInfo.FileOf(name)));

    [Fact]
    public void OnlyChangedSourcesArePackedAgain()
    {
        Write("a.txt", "tables one first\nmaps big 1");
        Write("b.txt", "tables two second");
        Assert.Equal("2 jobs (2 anew), 2 bundles (2 written)", Pack());
        Assert.Equal("2 jobs (0 anew), 2 bundles (0 written)", Pack());
        Write("b.txt", "tables two changed");
        Assert.Equal("2 jobs (1 anew), 2 bundles (1 written)", Pack());
        Assert.Equal("changed", Open("tables").Load<DataAsset>("two").text);
        Write("a.txt", "tables one first");
        Assert.Equal("2 jobs (1 anew), 1 bundles (0 written)", Pack());
        Assert.Null(Open("maps"));
    }

    /// <summary>The game can't start without its bundles and their lists, and moves damaged ones aside.</summary>
    [Fact]
    public void MissingOrDamagedFilesAreWrittenAgain()
    {
        Write("a.txt", "tables one first");
        Pack();
        var files = new[] { "content", "pack" }.SelectMany(folder => Directory.GetFiles(Path.Combine(root, ".build", folder), "*", SearchOption.AllDirectories));
        foreach (string file in files.ToList())
            foreach (var damage in new[] { File.Delete, static file => File.WriteAllText(file, "[{") })
            {
                damage(file);
                Pack();
                Assert.True(File.Exists(file) && new FileInfo(file).Length > 2, file);
            }
    }

    [Fact]
    public void DamageInsideFilesIsNoticed()
    {
        Write("a.txt", "tables one first");
        Pack();
        string list = Path.Combine(root, ".build/content", BundleInfo.ListName);
        File.WriteAllText(list, File.ReadAllText(list).Replace("\"name\":\"", "\"name\":\"gone/"));
        Assert.EndsWith("(1 written)", Pack());
        Assert.DoesNotContain("gone/", File.ReadAllText(list));

        string result = Assert.Single(Directory.GetFiles(Path.Combine(root, ".build/pack")));
        byte[] bytes = File.ReadAllBytes(result);
        bytes[^1] ^= 1;
        File.WriteAllBytes(result, bytes);
        Directory.Delete(Path.Combine(root, ".build/content"), recursive: true);
        Assert.Contains($"{Path.GetFileName(result)} is damaged", Pack());
        Assert.Equal("1 jobs (1 anew), 1 bundles (1 written)", Pack());
    }

    [Fact]
    public void ContentIsPackedAgainWhenItsCodeChanges()
    {
        Write("a.txt", "tables one first");
        Write("reader.cs", "");
        string code = Path.Combine(root, "content", "reader.cs");
        foreach (var (written, anew) in new[] { (DateTime.UtcNow, 1), (DateTime.UtcNow, 0), (DateTime.UnixEpoch, 1), (DateTime.UnixEpoch, 0) })
        {
            File.SetLastWriteTimeUtc(code, written);
            Assert.Contains($"({anew} anew)", Pack());
        }
    }

    [Fact]
    public void AllErrorsAreReportedWithTheirLines()
    {
        Write("a.txt", "tables one first\nfoo\nbar");
        Write("b.txt", "a \"");
        Write("c.txt", "maps One 1");
        Write("d.txt", "maps one.bytes 2");
        Assert.Equal(["content/a.txt:2: nonsense", "content/a.txt:3: nonsense", "content/b.txt:1: a text without its closing quote",
            "maps: Bytes One exists twice"], Pack().Split('\n'));
        Assert.False(Directory.Exists(Path.Combine(root, ".build/content")));
    }

    [Fact]
    public void FullDiskIsReportedOnceAndPackingCanContinueLater()
    {
        if (!File.Exists("/dev/full")) return; // only Linux has a device that is always full
        Write("a.txt", "tables one first");
        Write("b.txt", "tables two second");
        Pack();
        var results = Directory.GetFiles(Path.Combine(root, ".build/pack")).Select(static file => $"{file}.{Environment.ProcessId}.new").ToList();
        foreach (string unfinished in results) File.CreateSymbolicLink(unfinished, "/dev/full");
        Write("a.txt", "tables one changed");
        Write("b.txt", "tables two changed");
        Assert.Equal($"The disk of {root}/.build/content is full.", Pack());
        results.ForEach(File.Delete);
        Assert.Equal("2 jobs (2 anew), 1 bundles (1 written)", Pack());
    }

    [Fact]
    public async Task PackingWaitsForAnotherProgramButNotForALockFileThatCannotBeOpened()
    {
        if (OperatingSystem.IsWindows()) return;
        Write("a.txt", "tables one first");
        string place = Path.Combine(Directory.CreateDirectory(Path.Combine(root, ".build")).FullName, "packing");
        File.CreateSymbolicLink(place, place); // can never be opened, like a file on a read-only disk
        Assert.Contains("Please delete the folder", Pack());
        File.Delete(place);
        Task<string> run;
        using (new FileStream(place, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            run = Task.Run(Pack, TestContext.Current.CancellationToken);
            await Task.Delay(100, TestContext.Current.CancellationToken);
            Assert.False(run.IsCompleted);
        }
        Assert.Equal("1 jobs (1 anew), 1 bundles (1 written)", await run);
    }

    [Fact]
    public void SingleJobRunsDespiteErrorsInOthers()
    {
        Write("a.txt", "tables one first");
        Write("b.txt", "tables two second");
        Pack();
        Write("a.txt", "nonsense");
        Write("b.txt", "tables two changed");
        Assert.Equal("content/a.txt:1: nonsense", Pack());
        Assert.Equal("second", Open("tables").Load<DataAsset>("two").text);
        Assert.False(MakePacker().Run("content/a.txt"));
        Assert.True(MakePacker().Run("content/b.txt"));
        Assert.Equal(("first", "changed"), (Open("tables").Load<DataAsset>("one").text, Open("tables").Load<DataAsset>("two").text));
    }

    [Fact]
    public void DuplicateSpriteIsReportedForTheSecondJob()
    {
        Write("a.txt", "sprite skin cat 5");
        Write("b.txt", "sprite animals cat 6");
        Assert.Equal("content/b.txt: the sprite cat exists already, made by content/a.txt", Pack());
    }

    [Fact]
    public void JobRunsAgainWhenAFactItAskedForChanges()
    {
        Write("a.txt", "sprite skin cat 5");
        Write("late.txt", "ask \"Sprite cat\"");
        Pack();
        Assert.Equal(new SpriteFact("skin", 9, 9, false), SpriteFact.Read(Open("answers").Load<DataAsset>("Sprite cat").text));
        Write("a.txt", "sprite animals cat 5");
        Pack();
        Assert.Equal("animals", SpriteFact.Read(Open("answers").Load<DataAsset>("Sprite cat").text).Atlas);
    }

    [Fact]
    public void SpritesShareATextureWithoutTouching()
    {
        Write("a.txt", string.Join('\n', Enumerable.Range(1, 60).Select(size => $"sprite skin s{size} {size}")));
        Pack();
        var atlas = Open(Assets.BundleName).Load<UIAtlas>("skin");
        var page = atlas.texture.picture;
        var sprites = Enumerable.Range(1, 60).Select(size => atlas.GetSprite($"s{size}")).ToList();
        Assert.True(page.width * page.height < 1.4 * sprites.Sum(sprite => (sprite.width + 4) * (sprite.height + 4)));
        foreach (var sprite in sprites)
        {
            Assert.Equal((3, 1, 1, 3), (sprite.paddingLeft, sprite.paddingTop, sprite.paddingRight, sprite.paddingBottom));
            for (int x = -2; x < sprite.width + 2; x++)
                for (int y = -2; y < sprite.height + 2; y++)
                    Assert.Equal(
                        [(byte)Math.Clamp(x, 0, sprite.width - 1), (byte)Math.Clamp(y, 0, sprite.height - 1), (byte)sprite.width, 255],
                        page.pixels.AsSpan(((sprite.y + y) * page.width + sprite.x + x) * 4, 4).ToArray());
        }
    }
}
