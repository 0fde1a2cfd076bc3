namespace AIPattern;

/// <summary>What an enemy's mind asks its unit.</summary>
public interface IAIPatternChara
{
    float _HpRatio { get; }
    int _Turn { get; }
    [Awaiting("foes that are told apart while they think")]
    string _Name { get; }
    AIType.Type _DefaultAI { get; }
    bool _IsSkillSeal { get; }
    [Awaiting("foes that are told apart while they think")]
    int AIID { get; }
    /// <summary>What has hit the unit, as bits of <see cref="AIReactiveType.Flag"/>.</summary>
    int _ReactiveType { get; }
    /// <summary>Null when there is nobody.</summary>
    IEnumerable<CharacterUnit> _AllCurrentDeck { get; }
}
