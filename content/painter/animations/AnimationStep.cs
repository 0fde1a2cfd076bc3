using System.Text;

namespace Content;

/// <summary>Packs the effects of the battle: one bundle for all that have no words, and one more for each language.</summary>
public sealed class AnimationStep : IPackStep
{
    private const string Common = "uxsprite/system";

    private static readonly string[] Inputs = [EffectSource.Folder, Pictograms.Folder, PictureWords.Source, "content/painter/animations", "content/painter/effects",
        "content/painter/motions", "content/painter/skin", "content/painter/strokes", "engine/clips", "engine/drawing", "engine/layouts", "engine/objects", "game/figures"];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        yield return new PackJob("animations/common", Inputs, output => Pack(sources, output, Common, effect => !effect.IsBanner, []));
        foreach (string language in PictureWords.Languages)
            yield return new PackJob($"animations/{language}", Inputs, output =>
                Pack(sources, output, $"language/{language}/uxsprite/system_{language}", effect => effect.IsBanner, Banners.WordsIn(new PictureWords(sources, language))));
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
