namespace Content;

/// <summary>Paints the views of content/art/views.txt: banners, guides, and the tips that are shown while the player waits.</summary>
public sealed class ViewStep : IPackStep
{
    private const string List = "content/art/views.txt";

    private static readonly string[] Inputs = [List, "content/art/characters", Pictograms.Folder, "content/painter"];

    public IEnumerable<PackJob> Plan(SourceTree sources) =>
        from kind in Node.Parse(List, sources.ReadText(List)).Children
        from source in kind.Children
        select new PackJob("views/" + source.Word, Inputs, output =>
        {
            var view = new View(source, sources);
            using var picture = view.Draw();
            if (kind.Word == "guides")
            {
                output.AddSprite("resources", "guides", view.Name, picture);
                return;
            }
            string file = view.Name + ".png";
            var (bundle, name) = kind.Word switch
            {
                "banners" => ("language/en/stringtextures/" + file, file),
                "stories" => ("stagebannerstoryimages/stagebannerstoryimages", view.Name),
                "served" => ("banners", view.Name),
                "tips" => ("commontextures/en/boot/" + file, file),
                _ => throw kind.Error($"{kind.Word} is none of banners, stories, served, guides, tips"),
            };
            output.AddTexture(bundle, name, picture);
        });
}
