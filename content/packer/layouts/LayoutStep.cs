using System.Reflection;

namespace Content;

/// <summary>
/// Packs scenes and templates, each described by a file in content/layouts. A second version of each, with preview values for developers, goes to a bundle of
/// its own.
/// </summary>
public sealed class LayoutStep(params Assembly[] assemblies) : IPackStep
{
    public const string Folder = "content/layouts", PreviewBundle = "previews";

    /// <summary>
    /// Classes of the game are missing here on purpose: a layout depends only on those that it names, and <see cref="ComponentTypes.Find"/> tracks them.
    /// </summary>
    internal static readonly string[] Inputs =
    [
        LayoutStyles.Folder, "content/packer/layouts", "content/packer/Notation.cs", "content/packer/PackOutput.cs", "content/packer/SpriteFact.cs", "engine",
        "game/core/GameConfig.Kinds.cs", "game/core/LanguageStringParams.cs",
    ];

    private readonly ComponentTypes types = new([typeof(Component).Assembly, typeof(GameConfig).Assembly, .. assemblies]);

    public LayoutStep() : this([]) { }

    public static string FileOf(string name) => $"{Folder}/{name}.layout";

    public static string JobOf(string name) => $"layouts/{name}";

    /// <summary>Returns the bundle of an existing layout.</summary>
    public static string BundleOf(string name, SourceTree sources) => BundleOf(Node.Parse(FileOf(name), sources.ReadText(FileOf(name))));

    private static string BundleOf(Node layout) => layout.Children.Find(line => line.Word == LayoutKinds.Bundle)?.Values.Single() ?? Assets.BundleName;

    /// <summary>Whether the layout is a scene. Only scenes may have several outermost objects.</summary>
    public static bool IsScene(string name) => name.StartsWith("scenes/");

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        yield return new PackJob("components", ["content/packer/layouts", "engine", "game"], output => types.Tell(sources, output));
        var styles = new LayoutStyles(sources);
        foreach (string file in sources.Find(Folder, "*.layout").Where(file => !file.StartsWith(LayoutStyles.Folder)))
        {
            string name = file[(Folder.Length + 1)..^".layout".Length];
            yield return new PackJob(JobOf(name), [file, .. Inputs], output => Pack(name, styles, output)) { Asks = true };
        }
    }

    private void Pack(string name, LayoutStyles styles, PackOutput output)
    {
        Pack(name, BundleOf(Node.Parse(FileOf(name), output.ReadSource(FileOf(name)))), new LayoutBuild(types, styles, output, withPreviews: false), output);
        if (output.Mistakes.Count == 0) Pack(name, PreviewBundle, new LayoutBuild(types, styles, output, withPreviews: true), output);
    }

    private static void Pack(string name, string bundle, LayoutBuild build, PackOutput output)
    {
        var template = build.Build(name);
        if (output.Mistakes.Count == 0) output.Add(bundle, name, AssetKind.Template, TemplateWriter.Write(template));
    }
}
