using System.Text;

namespace Content;

/// <summary>
/// Packs the effects for battles, celebrations and found cards. Each group has a bundle for the effects without words, and one for each language. Effects that
/// lie on the field are packed separately.
/// </summary>
public sealed class AnimationStep : IPackStep
{
    private static readonly string[] Folders = ["system", "ux", "drop", "gasha"];

    /// <summary>The effects of the league's scrolls, none of which has words.</summary>
    private const string Scrolls = "exitem";

    private static readonly string[] Inputs = [EffectSource.Sources, Pictograms.Folder, .. PictureWords.Inputs, "content/painter/animations", "content/painter/effects",
        "content/painter/motions", "content/painter/skin", "content/painter/strokes", "content/painter/summon", "engine/clips", "engine/drawing", "engine/layouts", "engine/objects", "game/figures"];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        string[] artInputs = [.. Inputs, Cast.Source, "content/packer/tables/CastMember.cs", "content/painter/places/Scenery.cs", "content/painter/places/paper", "content/painter/places/things"];
        foreach (string folder in Folders.Append(Scrolls))
        {
            yield return new PackJob($"animations/{folder}", artInputs, output =>
                Pack(sources, output, $"uxsprite/{folder}", effect => effect.Folder == folder && !effect.IsBanner && !effect.IsGround && !effect.IsStanding && effect.Master == null, ArtThings.All()));
            foreach (string language in folder == Scrolls ? [] : PictureWords.Languages)
                yield return new PackJob($"animations/{folder}/{language}", artInputs, output =>
                    Pack(sources, output, $"language/{language}/uxsprite/{folder}_{language}", effect => effect.Folder == folder && effect.IsBanner,
                        ArtThings.All().Concat(Banners.WordsIn(new PictureWords(sources, language)))));
        }
        var cast = new Cast(sources).Everybody.ToList();
        var arts = EffectSource.ReadAll(sources).Where(effect => effect.Master != null).Select(layer =>
            (Layer: layer, Master: cast.Find(member => member.Key == layer.Master) ?? throw new PackException(EffectSource.Sources, 1, $"{layer.Master} isn't in the cast"))).ToList();
        foreach (var master in arts.Select(art => art.Master).Distinct()) yield return new PackJob($"animations/arts/{master.Key}", artInputs, output => PackArts(sources, output, master));
        yield return new PackJob("animations/arts", artInputs, output =>
            output.AddBytes("idlist/SpriteEffectList", "SpriteEffectList", Encoding.UTF8.GetBytes(string.Join('\n', arts.Select(art => NameOf(art.Master, art.Layer))))));
        yield return new PackJob("animations/ground", artInputs, output => PackGround(sources, output));
        yield return new PackJob("animations/standing", artInputs, output => PackStanding(sources, output));
    }

    /// <summary>Packs the effects that lie on the field, with a bundle for each folder. The game only loads those that are in its list.</summary>
    private static void PackGround(SourceTree sources, PackOutput output)
    {
        var names = EffectSource.ReadAll(sources).Where(effect => effect.IsGround).Select(effect => effect.Name).ToList();
        foreach (string folder in names.Select(name => name[..4]).Distinct())
            Pack(sources, output, $"sprite/gimmick/{folder}_gimmick", effect => effect.IsGround && effect.Name.StartsWith(folder), GroundThings.All());
        output.AddBytes("idlist/SpriteGimmickList", "SpriteGimmickList", Encoding.UTF8.GetBytes(string.Join('\n', names)));
    }

    /// <summary>Packs animated objects that stand on fields, with a bundle for each.</summary>
    private static void PackStanding(SourceTree sources, PackOutput output)
    {
        var names = EffectSource.ReadAll(sources).Where(effect => effect.IsStanding).Select(effect => effect.Name).ToList();
        foreach (string name in names) Pack(sources, output, $"sprite/bg/sprite/{name}", effect => effect.IsStanding && effect.Name == name, ArtThings.All().Concat(RegentThings.All()));
        output.AddBytes("idlist/SpriteBgList", "SpriteBgList", Encoding.UTF8.GetBytes(string.Join('\n', names)));
    }

    /// <summary>Packs the effects around a unit's techniques, with a bundle for the skill and one for the secret art.</summary>
    private static void PackArts(SourceTree sources, PackOutput output, CastMember master)
    {
        foreach (var layers in EffectSource.ReadAll(sources).Where(effect => effect.Master == master.Key).GroupBy(effect => effect.IsSkill))
            Pack(sources, output, $"sprite/effect/{NumberOf(master, layers.Key)}_effect", effect => effect.Master == master.Key && effect.IsSkill == layers.Key, ArtThings.All(), layer => NameOf(master, layer));
    }

    private static string NumberOf(CastMember master, bool isSkill) => $"{(isSkill ? master.Id : MotionBook.SecretOf(master.Id)):D5}";

    private static string NameOf(CastMember master, EffectSource layer) => $"{NumberOf(master, layer.IsSkill)}{(layer.IsBehind ? "B" : "")}_effect";

    private static void Pack(SourceTree sources, PackOutput output, string bundle, Func<EffectSource, bool> isWanted, IEnumerable<Piece> more, Func<EffectSource, string> nameOf = null)
    {
        var effects = EffectSource.ReadAll(sources).Where(isWanted).ToList();
        var pictograms = Pictograms.Read(sources);
        var pieces = Sparks.All(pictograms).Concat(Banners.Sweeps()).Concat(Banners.Countdown()).Concat(Powers.InBattle(pictograms)).Concat(SummonParts.All(pictograms)).Concat(more).ToDictionary(piece => piece.Name);
        var flights = effects.SelectMany(effect => effect.Flights).Where(flight => EffectPortrait.Find(flight.Part.Piece) == null).ToList();
        foreach (var flight in flights)
            if (!pieces.ContainsKey(flight.Part.Piece)) throw flight.Part.Error($"there is no picture {flight.Part.Piece}");

        string texture = bundle[(bundle.LastIndexOf('/') + 1)..] + "_sheet";
        using var sheet = new EffectSheet(flights.Select(flight => flight.Part.Piece).Distinct().Select(name => pieces[name]));
        output.AddTexture(bundle, texture, sheet.Picture);
        foreach (var effect in effects)
        {
            string name = nameOf?.Invoke(effect) ?? effect.Name;
            var (template, clip) = EffectAnimation.Make(name, effect, sheet, texture);
            var data = new MemoryStream();
            clip.Write(new BinaryWriter(data));
            output.Add(bundle, name, AssetKind.Clip, data.ToArray());
            output.Add(bundle, name, AssetKind.Template, TemplateWriter.Write(template));
        }
        output.AddBytes(bundle, "list.txt", Encoding.UTF8.GetBytes(string.Join('\n', effects.Select(effect => nameOf?.Invoke(effect) ?? effect.Name))));
    }
}
