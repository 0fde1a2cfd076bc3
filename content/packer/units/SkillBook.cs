using BattleScript;

namespace Content;

/// <summary>The skills of all units, from content/tables/skills.txt, with the texts that are generated for them.</summary>
internal sealed class SkillBook
{
    public const string Source = "content/tables/skills.txt";

    private readonly EffectWords words;
    private readonly Dictionary<string, OrderedDictionary<string, Node>> groups;

    public SkillBook(SourceTree sources, Cast cast)
    {
        words = new(sources);
        Lines = Node.Parse(Source, sources.ReadText(Source));
        groups = Lines.Children.ToDictionary(group => group.Word, group => group.ByWord());
        foreach (var (name, line) in groups["skills"])
        {
            uint id = cast.Find(name, line);
            Own.Add(id, line.Children.Select((skill, index) => new OwnSkill(skill, id * 10 + (uint)index + 1)).ToList());
        }
    }

    public sealed record OwnSkill(Node Line, uint Id);

    public Node Lines { get; }

    /// <summary>The skills that belong to one unit only, by unit.</summary>
    public Dictionary<uint, List<OwnSkill>> Own { get; } = [];

    /// <summary>A variant of an enemy has the skills of the original.</summary>
    public List<OwnSkill> OwnOf(uint unit, Cast cast) => Own.GetValueOrDefault(unit, []) is { Count: > 0 } own ? own : Own.GetValueOrDefault(cast.KindOf(unit), []);

    /// <summary>Returns the line with the shared skills of a unit; null if it has none.</summary>
    public Node Find(CastMember member) => groups["skills"].GetValueOrDefault(member.Key);

    /// <summary>Returns the id of an ability, a partner skill, an aura or a bond.</summary>
    public uint Find(string group, string name, Node line) =>
        groups[group].TryGetValue(name, out var found) ? IdOf(found) : throw line.Error($"{name} isn't among the {group}");

    public List<Skill> Skills(IReadOnlyDictionary<string, CircleData> areas) => Own.SelectMany(unit => unit.Value.Select(skill => new Skill
    {
        id = skill.Id, nameJP = skill.Line.Text("ja"), langNameID = SkillKey(skill.Id), type = (int)skill.Line.Choice<Skill.TargetType>("on"),
        turn = (int)skill.Line.Number("turns", 3), skillBoneId = (int)(skill.Line.Word == "skill" ? unit.Key : MotionBook.SecretOf(unit.Key)),
        script = words.Script(skill.Line), circleId = AreaOf(skill.Line, areas),
        explanationJP = Explain(skill.Line, "ja"), langInfoID = $"skill_info_{skill.Id}",
        effectExplanationJP = Explain(skill.Line, "ja"), langEffectInfo1ID = $"skill_info_{skill.Id}",
    }.From(skill.Line))).ToList();

    public List<AbilitySkill> Abilities() => groups["abilities"].Values.Select(line => new AbilitySkill
    {
        id = IdOf(line), nameJP = line.Text("ja"), nameLangId = KeyOf(line, "abilities"), script = words.Script(line, PassiveType.Ability),
        explanation = Explain(line, "ja"), explanationLangId = InfoKeyOf(line, "abilities"),
        iconType = 1 + (int)line.Choice<AbilitySkillAssist.IconType>("icon"), iconLevel = 1,
    }.From(line)).ToList();

    /// <summary>Returns the partner skills or the auras.</summary>
    public List<PassiveSkill> Standing(string group, IReadOnlyDictionary<string, CircleData> areas) => groups[group].Values.Select(line => new PassiveSkill
    {
        id = IdOf(line), nameJP = line.Text("ja"), nameLangId = KeyOf(line, group),
        script = words.Script(line, group == "fields" ? PassiveType.Field : PassiveType.Buddy),
        explanation = Explain(line, "ja"), explanationLangId = InfoKeyOf(line, group), circleId = line.Has("area") ? AreaOf(line, areas) : 0,
        stateParam = line.Has("for") ? (int)line.Choice<Attribute>("for") : 0,
    }.From(line)).ToList();

