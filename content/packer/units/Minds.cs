using AIPattern;

namespace Content;

/// <summary>Reads the behaviour of enemies into the patterns that battles use.</summary>
internal static class Minds
{
    public const string Source = "content/tables/behaviour.txt";

    /// <summary>The battle treats a countdown from this number as endless.</summary>
    private const int MostTurns = 99;

    /// <summary>Conditions that change the state immediately, before all of its actions are done.</summary>
    private static readonly (string Word, TransitType.Type Type)[] Ways =
    [
        ("below", TransitType.Type.Hp), ("turn", TransitType.Type.Turn), ("chance", TransitType.Type.Percent), ("while", TransitType.Type.ALive),
        ("fallen", TransitType.Type.Dead), ("struck", TransitType.Type.Reactive),
    ];

    public static List<AIPatternList> Read(Node source, Cast cast, SkillBook skills) => source.ByWord().Values.Select(enemy =>
    {
        uint id = cast.Find(enemy.Word, enemy);
        var states = enemy.ByWord();
        return new AIPatternList { m_id = (int)id,
            m_AIPatternList = states.Values.Select(state => ReadState(state, states, cast, skills.OwnOf(id, cast))).ToList() }.From(enemy);
    }).ToList();

    private static AIPatternDataList ReadState(Node state, OrderedDictionary<string, Node> states, Cast cast, List<SkillBook.OwnSkill> skills)
    {
        int number = IndexOf(state.Word), lasts = (int)state.Number("after", 1);
        var pattern = new AIPatternDataList
        {
            m_SeqId = number, m_StateType = (int)(number == 0 ? StateType.Type.Init : StateType.Type.None),
            m_Repeat = new() { m_RepeatStart = lasts, m_RepeatEnd = lasts },
            m_Transit = new() { m_Next = Next(state).Select(name => new AIPatternTransit.Transit { m_Id = IndexOf(name) }).ToList() },
            m_AIPattenData = state.Children.Select(line => ReadAction(line, cast, skills)).ToList(),
        };
        if (pattern.m_AIPattenData.Count == 0) throw state.Error($"{state.Word} has no actions");
        if (IsEndless(state, states, states.Count)) throw state.Error($"from {state.Word} on it would act without end: set turns above 0 for one of its actions");
        foreach (var (word, type) in Ways)
        {
            if (!state.Has(word)) continue;
            pattern.m_AIPattenData.Add(new()
            {
                m_SubStateType = new() { m_AISubStateType = (int)AISubStateType.Type.Transit },
                m_Transit = new() { m_Type = (int)type, m_Next = state.Text(word).Split(',').Select(way => Way(word, way)).ToList() },
            });
        }
        return pattern;

        AIPatternTransit.Transit Way(string word, string way)
        {
            string[] parts = way.Split(':');
            return parts.Length == 2 ? new() { m_Num = Condition(state, word, parts[0], cast), m_Id = IndexOf(parts[1]) }
                : throw state.Error(word, $"{word} needs a condition and a state, as in below=50:angry");
        }

        int IndexOf(string name) => states.IndexOf(name) is >= 0 and var index ? index : throw state.Error($"there is no state {name}");
    }

    private static int Condition(Node state, string word, string text, Cast cast) => word switch
    {
        "while" or "fallen" => (int)cast.Find(text, state),
        "struck" => text == "any" ? 1023 : Enum.TryParse(text, out Attribute attribute)
            ? 1 << Params.attackStartIndex + (int)attribute - 1 | 1 << Params.skillStartIndex + (int)attribute - 1
            : throw state.Error(word, $"{text} is neither any nor one of {string.Join(", ", Enum.GetNames<Attribute>())}"),
        _ => int.TryParse(text, out int number) ? number : throw state.Error(word, $"{text} isn't a number"),
    };

    /// <summary>One of several states is chosen at random.</summary>
    private static string[] Next(Node state) => state.Text("then", state.Word).Split(',');

    private static bool IsEndless(Node state, OrderedDictionary<string, Node> states, int steps) =>
        !state.Children.Any(static line => Turns(line) > 0)
        && (steps == 0 || Next(state).Any(next => states.TryGetValue(next, out var following) && IsEndless(following, states, steps - 1)));

