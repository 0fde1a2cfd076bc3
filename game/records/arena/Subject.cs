namespace Arena;

/// <summary>Describes an arena's tasks in words.</summary>
public static class Subject
{
    public const int MAX_REWARD_DATA = 5;

    public enum Category { Deck }

    public enum DeckCondition { Rare, CharaID, Type, Attr, Cost, Level, Ability, Skill, Max }

    public enum Sign { Equal, AndLess, AndOver, Max }

    private static readonly string[] EXP_SUBJECT_DECKCONDITON =
        ["★{0}", "図鑑ナンバー：{0}", "タイプ：{0}", "属性：{0}", "コスト：{0}", "レベル：{0}", "アビリティを{0}発現済み", "スキルレベルが{0}"];

    private static readonly string[] EXP_SUBJECT_SIGN = ["", "以下", "以上"];

    public static string GetExplanation(SubjectMasterData subject, PlayerParamInfo parameters) =>
        string.IsNullOrEmpty(subject.m_Explanation) ? CreateExplanation(subject, parameters) : subject.m_Explanation;

    public static string CreateExplanation(SubjectMasterData subject, PlayerParamInfo parameters)
    {
        string value = CreateExplanationParam(subject.m_Condition, subject.m_ConditionParam, parameters) + CreateExplanationSign(subject.m_ConditionSign);
        return $"{string.Format(CreateExplanationTheme(subject.m_Condition), value)}のキャラクターを\n{CreateExplanationNeedNumber(subject.m_NeedNumber)}勝とう！";
    }

    public static string CreateExplanationTheme(int condition) => GetExpSubjectDeckCondition(condition);

    public static string CreateExplanationParam(int condition, int value, PlayerParamInfo parameters) => (DeckCondition)condition switch
    {
        DeckCondition.Rare => $"{value - 1}",
        DeckCondition.Type => parameters.GetTypeNameJP(value),
        DeckCondition.Attr => parameters.GetAttrNameJP(value),
        _ => $"{value}",
    };

    public static string CreateExplanationSign(int sign) => EXP_SUBJECT_SIGN[sign];

    public static string CreateExplanationNeedNumber(int count) => count == 0 ? "チームに入れずに" : $"チームに{count}体入れて";

    public static string GetExpSubjectDeckCondition(int condition) => EXP_SUBJECT_DECKCONDITON[Math.Clamp(condition, 0, (int)DeckCondition.Max - 1)];
}