    public List<ConnectSkill> Links(Func<string, uint> reachOf) => groups["links"].Values.Select(line =>
    {
        var kind = KindOf(line);
        var wanted = Partners(line).Select(name => kind switch
        {
            Bond.Attribute => (int)Enum.Parse<Attribute>(name), Bond.Home => (int)Enum.Parse<Home>(name), _ => (int)reachOf(name),
        }).ToList();
        string effect = InfoKeyOf(line, "links"), condition = $"{KeyOf(line, "links")}_with";
        return new ConnectSkill
        {
            id = (int)IdOf(line), nameJP = line.Text("ja"), nameLangId = KeyOf(line, "links"), stateType = (int)kind, limited = line.Has("beside") ? 2 : 1,
            stateParam = wanted, stateParamId = string.Join(',', wanted), script = words.Script(line, PassiveType.Connect), secondScript = "",
            explanationJP = Explain(line, "ja"), effectLangId = effect, battleEffectJP = Woken(line, "ja"), battleEffectLangId = WokenKeyOf(line),
            stateExplanation = Condition(line, "ja"), stateExplantionLangId = condition,
        }.From(line);
    }).ToList();

    /// <summary>The names and descriptions, as lines of a source of texts.</summary>
    public IEnumerable<Node> Texts()
    {
        foreach (var skill in Own.Values.SelectMany(skills => skills))
        {
            yield return Text(SkillKey(skill.Id), skill.Line, skill.Line.Text);
            yield return Text($"skill_info_{skill.Id}", skill.Line, language => Explain(skill.Line, language));
        }
        foreach (string group in (string[])["abilities", "buddies", "fields", "links"])
        {
            foreach (var line in groups[group].Values)
            {
                yield return Text(KeyOf(line, group), line, line.Text);
                yield return Text(InfoKeyOf(line, group), line, language => Explain(line, language));
                if (group != "links") continue;
                yield return Text($"{KeyOf(line, group)}_with", line, language => Condition(line, language));
                // If a text has no placeholder, the game appends the first value. This placeholder stays empty.
                yield return Text(WokenKeyOf(line), line, language => Woken(line, language) + "{9}");
            }
        }
    }

    private static Node Text(string key, Node line, Func<string, string> textIn)
    {
        var text = new Node { File = line.File, Line = line.Line, Word = key };
        foreach (string language in TextStep.Languages.Select(language => language.ToString())) text.Settings.Add(language, new(textIn(language), line.Line));
        return text;
    }

    private static uint IdOf(Node line) => (uint)line.Number("id");

    private static string SkillKey(uint id) => $"skill_name_{id}";

    private static string KeyOf(Node line, string group) => $"{group}_{line.Word}";

    private static string InfoKeyOf(Node line, string group) => $"{group}_{line.Word}_info";

    /// <summary>The key of the text that is shown when a bond becomes active in battle.</summary>
    private static string WokenKeyOf(Node line) => $"{KeyOf(line, "links")}_woken";

    private static uint AreaOf(Node line, IReadOnlyDictionary<string, CircleData> areas) =>
        areas.TryGetValue(line.Text("area"), out var area) ? area.id : throw line.Error("area", $"{line.Text("area")} isn't an area");

    /// <summary>What a bond requires of the other units: the reach of a weapon, an attribute or a company.</summary>
    private enum Bond { Weapon = 1, Attribute, Home }

    private static Bond KindOf(Node line) => Partners(line)[0] is var first && Enum.TryParse<Attribute>(first, out _) ? Bond.Attribute
        : Enum.TryParse<Home>(first, out _) ? Bond.Home : Bond.Weapon;

    /// <summary>With the setting "with", the other two units in front must match different ones. With "beside", one unit that matches any is enough.</summary>
    private static string[] Partners(Node line) => line.Text(line.Has("beside") ? "beside" : "with").Split(',');

    private string Condition(Node line, string language) =>
        words.Word(line.Has("beside") ? "Beside" : "Together", language, line).Replace("{0}",
            string.Join(language == "ja" ? "／" : " / ", Partners(line).Select(name => words.Word(name, language, line))));

    /// <summary>The banner that is shown in battle has room for one effect, so only the first is named.</summary>
    private string Woken(Node line, string language) => Explain(line, language).Split(language == "ja" ? "、" : ", ")[0];

    /// <summary>Only skills have a target setting. For the others, it follows from their kind.</summary>
    private string Explain(Node line, string language)
    {
        string only = line.Text("for", "");
        return words.Explain(line, language, (_, isHarm) =>
            line.Has("on") ? line.Text("on")
            : line.Has("area") ? isHarm ? "NearFoes" : "Near" + only
            : line.Has("with") || line.Has("beside") ? null
            : line.Has("icon") ? isHarm ? "Struck" : null : "Partner" + only);
    }
}
