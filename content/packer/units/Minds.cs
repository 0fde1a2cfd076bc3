using AIPattern;

namespace Content;

/// <summary>Reads the behaviour of enemies into the patterns that battles use.</summary>
internal static class Minds
{
    public const string Source = "content/tables/behaviour.txt";

    /// <summary>The battle treats a countdown from this number as endless.</summary>
    private const int MostTurns = 99;

    /// <summary>Conditions that change the mood immediately, before all of its actions are done.</summary>
    private static readonly (string Word, TransitType.Type Type)[] Ways =
    [
        ("below", TransitType.Type.Hp), ("turn", TransitType.Type.Turn), ("chance", TransitType.Type.Percent), ("while", TransitType.Type.ALive),
        ("fallen", TransitType.Type.Dead), ("struck", TransitType.Type.Reactive),
    ];

    public static List<AIPatternList> Read(Node source, Cast cast, SkillBook skills) => source.ByWord().Values.Select(enemy =>
    {
        uint id = cast.Find(enemy.Word, enemy);
        var moods = enemy.ByWord();
        return new AIPatternList { m_id = (int)id,
            m_AIPatternList = moods.Values.Select(mood => Mood(mood, moods, cast, skills.OwnOf(id, cast))).ToList() }.From(enemy);
    }).ToList();

    private static AIPatternDataList Mood(Node mood, OrderedDictionary<string, Node> moods, Cast cast, List<SkillBook.OwnSkill> skills)
    {
        int number = IndexOf(mood.Word), lasts = (int)mood.Number("after", 1);
        var pattern = new AIPatternDataList
        {
            m_SeqId = number, m_StateType = (int)(number == 0 ? StateType.Type.Init : StateType.Type.None),
            m_Repeat = new() { m_RepeatStart = lasts, m_RepeatEnd = lasts },
            m_Transit = new() { m_Next = Next(mood).Select(name => new AIPatternTransit.Transit { m_Id = IndexOf(name) }).ToList() },
            m_AIPattenData = mood.Children.Select(deed => Deed(deed, cast, skills)).ToList(),
        };
        if (pattern.m_AIPattenData.Count == 0) throw mood.Error($"{mood.Word} has no actions");
        if (IsEndless(mood, moods, moods.Count)) throw mood.Error($"from {mood.Word} on it would act without end: set turns above 0 for one of its actions");
        foreach (var (word, type) in Ways)
        {
            if (!mood.Has(word)) continue;
            pattern.m_AIPattenData.Add(new()
            {
                m_SubStateType = new() { m_AISubStateType = (int)AISubStateType.Type.Transit },
                m_Transit = new() { m_Type = (int)type, m_Next = mood.Text(word).Split(',').Select(way => Way(word, way)).ToList() },
            });
        }
        return pattern;

        AIPatternTransit.Transit Way(string word, string way)
        {
            string[] parts = way.Split(':');
            return parts.Length == 2 ? new() { m_Num = Condition(mood, word, parts[0], cast), m_Id = IndexOf(parts[1]) }
                : throw mood.Error(word, $"{word} is a condition and a mood, as in below=50:angry");
        }

        int IndexOf(string name) => moods.IndexOf(name) is >= 0 and var index ? index : throw mood.Error($"{name} isn't a mood");
    }

    private static int Condition(Node mood, string word, string text, Cast cast) => word switch
    {
        "while" or "fallen" => (int)cast.Find(text, mood),
        "struck" => text == "any" ? 1023 : Enum.TryParse(text, out Attribute attribute)
            ? 1 << Params.attackStartIndex + (int)attribute - 1 | 1 << Params.skillStartIndex + (int)attribute - 1
            : throw mood.Error(word, $"{text} is neither any nor one of {string.Join(", ", Enum.GetNames<Attribute>())}"),
        _ => int.TryParse(text, out int number) ? number : throw mood.Error(word, $"{text} isn't a number"),
    };

    /// <summary>One of several moods is chosen at random.</summary>
    private static string[] Next(Node mood) => mood.Text("then", mood.Word).Split(',');

    private static bool IsEndless(Node mood, OrderedDictionary<string, Node> moods, int steps) =>
        !mood.Children.Any(static deed => Turns(deed) > 0)
        && (steps == 0 || Next(mood).Any(next => moods.TryGetValue(next, out var following) && IsEndless(following, moods, steps - 1)));

