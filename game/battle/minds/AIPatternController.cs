namespace AIPattern;

/// <summary>
/// The AI of an enemy. It is in one state at a time and performs one of its actions. It changes to another state when the first has lasted long enough or a
/// transition opens. Among transitions with equal numbers, the first in the data is taken.
/// </summary>
public partial class AIPatternController
{
    private const int None = StateType.INVALID_STATEID, MostUses = byte.MaxValue;

    private readonly IAIPatternChara m_Chara;
    private readonly AIPatternList m_AIPattern;
    private readonly Dictionary<int, AIPatternDataList> m_AIStateList = [];
    private AIPatternDataList m_CurrentState;
    private AIPatternData m_CurrentSubState;
    /// <summary>The next change. A reserved state has priority over any other state, and a state over a sub-state.</summary>
    private int m_ChangeState = None, m_ReserveState = None, m_ChangeSubState = None;
    /// <summary>The state at which a series of states without actions began, and how many of them were skipped.</summary>
    private int m_AISkip = None, skipped;
    private AIType.Type m_CurrentAIType;
    private IVector2 m_CurrentAttackPoint;
    private int m_CurrentRepeatCount, m_RepeatCount;
    /// <summary>How often each skill of a state was used, by <see cref="SkillKey"/>.</summary>
    private readonly Dictionary<int, int> m_UseSkillList = [];

    /// <summary>Whether a change waits for the next update.</summary>
    public bool IsChangeState { get; private set; }

    public AIPatternController(IAIPatternChara chara, AIPatternList pattern)
    {
        (m_Chara, m_AIPattern) = (chara, pattern);
        Initialize();
    }

    public void Initialize()
    {
        m_AIStateList.Clear();
        foreach (var state in m_AIPattern.m_AIPatternList) m_AIStateList.TryAdd(state.m_SeqId, state);
        SetState(StateType.Type.Init);
    }

    public AIPatternDataList this[int seqId] => m_AIStateList.GetValueOrDefault(seqId);

    // ---- current state ------------------------------------------------------------------------------------------

    public bool IsCurrentState() => m_CurrentState != null;

    public bool IsState(int seqId) => m_CurrentState?.m_SeqId == seqId;

    // ---- called by the unit -------------------------------------------------------------------------------------

    /// <summary>Checks whether a transition has opened. Returns true if the state has changed.</summary>
    public bool UpdateSubState()
    {
        if (m_CurrentSubState == null || GetNextStateInSubState() is not { } next) return false;
        ChangeState(next.m_SeqId);
        UpdateState();
        return true;
    }

    public void UpdateState()
    {
        if (!IsChangeState) return;
        IsChangeState = false;
        if (m_ReserveState != None) SetState(m_ReserveState);
        else if (m_ChangeState != None) SetState(m_ChangeState);
        else if (m_ChangeSubState != None) SetSubState(m_ChangeSubState);
    }

    public void OnFinishAction()
    {
        m_CurrentRepeatCount++;
        if (m_CurrentRepeatCount < m_RepeatCount) NextSubState();
        else if ((GetNextState(m_CurrentState) ?? Find(StateType.Type.Init)) is { } next) ChangeState(next.m_SeqId);
    }

    public void IncrementSkillCount() => m_UseSkillList[SkillKey] = Math.Min(GetUses(SkillKey) + 1, MostUses);

    // ---- changes ------------------------------------------------------------------------------------------------

    public void ChangeState(int seqId)
    {
        if (!IsChangeState) (IsChangeState, m_ChangeState) = (true, seqId);
    }

    public void ChangeSubState(int index)
    {
        if (!IsChangeState) (IsChangeState, m_ChangeSubState) = (true, index);
    }

    public void SetState(int seqId) => SetState(this[seqId]);

    public void SetState(StateType.Type type) => SetState(Find(type));

    private void SetState(AIPatternDataList state)
    {
        m_CurrentState = state;
        if (state == null) return;
        m_ChangeState = m_ReserveState = None;
        m_CurrentRepeatCount = 0;
        m_RepeatCount = state.m_Repeat.GetRepeatCount();
        var index = GetNextSubState();
        if (index != None) SetSubState(index);
    }

    public void NextSubState()
    {
        var index = GetNextSubState();
        if (index != None) ChangeSubState(index);
    }

    public void SetSubState(int index) => SetSubState(m_CurrentState?.m_AIPattenData.ElementAtOrDefault(index));

    public void SetSubState(AIPatternData subState)
    {
        m_CurrentSubState = subState;
        InitSubState();
    }

    public void InitSubState()
    {
        var aim = m_CurrentSubState?.m_Type;
        var type = aim?.m_AIType ?? (int)AIEnum.Type.Default;
        if (type == (int)AIEnum.Type.Default) m_CurrentAIType = m_Chara._DefaultAI;
        else if (type != (int)AIEnum.Type.Keep) m_CurrentAIType = (AIType.Type)type;
        if (m_CurrentAIType == AIType.Type.Floor && aim != null) m_CurrentAttackPoint = new(aim.m_mapX, aim.m_mapY);
        m_ChangeSubState = m_AISkip = None;
    }

    /// <summary>Continues from a state without actions.</summary>
    public void AISkip() => SetState(GetNextState(m_CurrentState) ?? Find(StateType.Type.Init));

    /// <summary>States without actions may lead to each other, so each of them is skipped only once.</summary>
    private bool CanSkip()
    {
        if (m_AISkip == None) (m_AISkip, skipped) = (m_CurrentState.m_SeqId, 0);
        else if (IsState(m_AISkip)) return false;
        return skipped++ < m_AIStateList.Count;
    }

    private AIPatternDataList Find(StateType.Type type) => m_AIPattern.m_AIPatternList.Find(state => state.IsStateType(type));

    // ---- skills -------------------------------------------------------------------------------------------------

    /// <summary>The key of the chosen skill in this state.</summary>
    private int SkillKey => GetSkillKey(m_CurrentSubState);

    private int GetSkillKey(AIPatternData subState)
    {
        var index = m_CurrentState?.m_AIPattenData.IndexOf(subState) ?? None;
        return index < 0 ? 0 : m_CurrentState.m_SeqId << 16 | index;
    }

    private int GetUses(int key) => m_UseSkillList.GetValueOrDefault(key);

    private bool CheckUseSkill(AIPatternData subState)
    {
        if (m_Chara._IsSkillSeal) return false;
        var limit = subState.m_Data.m_ComParam.maxUse;
        return limit < 1 || GetUses(GetSkillKey(subState)) < limit;
    }
}

[Offered]
public partial class AIPatternController
{
    /// <summary>Whether no state is reserved.</summary>
    public bool IsReserve() => m_ReserveState == None;

    public void ReserveState(int seqId)
    {
        if (IsReserve()) (IsChangeState, m_ReserveState) = (true, seqId);
    }

    public bool IsAISkip() => m_AISkip != None;
    public void ResetStateData() => m_CurrentRepeatCount = 0;
}
