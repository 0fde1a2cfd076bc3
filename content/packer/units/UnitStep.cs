namespace Content;

/// <summary>
/// Packs the units and what they can do: who they are stands in the cast, their numbers in content/tables/units.txt, their skills in
/// skills.txt, how enemies decide in behaviour.txt. The lists of units exist once for each language, with the names written out.
/// </summary>
public sealed class UnitStep : IPackStep
{
    private const string Source = "content/tables/units.txt";

    private static readonly string[] Inputs =
        [Source, SkillBook.Source, EffectWords.Source, Minds.Source, Cast.Source, "content/packer/units", "content/packer/tables", "game"];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        if (sources.Exists(Source)) yield return new PackJob("units", Inputs, output => Pack(sources, output)) { Asks = true };
    }

    private static void Pack(SourceTree sources, PackOutput output)
    {
        var cast = new Cast(sources);
        var skills = new SkillBook(sources, cast);
        var growth = new UnitGrowth(Node.Parse(Source, sources.ReadText(Source)), output);
        var forms = new UnitForms(growth, skills, cast);
        var characters = new UnitList(forms.Characters().Concat(forms.Materials()));
        var enemies = new UnitList(forms.Enemies());
        foreach (string language in TextStep.Languages.Select(language => language.ToString()))
        {
            AddRows($"language/{language}/unitdata/unitlist", characters.In(language));
            AddRows($"language/{language}/unitdata/enemyunitlist", enemies.In(language));
        }

        AddRows("unitdatabin/skilllist", skills.Skills(growth.Areas));
        AddRows("unitdatabin/abilityskilllist", skills.Abilities());
        AddRows("unitdatabin/passiveskilllist", new List<PassiveSkill>());
        AddRows("unitdatabin/buddyskilllist", skills.Standing("buddies", growth.Areas));
        AddRows("unitdatabin/fieldskilllist", skills.Standing("fields", growth.Areas));
        AddRows("unitdatabin/connectskill", skills.Links());
        Add("unitdatabin/evolutionabilitytable", forms.Lines);
        Add("circledatabin/circledata", growth.Areas.Values.ToList());
        Add("aidatabin/aidata", Minds.Read(Node.Parse(Minds.Source, sources.ReadText(Minds.Source)), cast, skills));

        void AddRows<T>(string bundle, List<T> rows) => Add(bundle, new SerializeListData<T> { datas = rows });

        void Add(string bundle, object table) => output.AddTable($"{bundle}.bytes", $"{Path.GetFileName(bundle)}.bytes", table);
    }
}