    /// <summary>A waiting enemy keeps waiting until a condition changes its state.</summary>
    private static sbyte Turns(Node line) => line.Word == "waits" ? (sbyte)1
        : line.Number("turns") is >= 0 and < MostTurns and var turns ? (sbyte)turns : throw line.Error("turns", $"turns must be less than {MostTurns}");

    private static AIPatternData ReadAction(Node line, Cast cast, List<SkillBook.OwnSkill> skills)
    {
        var (action, parameters) = line.Word switch
        {
            "attack" => (AIAction.Type.Attack, default),
            "escape" => (AIAction.Type.Escape, default),
            "waits" => (AIAction.Type.Stop, default),
            "calls" => (AIAction.Type.Create, Others(line, cast)),
            "splits" => (AIAction.Type.Split, Others(line, cast)),
            "becomes" => (AIAction.Type.Change, Others(line, cast)),
            "revives" => (AIAction.Type.Resurrect, new() { int0 = (int)cast.Find(line.Values.FirstOrDefault() ?? "", line) }),
            "strengthens" => (AIAction.Type.Buff, Gifts(line, cast)),
            _ => (AIAction.Type.Skill, new ActionData { int0 = (int)SkillOf(line, skills), int1 = (int)line.Number("uses", 0) }),
        };
        var aim = new AIType { m_AIType = line.Has("at") ? (int)line.Choice<AIType.Type>("at") : (int)AIEnum.Type.Default };
        if (aim.m_AIType == (int)AIType.Type.Floor) (aim.m_mapX, aim.m_mapY) = ((sbyte)line.Numbers("cell")[0], (sbyte)line.Numbers("cell")[1]);
        return new()
        {
            m_Data = new() { m_Action = (int)action, m_Turn = Turns(line), m_ComParam = parameters }, m_Type = aim,
            m_TurnType = new() { m_AITurnType = line.Has("shows") ? (int)line.Choice<AITurnType.Type>("shows") : (int)AITurnType.Type.Normal },
        };
    }

    /// <summary>Reads up to three kinds of enemies, each with their number.</summary>
    private static ActionData Others(Node line, Cast cast)
    {
        if (line.Values.Count is 0 or > 3) throw line.Error($"{line.Word} needs one to three enemies, as in calls lantern_imp*2");
        int level = (int)line.Number("level");
        if (level is < 1 or > 99) throw line.Error("level", "level must be from 1 to 99");
        var ids = new int[3];
        int levels = 0, counts = 0;
        for (int i = 0; i < line.Values.Count; i++)
        {
            string[] parts = line.Values[i].Split('*');
            ids[i] = (int)cast.Find(parts[0], line);
            levels |= level << 8 * i;
            counts |= (parts.Length == 1 ? 1 : int.TryParse(parts[1], out int count) ? count : throw line.Error($"{line.Values[i]} needs a number after the *")) << 8 * i;
        }
        return new() { int0 = ids[0], int1 = ids[1], int2 = ids[2], int3 = levels, int4 = counts };
    }

    /// <summary>Reads what the action gives to all units of up to three kinds: each effect has a rank or a number of attacks, and a number of turns.</summary>
    private static ActionData Gifts(Node line, Cast cast)
    {
        int[] ids = [.. line.Values.Select(name => (int)cast.Find(name, line)), 0, 0, 0];
        return new() { int0 = ids[0], int1 = ids[1], int2 = ids[2], int3 = Gift("attack") | Gift("immune") << 16, int4 = Gift("barrier") };

        int Gift(string key) => line.Has(key) ? (int)line.Numbers(key)[0] | (int)line.Numbers(key)[1] << 8 : 0;
    }

    private static uint SkillOf(Node line, List<SkillBook.OwnSkill> skills) =>
        skills.Select((skill, index) => (skill.Id, Name: $"skill{index + 1}")).Where(skill => skill.Name == line.Word)
            .Select(skill => skill.Id).FirstOrDefault() is > 0 and var id
            ? id : throw line.Error($"{line.Word} is neither attack, escape, waits, calls, splits, becomes, revives, strengthens nor one of its skills");
}
