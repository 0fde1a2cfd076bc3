namespace Content;

/// <summary>Paints every member of the cast: home portrait, icon, card, cut-in and the sheet of its puppet.</summary>
public sealed class CharacterStep : IPackStep
{
    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var member in new Cast(sources).Everybody)
        {
            if (!sources.Exists(member.Figure)) throw new PackException(member.Figure, 1, $"{member.Key} of {Cast.Source} has no description");
            string[] inputs = [member.Figure, "content/painter/characters", "content/painter/strokes"];
            yield return new PackJob($"characters/{member.Key} {member.Id}", inputs, output => Paint(sources, member.Figure, member.Id, output));
        }
    }

    private static void Paint(SourceTree sources, string source, uint id, PackOutput output)
    {
        var description = new FigureDescription(Node.Parse(source, sources.ReadText(source)));
        using var home = Portraits.Home(description);
        using var icon = Portraits.Icon(description);
        using var card = Portraits.Card(description);
        using var cutIn = Portraits.CutIn(description);
        var (_, sheet) = PuppetSheet.Make(description.Paint());
        output.AddTexture($"unit/home/{id}", $"img_home_{id}", home);
        output.AddTexture("unit/icon", $"img_icon_{id}", icon);
        output.AddTexture($"unit/card/{id}", $"img_card_{id}", card);
        output.AddTexture($"cutin/{id}_cutin", $"{id}_cutin", cutIn);
        output.AddTexture($"sprite/unit/textures/{id}_unit", $"{id}_unit", sheet);
        sheet.Dispose();
    }
}
