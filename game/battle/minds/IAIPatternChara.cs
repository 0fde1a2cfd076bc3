namespace AIPattern;

/// <summary>The values of a unit that an enemy's AI uses.</summary>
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
    /// <summary>All enemies of the battle, including defeated ones and itself; null for players' units.</summary>
    IEnumerable<CharacterUnit> _AllCurrentDeck { get; }
}
