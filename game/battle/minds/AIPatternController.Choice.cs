namespace AIPattern;

/// <summary>Chooses the next action of an enemy's AI, and checks the transitions to other states.</summary>
public partial class AIPatternController
{
    private const int Hundred = 100;

    /// <summary>Returns the index of one of the state's actions. If there is none, returns None and continues from the next state.</summary>
    private int GetNextSubState()
    {
        if (m_CurrentState == null) return None;
        var offers = m_CurrentState.m_AIPattenData;
        var index = Draw(offers.ConvertAll(offer => CanChoose(offer) ? offer.m_SelectType.m_Select : 0));
        if (index == None && CanSkip()) AISkip();
        return index;
    }

    private bool CanChoose(AIPatternData offer) =>
        offer.IsEnable() && offer.m_SubStateType.m_AISubStateType == (int)AISubStateType.Type.Action
        && (offer.m_Data.GetAction() != AIAction.Type.Skill || CheckUseSkill(offer));

    /// <summary>Returns the state to which a transition opens while the current one lasts, or null.</summary>
    private AIPatternDataList GetNextStateInSubState()
    {
        foreach (var (_, subState) in sortByValue(m_CurrentState?.m_AIPattenData.Index() ?? []))
        {
            if (!subState.IsEnable() || subState.m_SubStateType.m_AISubStateType != (int)AISubStateType.Type.Transit) continue;
            var next = this[GetNextStateId(false, subState.m_Transit)];
            if (next == null) continue;
            BattleWitness.Tell(subState.m_Transit.GetTransitType());
            return next.IsStateType(StateType.Type.Switch) ? GetNextState(next) : next;
        }
        return null;
    }

    public static IEnumerable<(int Index, AIPatternData Item)> sortByValue(IEnumerable<(int Index, AIPatternData Item)> subStates) =>
        subStates.OrderBy(entry => entry.Item.m_SubStateType.m_Priority);

    /// <summary>Returns the state to which the transitions lead after all states that only branch. Null if they lead nowhere or in a circle.</summary>
    private AIPatternDataList GetNextState(AIPatternDataList state)
    {
        for (var i = 0; i <= m_AIStateList.Count && state != null; i++)
        {
            state = this[GetNextStateId(true, state.m_Transit)];
            if (state != null && !state.IsStateType(StateType.Type.Switch)) return state;
        }
        return null;
    }

    /// <param name="isMain">If true, percentages are weights. Otherwise, the first one that reaches the random number is taken.</param>
    private int GetNextStateId(bool isMain, AIPatternTransit transit)
    {
        var ways = transit.GetList();
        if (ways.Count == 0) return None;
        switch (transit.GetTransitType())
        {
            case TransitType.Type.Percent when isMain:
                if (ways.Count > 1) BattleWitness.Tell(TransitType.Type.Percent);
                var index = Draw(ways.ConvertAll(way => way.m_Num));
                return index == None ? None : ways[index].m_Id;
            case TransitType.Type.Percent:
                var roll = Roll(1, Hundred);
                return First(ways, number => number >= roll);
            case TransitType.Type.Hp:
                var hp = (int)MathF.Ceiling(m_Chara._HpRatio * Hundred);
                return First(ways.OrderBy(way => way.m_Num), number => number >= hp);
            case TransitType.Type.Turn: return First(Falling(), number => number <= m_Chara._Turn);
            case TransitType.Type.ALive: return First(Falling(), character => IsThere(character, alive: true));
            case TransitType.Type.Dead: return First(Falling(), character => IsThere(character, alive: false));
            case TransitType.Type.Reactive: return First(Falling(), flags => (flags & m_Chara._ReactiveType) != 0);
            default: return None;
        }

        IEnumerable<AIPatternTransit.Transit> Falling() => ways.OrderByDescending(way => way.m_Num);
    }

    private static int First(IEnumerable<AIPatternTransit.Transit> ways, Func<int, bool> isOpen) =>
        ways.FirstOrDefault(way => isOpen(way.m_Num))?.m_Id ?? None;

    private bool IsThere(int character, bool alive) =>
        character >= 0 && (m_Chara._AllCurrentDeck?.Any(unit => unit.unitData.chara_id == character && unit.isAlive == alive) ?? false);

    // ---- random numbers -----------------------------------------------------------------------------------------

    /// <summary>Returns a random index according to the weights, or None if their sum is 0.</summary>
    private static int Draw(List<int> weights)
    {
        var total = weights.Sum();
        if (total <= 0) return None;
        var left = Roll(1, total);
        return weights.FindIndex(weight => (left -= weight) <= 0);
    }

    /// <summary>Both limits are included.</summary>
    internal static int Roll(int min, int max)
    {
        var battle = GameManager.instance;
        return battle != null ? battle.RandomRange(min, max + 1) : Dice.Range(min, max + 1);
    }
}
