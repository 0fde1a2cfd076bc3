using AIPattern;

/// <summary>The values of a unit that an enemy's AI uses. Players' units have no AI.</summary>
public abstract partial class CharacterBase : IAIPatternChara
{
    public float _HpRatio => (float)hp / maxHp;
    public virtual int _Turn => 0;
    /// <summary>Turns until it acts.</summary>
    public virtual int _AtkTurn { get => 0; set { } }
    public string _Name => unitName;
    public virtual AIType.Type _DefaultAI => AIType.Type.Target;
    public virtual bool _IsSkillSeal => true;
    public int AIID => 0;
    public virtual int _ReactiveType => 0;
    public virtual IEnumerable<CharacterUnit> _AllCurrentDeck => null;

    public virtual void SetAIList(AIPatternList list) { }

    public virtual void SetAITurn(int turn) { }

    public abstract void AddReactiveType(AIReactiveType.Flag flags);
}

[Offered]
public partial class CharacterBase
{
    public AIType.Type aiType { get => info.pattern.GetAIType(); set => info.aiType = value; }
    public AIType.Type GetDefaultAIType() => info.aiType;
}
