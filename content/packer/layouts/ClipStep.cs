namespace Content;

/// <summary>
/// Packs animation clips, which are stored next to the layouts that use them. A line names an object below the one with the player (. is that object itself), a
/// number of one of its components, and the values over time:
/// <code>
/// window UIWidget.alpha 0:0,0.2:1
/// window Transform.localScale.x 0:0.8,0.25:1.05,0.4:1
/// call OnOpened 0.4
/// loop
/// </code>
/// </summary>
public sealed class ClipStep : IPackStep
{
    private const string Ending = ".clip";

    private readonly ComponentTypes types = new(typeof(Component).Assembly, typeof(GameConfig).Assembly);

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        var values = new LayoutValues(new LayoutStyles(sources));
        foreach (string file in sources.Find(LayoutStep.Folder, "*" + Ending))
        {
            string name = file[(LayoutStep.Folder.Length + 1)..^Ending.Length];
            string[] inputs = [file, LayoutStyles.Folder, "content/packer/layouts", "engine/clips"];
            yield return new PackJob($"clips/{name}", inputs, output => Pack(Node.Parse(file, sources.ReadText(file)), name, values, output));
            // Layouts refer to clips, so clips are packed before information about components is available. This job checks the clips afterwards.
            yield return new PackJob($"clips/{name}: targets", inputs,
                output => CheckTargets(Node.Parse(file, sources.ReadText(file)), output)) { Asks = true };
        }
    }

    private void CheckTargets(Node source, PackOutput output)
    {
        foreach (var line in source.Children.Where(line => line.Word != "call" && line.Values.Count == 2))
        {
            string[] names = line.Values[0].Split('.', 2);
            if (names.Length < 2 || (names[0], names[1]) == (nameof(SceneObject), "isActive")) continue;
            var type = types.Find(names[0], output);
            if (type == null) output.Mistakes.Add(line.Error($"there is no component {names[0]}"));
            else if (!MemberWriter.Has(type, names[1])) output.Mistakes.Add(line.Error($"{names[0]} has no number {names[1]}"));
        }
    }

    private static void Pack(Node source, string name, LayoutValues values, PackOutput output)
    {
        var clip = new Clip(name);
        foreach (var line in source.Children)
            try { Read(line, clip, values); }
            catch (FormatException mistake) { output.Mistakes.Add(line.Error(mistake.Message)); }
        clip.length = clip.events.Select(moment => moment.time).Append(clip.length).Max();

        var data = new MemoryStream();
        clip.Write(new BinaryWriter(data));
        output.Add(Assets.BundleName, name, AssetKind.Clip, data.ToArray());
    }

    private static void Read(Node line, Clip clip, LayoutValues values)
    {
        if (line is { Word: "loop", Values.Count: 0 }) clip.loops = true;
        else if (line.Values.Count != 2) throw new FormatException("a line is an object, COMPONENT.MEMBER and TIME:VALUE,…");
        else if (line.Word == "call") clip.events.Add(ReadCall(line.Values[0], values.ReadNumber(line.Values[1])));
        else
        {
            int dot = line.Values[0].IndexOf('.');
            if (dot < 0) throw new FormatException($"{line.Values[0]} should be COMPONENT.MEMBER");
            clip.Add(line.Word == "." ? "" : line.Word, line.Values[0][..dot], line.Values[0][(dot + 1)..],
                (Engine.Curve)values.Read(typeof(Engine.Curve), line.Values[1]));
        }
    }

    private static ClipEvent ReadCall(string text, float time)
    {
        var (method, argument) = LayoutReferences.SplitCall(text);
        return new ClipEvent(time, method, argument);
    }
}
