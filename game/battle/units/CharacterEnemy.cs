using AIPattern;

/// <summary>An enemy of a map, which is controlled by its AI. In the arena, it is another player's unit, and acts in turn with the others.</summary>
public partial class CharacterEnemy : CharacterUnit
{
    /// <summary>The turns until it acts, and the turns since it has appeared.</summary>
    protected int attackTurn, currentTurn;
    /// <summary>Null until it has appeared, and always in the arena.</summary>
    protected AIPatternController aiController;
    protected readonly List<uint> aiSkillIds = [];
    protected readonly List<Skill> aiSkills = [];
    protected readonly List<string> aiSkillTexts = [];
    /// <summary>The index of the chosen skill in these lists.</summary>
    protected int useSkillIndex;
    protected AIType.Type defaultAI;
    protected AIRange.Type rangeType;
    protected AITurnType.Type aiTurnType;
    protected AIAction.Type aiActionType;
    protected bool isResurrected;

    public override bool isAttacker => true;
    public override bool isDefender => false;
    public override bool isEnemy => true;
    public override bool isPlayer => false;
    public override bool isPlayerControl => false;

    public override string skillText => isArena ? base.skillText : aiSkillTexts.ElementAtOrDefault(useSkillIndex) ?? "";
    public override string secretText => isArena ? base.secretText : aiSkillTexts.ElementAtOrDefault(useSkillIndex) ?? "";

    public override int _Turn => currentTurn;
    public override int _AtkTurn { get => attackTurn; set => attackTurn = value; }
    public override AIType.Type _DefaultAI => defaultAI;
    public override bool _IsSkillSeal => false;
    public override int _ReactiveType => _reactiveType;
    public override IEnumerable<CharacterUnit> _AllCurrentDeck => allCurrentDeck;

    /// <summary>All enemies of the battle, including defeated ones.</summary>
    public IEnumerable<CharacterUnit> allCurrentDeck { get; set; }

    public override void AddReactiveType(AIReactiveType.Flag flags) => _reactiveType |= (int)flags;

    public override void SetAITurn(int turn) => currentTurn = turn;

    public override bool IsAITurn() => attackTurn == 0;

    public override bool IsResurrected() => isResurrected;

    // ---- enemies of a map need no skill power for their techniques ------------------------------------------------

    public override AttackParamInfo paramInfo => isArena ? base.paramInfo : _attackInfo;

    public override bool isUseChakra(UseAttackType type) => controller != null && (!isArena || base.isUseChakra(type));

    public override bool ChakraConsumption(AttackParamInfo attack, bool isCounter) => isArena && base.ChakraConsumption(attack, isCounter);

    public override void PileUpChakra()
    {
        if (isArena) base.PileUpChakra();
    }
}