    /// <summary>A waiting enemy keeps waiting until a condition changes its mood.</summary>
    private static sbyte Turns(Node deed) => deed.Word == "waits" ? (sbyte)1
        : deed.Number("turns") is >= 0 and < MostTurns and var turns ? (sbyte)turns : throw deed.Error("turns", $"turns is less than {MostTurns}");

    private static AIPatternData Deed(Node deed, Cast cast, List<SkillBook.OwnSkill> skills)
    {
        var (action, parameters) = deed.Word switch
        {
            "attack" => (AIAction.Type.Attack, default),
            "escape" => (AIAction.Type.Escape, default),
            "waits" => (AIAction.Type.Stop, default),
            "calls" => (AIAction.Type.Create, Others(deed, cast)),
            "splits" => (AIAction.Type.Split, Others(deed, cast)),
            "becomes" => (AIAction.Type.Change, Others(deed, cast)),
            "revives" => (AIAction.Type.Resurrect, new() { int0 = (int)cast.Find(deed.Values.FirstOrDefault() ?? "", deed) }),
            "strengthens" => (AIAction.Type.Buff, Gifts(deed, cast)),
            _ => (AIAction.Type.Skill, new ActionData { int0 = (int)SkillOf(deed, skills), int1 = (int)deed.Number("uses", 0) }),
        };
        var aim = new AIType { m_AIType = deed.Has("at") ? (int)deed.Choice<AIType.Type>("at") : (int)AIEnum.Type.Default };
        if (aim.m_AIType == (int)AIType.Type.Floor) (aim.m_mapX, aim.m_mapY) = ((sbyte)deed.Numbers("cell")[0], (sbyte)deed.Numbers("cell")[1]);
        return new()
        {
            m_Data = new() { m_Action = (int)action, m_Turn = Turns(deed), m_ComParam = parameters }, m_Type = aim,
            m_TurnType = new() { m_AITurnType = deed.Has("shows") ? (int)deed.Choice<AITurnType.Type>("shows") : (int)AITurnType.Type.Normal },
        };
    }

    /// <summary>Reads up to three kinds of enemies, each with their number.</summary>
    private static ActionData Others(Node deed, Cast cast)
    {
        if (deed.Values.Count is 0 or > 3) throw deed.Error($"{deed.Word} names one to three enemies, as in calls lantern_imp*2");
        int level = (int)deed.Number("level");
        if (level is < 1 or > 99) throw deed.Error("level", "level is from 1 to 99");
        var ids = new int[3];
        int levels = 0, counts = 0;
        for (int i = 0; i < deed.Values.Count; i++)
        {
            string[] parts = deed.Values[i].Split('*');
            ids[i] = (int)cast.Find(parts[0], deed);
            levels |= level << 8 * i;
            counts |= (parts.Length == 1 ? 1 : int.TryParse(parts[1], out int count) ? count : throw deed.Error($"{deed.Values[i]} needs a number after the *")) << 8 * i;
        }
        return new() { int0 = ids[0], int1 = ids[1], int2 = ids[2], int3 = levels, int4 = counts };
    }

    /// <summary>Reads what the action gives to all units of up to three kinds: each effect has a rank or a number of attacks, and a number of turns.</summary>
    private static ActionData Gifts(Node deed, Cast cast)
    {
        int[] ids = [.. deed.Values.Select(name => (int)cast.Find(name, deed)), 0, 0, 0];
        return new() { int0 = ids[0], int1 = ids[1], int2 = ids[2], int3 = Gift("attack") | Gift("immune") << 16, int4 = Gift("barrier") };

        int Gift(string key) => deed.Has(key) ? (int)deed.Numbers(key)[0] | (int)deed.Numbers(key)[1] << 8 : 0;
    }

    private static uint SkillOf(Node deed, List<SkillBook.OwnSkill> skills) =>
        skills.Select((skill, index) => (skill.Id, Name: $"skill{index + 1}")).Where(skill => skill.Name == deed.Word)
            .Select(skill => skill.Id).FirstOrDefault() is > 0 and var id
            ? id : throw deed.Error($"{deed.Word} is neither attack, escape, waits, calls, splits, becomes, revives, strengthens nor a skill of its own");
}
