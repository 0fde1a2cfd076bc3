using Content;

namespace Tests.Contents;

/// <summary>The tables and texts of the small world, packed in a folder of their own, where a line may be changed first.</summary>
public sealed class PackedTables : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("tables").FullName;

    public PackedTables()
    {
        foreach (string file in ((string[])["content/tables", "content/texts"]).SelectMany(folder => Repository.Sources.Find(folder, "*")))
        {
            string copy = Path.Combine(root, file);
            Directory.CreateDirectory(Path.GetDirectoryName(copy));
            File.Copy(Repository.Sources.PathOf(file), copy);
        }
    }

    public IReadOnlyList<string> Pack()
    {
        var packer = new Packer(new SourceTree(root), Path.Combine(root, ".build/content"), [new TextStep(), new UnitStep()]);
        packer.Run();
        return packer.Mistakes;
    }

    public DataAsset Open(string bundle) => Bundle.Open(Path.Combine(root, ".build/content", BundleInfo.FileOf(bundle))).Load<DataAsset>(Path.GetFileName(bundle));

    public void Dispose() => Directory.Delete(root, recursive: true);
}
