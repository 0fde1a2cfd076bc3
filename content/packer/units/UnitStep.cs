namespace Content;

/// <summary>
/// Packs the units: who they are stands in the cast, their numbers in content/tables/units.txt. The lists of units exist once for each
/// language, with the names written out.
/// </summary>
public sealed class UnitStep : IPackStep
{
    private const string Source = "content/tables/units.txt";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        if (sources.Exists(Source))
            yield return new PackJob("units", [Source, Cast.Source, "content/packer/units", "content/packer/tables", "game"], output => Pack(sources, output)) { Asks = true };
    }

    private static void Pack(SourceTree sources, PackOutput output)
    {
        var cast = new Cast(sources);
        var growth = new UnitGrowth(Node.Parse(Source, sources.ReadText(Source)), output);
        var characters = new UnitList(cast.Characters.Select(member => (member, growth.Make(member, "rarities"))));
        var enemies = new UnitList(cast.Enemies.Select(member => (member, growth.Make(member, "enemies"))));
        foreach (string language in TextStep.Languages.Select(language => language.ToString()))
        {
            AddRows($"language/{language}/unitdata/unitlist.bytes", characters.In(language));
            AddRows($"language/{language}/unitdata/enemyunitlist.bytes", enemies.In(language));
        }
        output.AddTable("circledatabin/circledata.bytes", "circledata.bytes", growth.Areas);

        void AddRows<T>(string bundle, List<T> rows) => output.AddTable(bundle, Path.GetFileName(bundle), new SerializeListData<T> { datas = rows });
    }
}
