using SkiaSharp;

namespace Content;

/// <summary>Paints the card of each unit. The rarer the unit, the more its card shows: an object, a home, or a wonder.</summary>
public sealed class CardStep : IPackStep
{
    private const string Name = GameConfig.IMG_CARD_PREFIX;

    private static readonly Dictionary<string, Action<CardStage>> Scenes = new()
    {
        ["dota"] = Belongings.Dota, ["tanuko"] = Belongings.Tanuko, ["namiji"] = Belongings.Namiji, ["kuro"] = Belongings.Kuro, ["isamu"] = Belongings.Isamu,
        ["ren"] = Hometowns.Ren, ["mio"] = Hometowns.Mio, ["shiori"] = Hometowns.Shiori, ["akari"] = Hometowns.Akari, ["pon"] = Hometowns.Pon,
        ["kogane"] = Wonders.Kogane, ["hibana"] = Wonders.Hibana, ["tsuru"] = Wonders.Tsuru,
    };

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var member in new Cast(sources).Everybody)
        {
            string[] inputs = [member.Figure, FigureDescription.Finery, "content/packer/tables/CastMember.cs", "content/painter/cards", "content/painter/characters", "content/painter/places/paper", "content/painter/places/things", "content/painter/strokes", "content/painter/skin/kit", "game/records/units/TtPCard.cs", "game/core/ObfuscatedText.cs"];
            yield return new PackJob($"cards/{member.Key} {member.Id} {member.Rarity}-{member.Highest}", inputs, output =>
            {
                foreach (var (id, description) in member.Looks(sources))
                {
                    using var card = Paint(member, description);
                    output.AddTexture($"card/{Name}{id}.png", $"{Name}{id}.png", card);
                    CardEffectStep.AddOutline(output, id, card);
                }
            });
        }
    }

    internal static SKBitmap Paint(CastMember member, FigureDescription description)
    {
        var card = new SKBitmap(new SKImageInfo(CardStage.Size, CardStage.Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(card);
        canvas.Clear(SKColors.Transparent);
        Scenes.GetValueOrDefault(member.Key, Haunts.Any)(new CardStage(canvas, description));
        canvas.Flush();
        return card;
    }
}
