namespace AIPattern;

/// <summary>What an enemy's mind asks its unit.</summary>
public interface IAIPatternChara
{
    float _HpRatio { get; }
    int _Turn { get; }
    [Offered]
    string _Name { get; }
    AIType.Type _DefaultAI { get; }
    bool _IsSkillSeal { get; }
    [Offered]
    int AIID { get; }
    /// <summary>What has hit the unit, as bits of <see cref="AIReactiveType.Flag"/>.</summary>
    int _ReactiveType { get; }
    /// <summary>Null when there is nobody.</summary>
    IEnumerable<CharacterUnit> _AllCurrentDeck { get; }
}
