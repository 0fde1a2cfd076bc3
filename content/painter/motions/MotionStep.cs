using System.Text;

namespace Content;

/// <summary>Packs the body and the motions of every member of the cast.</summary>
public sealed class MotionStep : IPackStep
{
    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        yield return new PackJob("motions/marks", ["content/painter/motions/Mark.cs", "content/painter/strokes"], static output =>
        {
            using var marks = MarkSheet.Paint();
            output.AddTexture("sprite/unit/textures/common_unit", "common_unit", marks);
        });
        yield return new PackJob("motions/lists", [Cast.Source, MotionBook.Folder, "content/packer/tables", "content/painter/motions"], output => List(sources, output));
        foreach (var member in new Cast(sources).Everybody)
        {
            string[] inputs = [member.Figure, FigureDescription.Finery, "content/packer/tables/CastMember.cs", "content/painter/characters", "content/painter/strokes", "content/painter/motions", MotionBook.Folder,
                "engine/clips", "engine/drawing", "engine/layouts", "engine/objects", "game/figures"];
            yield return new PackJob($"motions/{member.Key} {member.Id} {member.Rarity}-{member.Highest} {member.Weapon} {member.Temper}", inputs, output => Make(sources, member, output));
        }
    }

    private static void Make(SourceTree sources, CastMember member, PackOutput output)
    {
        var forms = member.Looks(sources).Select(static look => look.Description.Paint()).ToList();
        var parts = PuppetSheet.Measure(forms);
        var rig = new Rig(forms[0].Skeleton);
        string body = $"{MotionBook.BodyOf(member.Id):D4}";
        output.Add($"sprite/unit/sprite/{body}_mock", $"{body}_mock", AssetKind.Template, TemplateWriter.Write(Body.Make($"{body}_mock", parts)));

        foreach (var (name, source) in MotionBook.MotionsOf(member, sources))
        {
            var motion = new Motion(Node.Parse(source, sources.ReadText(source)));
            if (Path.GetFileName(source).StartsWith("secret")) HideSurroundings(motion);
            var clip = MotionClip.Make(name, motion, parts, rig);
            var data = new MemoryStream();
            clip.Write(new BinaryWriter(data));
            output.Add($"sprite/unit/mockanimations/{body}", name, AssetKind.Clip, data.ToArray());
            output.Add($"sprite/unit/mockanimations/{body}", name, AssetKind.Template, TemplateWriter.Write(MotionClip.Describe(name, motion, clip)));
        }
    }

    /// <summary>Hides the interface during a secret art.</summary>
    private static void HideSurroundings(Motion motion) => motion.Calls.AddRange([(0.4f, "ui_fadeout"), (motion.Length - 0.5f, "ui_fadein")]);

    /// <summary>Packs the lists of figures. The game only loads what is in them.</summary>
    private static void List(SourceTree sources, PackOutput output)
    {
        var cast = new Cast(sources).Everybody.ToList();
        Add("SpriteList", cast.Select(member => $"{MotionBook.BodyOf(member.Id):D4}_mock"));
        Add("SpriteAnimationList", cast.SelectMany(member => MotionBook.MotionsOf(member, sources)).Select(motion => motion.Name));
        Add("SpriteTextureList", cast.SelectMany(static member => member.Forms).Select(static form => $"{form}_unit").Prepend("common_unit"));
        Add("SpriteCutInList", cast.SelectMany(member => new[] { $"{member.Id}_cutin", $"{member.Id}_chain" })
            .Concat(new Cast(sources).Characters.SelectMany(member => new[] { $"{member.Id}_rarecutin", $"{member.Id}_sevencutin" })));

        void Add(string list, IEnumerable<string> names) => output.AddBytes($"idlist/{list}", list, Encoding.UTF8.GetBytes(string.Join('\n', names)));
    }
}
