using System.Text.RegularExpressions;

namespace Content;

/// <summary>
/// Packs materials, which are stored next to the layouts that use them. A line that begins with an underscore sets a value of the shader: a colour, or one to
/// four numbers.
/// <code>
/// shader TtP/Add
/// texture spark              // or texture _BumpMap glass, for another texture than the main one
/// _TintColor gold:0.5
/// keyword UV_POLAR
/// queue 3100
/// blend SourceAlpha One
/// </code>
/// </summary>
public sealed partial class MaterialStep : IPackStep
{
    private const string Ending = ".material", Shaders = "desktop/shaders";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        var styles = new LayoutStyles(sources);
        var shaders = sources.Find(Shaders, "*.frag").SelectMany(file => ShaderLine.Matches(sources.ReadText(file)))
            .Select(line => line.Groups["name"].Value).ToHashSet();
        foreach (string file in sources.Find(LayoutStep.Folder, "*" + Ending))
        {
            string name = file[(LayoutStep.Folder.Length + 1)..^Ending.Length];
            string[] inputs = [file, LayoutStyles.Folder, Shaders, "content/packer/layouts", "engine/drawing", "engine/files"];
            yield return new PackJob($"materials/{name}", inputs, output =>
                output.Add(Assets.BundleName, name, AssetKind.Material,
                    MaterialForm.Write(Read(Node.Parse(file, sources.ReadText(file)), styles, shaders, output))));
            // Layouts refer to materials, so materials are packed before information about pictures is available. This job checks the pictures afterwards.
            yield return new PackJob($"materials/{name}: pictures", inputs,
                output => CheckPictures(Node.Parse(file, sources.ReadText(file)), output)) { Asks = true };
        }
    }

    private static Material Read(Node source, LayoutStyles styles, HashSet<string> shaders, PackOutput output)
    {
        var material = new Material("");
        var values = new LayoutValues(styles);
        foreach (var line in source.Children)
            try { Read(line, material, styles, values); }
            catch (FormatException mistake) { output.Mistakes.Add(line.Error(mistake.Message)); }
        if (!shaders.Contains(material.shader))
            output.Mistakes.Add(new PackException(source.File, 1,
                material.shader == "" ? "a material needs a shader" : $"there is no shader {material.shader}"));
        return material;
    }

    private static void Read(Node line, Material material, LayoutStyles styles, LayoutValues values)
    {
        switch (line.Word, line.Values)
        {
            case ("shader", [var name]): material.shader = name; break;
            case ("texture", [var picture]): material.mainTexture = LayoutAssets.StandIn<Texture>(picture); break;
            case ("texture", [var name, var picture]): material.SetTexture(name, LayoutAssets.StandIn<Texture>(picture)); break;
            case ("keyword", [var name]): material.SetKeyword(name, true); break;
            case ("queue", [var queue]): material.renderQueue = (int)values.Read(typeof(int), queue); break;
            case ("blend", [var source, var target]): material.blend = ((BlendFactor)values.Read(typeof(BlendFactor), source),
                (BlendFactor)values.Read(typeof(BlendFactor), target)); break;
            case (['_', ..], [var value]) when value.StartsWith('#')
                || styles.FindColor(value.Split(':')[0]) != null: material.SetColor(line.Word, (Color)values.Read(typeof(Color), value)); break;
            case (['_', ..], [var value]):
                float[] numbers = values.ReadNumbers(value, value.Split(',').Length);
                if (numbers.Length > 4) throw new FormatException("a value has at most four numbers");
                Array.Resize(ref numbers, 4);
                material.SetVector(line.Word, new Vector4(numbers[0], numbers[1], numbers[2], numbers[3]));
                break;
            default: throw new FormatException($"{line.Word} is unknown");
        }
    }

    private static void CheckPictures(Node source, PackOutput output)
    {
        var assets = new LayoutAssets(output);
        foreach (var line in source.Children.Where(line => line.Word == "texture" && line.Values.Count > 0))
            try { assets.FindTexture(line.Values[^1]); }
            catch (FormatException mistake) { output.Mistakes.Add(line.Error(mistake.Message)); }
    }

    [GeneratedRegex("""^#pragma shader "(?<name>[^"]+)" """, RegexOptions.Multiline)]
    private static partial Regex ShaderLine { get; }
}
