using AIPattern;

namespace Content;

/// <summary>Reads how enemies decide into the patterns that the battle walks through.</summary>
internal static class Minds
{
    public const string Source = "content/tables/behaviour.txt";

    /// <summary>A countdown from there on never ends.</summary>
    private const int MostTurns = 99;

    public static List<AIPatternList> Read(Node source, Cast cast, SkillBook skills) => source.ByWord().Values.Select(enemy =>
    {
        uint id = cast.Find(enemy.Word, enemy);
        var moods = enemy.ByWord();
        return new AIPatternList { m_id = (int)id,
            m_AIPatternList = moods.Values.Select(mood => Mood(mood, moods, skills.Own.GetValueOrDefault(id, []))).ToList() }.From(enemy);
    }).ToList();

    private static AIPatternDataList Mood(Node mood, OrderedDictionary<string, Node> moods, List<SkillBook.OwnSkill> skills)
    {
        int number = IndexOf(mood.Word), lasts = (int)mood.Number("after", 1);
        var pattern = new AIPatternDataList
        {
            m_SeqId = number, m_StateType = (int)(number == 0 ? StateType.Type.Init : StateType.Type.None),
            m_Repeat = new() { m_RepeatStart = lasts, m_RepeatEnd = lasts },
            m_Transit = new() { m_Next = [new() { m_Id = IndexOf(mood.Text("then", mood.Word)) }] },
            m_AIPattenData = mood.Children.Select(deed => Deed(deed, skills)).ToList(),
        };
        if (pattern.m_AIPattenData.Count == 0) throw mood.Error($"{mood.Word} has nothing to do");
        if (IsEndless(mood, moods)) throw mood.Error($"from {mood.Word} on it would act for ever without a pause: some turns must be above 0");
        if (mood.Has("below"))
        {
            string[] parts = mood.Text("below").Split(':');
            if (parts.Length != 2 || !int.TryParse(parts[0], out int percent)) throw mood.Error("below", "below is a percentage and a mood, as in 50:angry");
            pattern.m_AIPattenData.Add(new()
            {
                m_SubStateType = new() { m_AISubStateType = (int)AISubStateType.Type.Transit },
                m_Transit = new() { m_Type = (int)TransitType.Type.Hp, m_Next = [new() { m_Num = percent, m_Id = IndexOf(parts[1]) }] },
            });
        }
        return pattern;

        int IndexOf(string name) => moods.IndexOf(name) is >= 0 and var index ? index : throw mood.Error($"{name} is no mood");
    }

    private static bool IsEndless(Node mood, OrderedDictionary<string, Node> moods)
    {
        for (int i = 0; i < moods.Count; i++, mood = moods[mood.Text("then", mood.Word)])
            if (mood.Children.Any(static deed => Turns(deed) > 0)) return false;
        return true;
    }

    private static sbyte Turns(Node deed) =>
        deed.Number("turns") is >= 0 and < MostTurns and var turns ? (sbyte)turns : throw deed.Error("turns", $"turns is less than {MostTurns}");

    private static AIPatternData Deed(Node deed, List<SkillBook.OwnSkill> skills) => new()
    {
        m_Data = new()
        {
            m_Action = (int)(deed.Word switch { "attack" => AIAction.Type.Attack, "escape" => AIAction.Type.Escape,
                _ => AIAction.Type.Skill }), m_Turn = Turns(deed),
            m_ComParam = deed.Word is "attack" or "escape" ? default : new() { int0 = (int)SkillOf(deed, skills), int1 = (int)deed.Number("uses", 0) },
        },
        m_Type = new() { m_AIType = deed.Has("at") ? (int)deed.Choice<AIType.Type>("at") : (int)AIEnum.Type.Default },
        m_TurnType = new() { m_AITurnType = deed.Has("shows") ? (int)deed.Choice<AITurnType.Type>("shows") : (int)AITurnType.Type.Normal },
    };

    private static uint SkillOf(Node deed, List<SkillBook.OwnSkill> skills) =>
        skills.Select((skill, index) => (skill.Id, Name: $"skill{index + 1}")).Where(skill => skill.Name == deed.Word)
            .Select(skill => skill.Id).FirstOrDefault() is > 0 and var id
            ? id : throw deed.Error($"{deed.Word} is neither attack, escape nor a skill of its own");
}
