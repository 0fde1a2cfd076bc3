using System.Reflection;
using Content;
using SkiaSharp;

namespace Tests.Contents;

/// <summary>Packs layouts, texts and a few coloured sprites from a temporary folder and opens the resulting bundles.</summary>
public sealed class PackedSources : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("sources").FullName;

    /// <summary>Makes sprites such as "button" and "window" with borders, "star" without, a texture "sky", and a sprite "glow" in another bundle.</summary>
    private sealed class PictureStep : IPackStep
    {
        public IEnumerable<PackJob> Plan(SourceTree sources)
        {
            yield return new PackJob("pictures", [], output =>
            {
                foreach (string name in (string[])["button", "button_pressed", "button_primary", "frame", "list_row", "window"])
                    output.AddSprite(Assets.BundleName, "skin", name, Plain(60, 40), new SpriteBorder(10, 10, 10, 10));
                foreach (string name in (string[])["none", "star"]) output.AddSprite(Assets.BundleName, "skin", name, Plain(20, 20));
                output.AddSprite("effects", "lights", "glow", Plain(20, 20));
                output.AddTexture(Assets.BundleName, "sky", Plain(75, 133));
            });
        }

        private static SKBitmap Plain(int width, int height)
        {
            var bitmap = new SKBitmap(width, height);
            bitmap.Erase(SKColors.Teal);
            return bitmap;
        }
    }

    public PackedSources Write(string file, string text)
    {
        string path = Path.Combine(root, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllText(path, text);
        return this;
    }

    /// <summary>Packs all sources and returns the errors, with paths relative to the folder content.</summary>
    public List<string> Pack()
    {
        var packer = new Packer(new SourceTree(root), Path.Combine(root, ".build/content"), [new PictureStep(), new TextStep(),
            new FeatureStep(), new LocaleStep(), new ClipStep(), new MaterialStep(), new LayoutStep(Assembly.GetExecutingAssembly())]);
        packer.Run();
        return packer.Mistakes.Select(mistake => mistake.Replace("content/", "")).ToList();
    }

    public Bundle Open(string bundle = Assets.BundleName)
    {
        Assert.Empty(Pack());
        return Bundle.Open(Path.Combine(root, ".build/content", BundleInfo.FileOf(bundle)));
    }

    /// <summary>Packs one layout and reads it as a template.</summary>
    public SceneObject Read(string layout)
    {
        Write("layouts/page.layout", layout);
        return Open().Load<SceneObject>("page");
    }

    public void Dispose() => Directory.Delete(root, recursive: true);
}
