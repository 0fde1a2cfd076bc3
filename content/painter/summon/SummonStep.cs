namespace Content;

/// <summary>Paints the pictures of the show for draws. The game gives every letter one of six looks, which it loads one by one.</summary>
public sealed class SummonStep : IPackStep
{
    private static readonly string[] Inputs = [Pictograms.Folder, "content/painter/summon", "content/painter/places/Scenery.cs", "content/painter/skin/kit", "content/painter/strokes"];

    public IEnumerable<PackJob> Plan(SourceTree sources) =>
    [
        new("summon/parts", Inputs, output => output.AddPieces("summon", "summon", SummonParts.OfTheShow(Pictograms.Read(sources)))),
        new("summon/cranes", Inputs, static output => output.AddPieces("resources", "common", SummonParts.Cranes())),
        new("summon/rare", Inputs, output =>
        {
            for (int i = 0; i < 6; i++)
            {
                using var picture = SummonParts.Rare(Pictograms.Read(sources), i);
                output.AddTexture($"uxtexture/rare_{i + 1:D2}.png", $"rare_{i + 1:D2}.png", picture);
            }
        }),
    ];
}
