namespace Content;

/// <summary>Makes every member of the cast move: its body, and its motions.</summary>
public sealed class MotionStep : IPackStep
{
    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        yield return new PackJob("motions/marks", ["content/painter/motions/Mark.cs", "content/painter/strokes"], static output =>
        {
            using var marks = MarkSheet.Paint();
            output.AddTexture("sprite/unit/textures/common_unit", "common_unit", marks);
        });
        foreach (var member in new Cast(sources).Everybody)
        {
            string[] inputs = [member.Figure, "content/painter/characters", "content/painter/strokes", "content/painter/motions", MotionBook.Folder, "engine", "game/fx/figures"];
            yield return new PackJob($"motions/{member.Key} {member.Id} {member.Weapon} {member.Temper}", inputs, output => Make(sources, member, output));
        }
    }

    private static void Make(SourceTree sources, CastMember member, PackOutput output)
    {
        var figure = new FigureDescription(Node.Parse(member.Figure, sources.ReadText(member.Figure))).Paint();
        var parts = PuppetSheet.Measure(figure);
        var rig = new Rig(figure.Skeleton);
        string body = $"{MotionBook.BodyOf(member.Id):D4}";
        output.Add($"sprite/unit/sprite/{body}_mock", $"{body}_mock", AssetKind.Template, TemplateWriter.Write(Body.Make($"{body}_mock", parts, rig)));

        foreach (var (name, source) in MotionBook.MotionsOf(member, sources))
        {
            var motion = new Motion(Node.Parse(source, sources.ReadText(source)));
            var clip = MotionClip.Make(name, motion, parts, rig);
            var data = new MemoryStream();
            clip.Write(new BinaryWriter(data));
            output.Add($"sprite/unit/mockanimations/{body}", name, AssetKind.Clip, data.ToArray());
            output.Add($"sprite/unit/mockanimations/{body}", name, AssetKind.Template, TemplateWriter.Write(MotionClip.Describe(name, motion, clip)));
        }
    }
}
