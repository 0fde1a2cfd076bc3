namespace Content;

/// <summary>
/// Packs the units and their skills. In content/tables, cast.json lists the characters, units.txt contains their values, skills.txt their skills, and
/// behaviour.txt how enemies decide. There is a list of units for each language, with their names.
/// </summary>
public sealed class UnitStep : IPackStep
{
    private const string Source = "content/tables/units.txt";

    private static readonly string[] Inputs =
        [Source, SkillBook.Source, EffectWords.Source, RankWorth.Source, Minds.Source, Cast.Source, "content/packer/units",
            "content/painter/motions/MotionBook.cs", "content/painter/movies/MovieStep.cs", .. TableKind.Code];

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        if (sources.Exists(Source)) yield return new PackJob("units", Inputs, output => Pack(sources, output));
    }

    private static void Pack(SourceTree sources, PackOutput output)
    {
        var cast = new Cast(sources);
        var skills = new SkillBook(sources, cast);
        Node numbers = Read(Source), behaviour = Read(Minds.Source);
        var growth = new UnitGrowth(numbers);
        var minds = Minds.Read(behaviour, cast, skills);
        var forms = new UnitForms(growth, skills, minds.Select(mind => mind.m_id).ToList(), cast);
        var scouts = forms.Characters().ToList();
        var characters = new UnitList(scouts.Concat(forms.Materials()));
        var enemies = new UnitList(forms.Enemies());
        foreach (string language in TextStep.Languages.Select(language => language.ToString()))
        {
            Add($"language/{language}/unitdata/unitlist", Rows(characters.In(language)));
            Add($"language/{language}/unitdata/enemyunitlist", Rows(enemies.In(language)));
        }

        Add("unitdatabin/unitleaguedatalist", Rows(forms.InLeague(scouts)));
        Add("unitdatabin/skilllist", Rows(skills.Skills(growth.Areas)));
        Add("unitdatabin/abilityskilllist", Rows(skills.Abilities()));
        Add("unitdatabin/passiveskilllist", Rows<PassiveSkill>([]));
        Add("unitdatabin/buddyskilllist", Rows(skills.Standing("buddies", growth.Areas)));
        Add("unitdatabin/fieldskilllist", Rows(skills.Standing("fields", growth.Areas)));
        Add("unitdatabin/connectskill", Rows(skills.Links(growth.ReachOf)));
        Add("unitdatabin/evolutionabilitytable", forms.Lines);
        Add("circledatabin/circledata", growth.Areas.Values.ToList());
        Add("aidatabin/aidata", minds);
        foreach (var source in (Node[])[numbers, behaviour, skills.Lines]) TableChecks.CheckSettings(source, output);

        Node Read(string file) => Node.Parse(file, sources.ReadText(file));

        static SerializeListData<T> Rows<T>(List<T> rows) => new() { datas = rows };

        void Add(string bundle, object table) => output.AddTable($"{bundle}.bytes", $"{Path.GetFileName(bundle)}.bytes", table);
    }
}
