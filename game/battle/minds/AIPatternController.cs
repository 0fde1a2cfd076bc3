namespace AIPattern;

/// <summary>
/// An enemy's mind at work. It is in one state at a time, does one of the things that the state offers, and goes on to another state when the
/// first has lasted long enough or a way out opens. Of ways out with equal numbers the first in the data is taken.
/// </summary>
public partial class AIPatternController
{
    private const int None = StateType.INVALID_STATEID, MostUses = byte.MaxValue;

    private readonly IAIPatternChara m_Chara;
    private readonly AIPatternList m_AIPattern;
    private readonly Dictionary<int, AIPatternDataList> m_AIStateList = [];
    private AIPatternDataList m_CurrentState;
    private AIPatternData m_CurrentSubState;
    /// <summary>What comes next: a reserved state goes before any other, a state before a sub-state.</summary>
    private int m_ChangeState = None, m_ReserveState = None, m_ChangeSubState = None;
    /// <summary>Where a run over states that offer nothing began, and how many it has passed.</summary>
    private int m_AISkip = None, skipped;
    private AIType.Type m_CurrentAIType;
    private IVector2 m_CurrentAttackPoint;
    private int m_CurrentRepeatCount, m_RepeatCount;
    /// <summary>How often each skill of a state was used, by <see cref="SkillKey"/>.</summary>
    private readonly Dictionary<int, int> m_UseSkillList = [];

    /// <summary>A change waits for the next update.</summary>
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

    // ---- where it is --------------------------------------------------------------------------------------------

    public bool IsCurrentState() => m_CurrentState != null;

    public bool IsState(int seqId) => m_CurrentState?.m_SeqId == seqId;

    // ---- driven by the unit -------------------------------------------------------------------------------------

    /// <summary>Looks whether a way out has opened. True when the state has changed.</summary>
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

    /// <summary>Goes on from a state that offers nothing.</summary>
    public void AISkip() => SetState(GetNextState(m_CurrentState) ?? Find(StateType.Type.Init));

    /// <summary>States that offer nothing may lead to each other: they are passed once.</summary>
    private bool CanSkip()
    {
        if (m_AISkip == None) (m_AISkip, skipped) = (m_CurrentState.m_SeqId, 0);
        else if (IsState(m_AISkip)) return false;
        return skipped++ < m_AIStateList.Count;
    }

    private AIPatternDataList Find(StateType.Type type) => m_AIPattern.m_AIPatternList.Find(state => state.IsStateType(type));

    // ---- skills -------------------------------------------------------------------------------------------------

    /// <summary>The chosen skill of this state.</summary>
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
    /// <summary>Nothing is reserved.</summary>
    public bool IsReserve() => m_ReserveState == None;

    public void ReserveState(int seqId)
    {
        if (IsReserve()) (IsChangeState, m_ReserveState) = (true, seqId);
    }

    public bool IsAISkip() => m_AISkip != None;
    public void ResetStateData() => m_CurrentRepeatCount = 0;
}
