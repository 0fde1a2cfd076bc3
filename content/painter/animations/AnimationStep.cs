using System.Text;

namespace Content;

/// <summary>Packs the effects of the battle: one bundle for all that have no words, one more for each language, and those that lie on the field.</summary>
public sealed class AnimationStep : IPackStep
{
    private const string Common = "uxsprite/system";

    private static readonly string[] Inputs = [EffectSource.Folder, Pictograms.Folder, PictureWords.Source, "content/painter/animations", "content/painter/effects",
        "content/painter/motions", "content/painter/skin", "content/painter/strokes", "engine/clips", "engine/drawing", "engine/layouts", "engine/objects", "game/figures"];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        yield return new PackJob("animations/common", Inputs, output => Pack(sources, output, Common, effect => !effect.IsBanner && !effect.IsGround, []));
        yield return new PackJob("animations/ground", Inputs, output => PackGround(sources, output));
        foreach (string language in PictureWords.Languages)
            yield return new PackJob($"animations/{language}", Inputs, output =>
                Pack(sources, output, $"language/{language}/uxsprite/system_{language}", effect => effect.IsBanner, Banners.WordsIn(new PictureWords(sources, language))));
    }

    /// <summary>What lies on the field: a bundle for each folder, of which the game only loads what stands in its list.</summary>
    private static void PackGround(SourceTree sources, PackOutput output)
    {
        var names = EffectSource.ReadAll(sources).Where(effect => effect.IsGround).Select(effect => effect.Name).ToList();
        foreach (string folder in names.Select(name => name[..4]).Distinct())
            Pack(sources, output, $"sprite/gimmick/{folder}_gimmick", effect => effect.IsGround && effect.Name.StartsWith(folder), []);
        output.AddBytes("idlist/SpriteGimmickList", "SpriteGimmickList", Encoding.UTF8.GetBytes(string.Join('\n', names)));
    }

    private static void Pack(SourceTree sources, PackOutput output, string bundle, Func<EffectSource, bool> isWanted, IEnumerable<Piece> words)
    {
        var effects = EffectSource.ReadAll(sources).Where(isWanted).ToList();
        var pictograms = Pictograms.Read(sources);
        var pieces = Sparks.All(pictograms).Concat(Banners.Sweeps()).Concat(Banners.Countdown()).Concat(Powers.InBattle(pictograms)).Concat(words).ToDictionary(piece => piece.Name);
        var flights = effects.SelectMany(effect => effect.Flights).Where(flight => EffectPortrait.Find(flight.Part.Piece) == null).ToList();
        foreach (var flight in flights)
            if (!pieces.ContainsKey(flight.Part.Piece)) throw flight.Part.Error($"there is no picture {flight.Part.Piece}");

        string texture = bundle[(bundle.LastIndexOf('/') + 1)..] + "_sheet";
        using var sheet = new EffectSheet(flights.Select(flight => flight.Part.Piece).Distinct().Select(name => pieces[name]));
        output.AddTexture(bundle, texture, sheet.Picture);
        foreach (var effect in effects)
        {
            var (template, clip) = EffectAnimation.Make(effect, sheet, texture);
            var data = new MemoryStream();
            clip.Write(new BinaryWriter(data));
            output.Add(bundle, effect.Name, AssetKind.Clip, data.ToArray());
            output.Add(bundle, effect.Name, AssetKind.Template, TemplateWriter.Write(template));
        }
        output.AddBytes(bundle, "list.txt", Encoding.UTF8.GetBytes(string.Join('\n', effects.Select(effect => effect.Name))));
    }
}
